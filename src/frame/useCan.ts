import { useAppSelector } from '../state/store';
import { Can } from './Can';

/** `Can` for what draws by it: it asks the store unseen by React, and this draws again when the role changes. */
export function useCan() {
  useAppSelector(({ userRole }) => userRole);
  return Can;
}
