import { Share } from 'react-native';

/** Hands a text to another app of the parent's choice. False when that was called off; Android never tells. */
export async function shareText(message: string): Promise<boolean> {
  const { action } = await Share.share({ message });
  return action === Share.sharedAction;
}
