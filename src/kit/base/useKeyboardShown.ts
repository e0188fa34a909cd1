import { useEffect, useState } from 'react';
import { onKeyboard } from '../../platform/keyboard';

/** Whether the on-screen keyboard takes its part of the page: a footer would stand in the way of what is typed. */
export function useKeyboardShown() {
  const [isShown, setShown] = useState(false);
  useEffect(() => onKeyboard(setShown), []);
  return isShown;
}
