import type { Fault } from './types';

const concerns = (match: string, path: string, operation: string | null) =>
  match === '' || match === operation || `${path}/`.includes(`/${match.replace(/^\/|\/$/g, '')}/`);

/** The first fault that waits for this call, used up by one. */
export function takeFault(faults: Fault[], path: string, operation: string | null): Fault | undefined {
  const fault = faults.find(({ match, times }) => times > 0 && concerns(match, path, operation));
  if (fault) fault.times--;
  return fault;
}
