import { useEffect, useRef, useState } from 'react';

/** In milliseconds. */
const MOMENT = 500;

/**
 * What a caller loads for one child and hands over in an input that names no child: `[value, answerTo]`. While it still
 * holds what it had for another child, there is nothing yet.
 *
 * Something new is an answer. So is the same again, once the load has ended that `answerTo` was given; a caller that
 * doesn't tell when it ends gets a moment.
 */
export function useOwned<Value>(owner: unknown, value: Value) {
  const [seen, setSeen] = useState({ owner, value });
  const isNew = seen.value !== value || (seen.owner === undefined && owner !== undefined);
  if (isNew) setSeen({ owner, value });

  const current = useRef(owner);
  useEffect(() => void (current.current = owner));
  const answerTo = async (loading: unknown) => {
    const isTold = typeof (loading as PromiseLike<unknown> | undefined)?.then === 'function';
    try {
      await (isTold ? loading : new Promise(resolve => setTimeout(resolve, MOMENT)));
    } catch {
      return; // Told by the caller already.
    }
    if (current.current === owner)
      setSeen(before => (before.owner === owner ? before : { ...before, owner }));
  };
  return [isNew || seen.owner === owner ? value : undefined, answerTo] as const;
}
