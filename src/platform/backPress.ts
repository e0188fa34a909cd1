import { BackHandler } from 'react-native';

/** Calls `handle` for each press of the phone's back key, the newest first; true ends the asking. */
export function onBackPress(handle: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handle);
  return () => subscription.remove();
}
