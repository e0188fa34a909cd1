import { useState } from 'react';

/**
 * What a caller loads for one child and hands over in an input that names no child. While it still holds what it had for
 * another child, there is nothing yet: only something new is an answer, however long it takes.
 */
export function useOwned<Value>(owner: unknown, value: Value): Value | undefined {
  const [seen, setSeen] = useState({ owner, value });
  const isNew = seen.value !== value;
  if (isNew) setSeen({ owner, value });
  return isNew || seen.owner === owner ? value : undefined;
}
