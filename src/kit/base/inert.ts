import { useEffect } from 'react';
import { Keyboard } from 'react-native';

/** For a view that a screen reader is to pass over, with all that is in it; nothing more is typed there either. */
export function useInert(isInert: boolean) {
  useEffect(() => {
    // The field would keep the keyboard, and take what is typed, under whatever lies above.
    if (isInert) Keyboard.dismiss();
  }, [isInert]);
  return { 'aria-hidden': isInert };
}
