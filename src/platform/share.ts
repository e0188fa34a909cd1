import { Platform, Share } from 'react-native';

/** Hands a text to another app of the parent's choice. False when that was called off; Android never tells. */
export async function shareText(message: string): Promise<boolean> {
  const { action } = await Share.share({ message });
  return action === Share.sharedAction;
}

let lastOffer: Promise<unknown> = Promise.resolve();

async function offer(paths: string[]): Promise<boolean> {
  for (const [at, path] of paths.entries()) {
    const url = `file://${path.split('/').map(encodeURIComponent).join('/')}`;
    const { action } = await Share.share({ url });
    if (action === Share.dismissedAction) return at > 0;
  }
  return true;
}

/**
 * Nobody finds what an app saves on an iPhone: its owner chooses where each file shall go, one after the other. False
 * when that was called off at the first. Other phones have a folder for downloads.
 */
export function offerFiles(paths: string[]): Promise<boolean> {
  if (Platform.OS !== 'ios') return Promise.resolve(true);
  const mine = lastOffer.then(() => offer(paths));
  lastOffer = mine.catch(() => {});
  return mine;
}
