import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

/** Tells when the on-screen keyboard comes and goes. */
export function onKeyboard(change: (shown: boolean) => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', () => change(true)),
    Keyboard.addListener('keyboardDidHide', () => change(false)),
  ];
  return () => subscriptions.forEach(subscription => subscription.remove());
}

/** An iPhone tells beforehand, so that the page moves together with the keyboard. */
const [SHOWS, HIDES] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Where on the screen the keyboard begins; nothing, or 0, while there is none. */
export function useKeyboardTop(): number | undefined {
  const [top, setTop] = useState(() => Keyboard.metrics()?.screenY);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(SHOWS, event => {
        Keyboard.scheduleLayoutAnimation(event);
        setTop(event.endCoordinates.screenY);
      }),
      Keyboard.addListener(HIDES, event => {
        if (event) Keyboard.scheduleLayoutAnimation(event);
        setTop(undefined);
      }),
      // A page that opens while the keyboard leaves has missed that it will.
      Keyboard.addListener('keyboardDidHide', () => setTop(undefined)),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  }, []);
  return top;
}
