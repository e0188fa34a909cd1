import { useEffect, useRef } from 'react';

/** Logs a value when it has become another one, not at each drawing. */
export function useDataLogger<Value>(
  log: (value: Value, label: string) => void,
  value: Value | undefined,
  label = '',
) {
  const logged = useRef<string>(undefined);
  useEffect(() => {
    const text = JSON.stringify(value);
    if (value === undefined || text === logged.current) return;
    logged.current = text;
    log(value, label && `${label}: `);
  });
}
