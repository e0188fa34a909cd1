import { Platform, Share } from 'react-native';
import { addressOf, forgetPassing } from './passingFiles';

/**
 * What answers React Native's sheet by itself when it is called off: the second such answer ends the app, and after
 * the printer's none follows.
 */
const LEFT_OUT = ['com.apple.DocumentManagerUICore.SaveToFiles', 'com.apple.UIKit.activity.Print'];

/** Hands a text to another app of the parent's choice. True once that is done; Android never tells. */
export async function shareText(message: string): Promise<boolean> {
  const { action } = await Share.share({ message }, { excludedActivityTypes: LEFT_OUT });
  return Platform.OS === 'ios' && action === Share.sharedAction;
}

/** In milliseconds. The sheet answers when the first app is called off, and then another can be chosen. */
const KEPT_FOR = 10 * 60_000;

/**
 * Nobody finds what an app saves on an iPhone: its owner is asked what to do with each file, one after the other.
 * Resolves to true when that was done. Other phones have a folder for downloads.
 */
export async function offerFiles(paths: string[]): Promise<boolean> {
  if (Platform.OS !== 'ios') return false;
  const { shareAsync } = await import('expo-sharing');
  for (const path of paths) {
    await shareAsync(addressOf(path)).finally(() => setTimeout(forgetPassing, KEPT_FOR, path));
  }
  return true;
}
