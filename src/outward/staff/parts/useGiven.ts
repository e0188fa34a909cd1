import { useState } from 'react';

/** A state that the widget changes by itself, until its owner gives another value than before. */
export function useGiven<V>(given: V): [value: V, set: (value: V) => void] {
  const [held, setHeld] = useState({ given, value: given });
  const isOld = !Object.is(held.given, given);
  if (isOld) setHeld({ given, value: given });
  return [isOld ? given : held.value, value => setHeld({ given, value })];
}
