import { useEffect, useState } from 'react';
import { host } from './host';

/** From which temperature on a child has a fever; nothing until the school's setting is read. */
export function useFeverThreshold() {
  const [threshold, setThreshold] = useState<number>();
  useEffect(() => {
    void host.getBadTemperatureThreshold().then(value => setThreshold(Number(value)));
  }, []);
  return threshold;
}
