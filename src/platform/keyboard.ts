import { Keyboard } from 'react-native';

/** Tells when the on-screen keyboard comes and goes. */
export function onKeyboard(change: (shown: boolean) => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', () => change(true)),
    Keyboard.addListener('keyboardDidHide', () => change(false)),
  ];
  return () => subscriptions.forEach(subscription => subscription.remove());
}
