/*
 * Shares a text through the browser's own sheet. A sheet that was called off answers false like a
 * browser without one; other failures reach the caller.
 */
import { showAlert } from './alert';

export async function shareText(text: string): Promise<boolean> {
  if (!navigator.share) {
    showAlert("This browser can't share", 'Please open the app on your phone, or in another browser.');
    return false;
  }
  try {
    await navigator.share({ text });
    return true;
  } catch (failure) {
    if ((failure as Error).name === 'AbortError') return false;
    throw failure;
  }
}

export const offerFiles = async (_paths: string[]): Promise<boolean> => false;
