import { roleInView } from '../state/selectors';
import { useAppSelector } from '../state/store';
import { Can, type CanRequest } from './Can';
import type { Right } from './permissionRules';

export type AskRight = <R = void>(request: CanRequest<R, Right>) => R | undefined;

/** `Can` for what draws by it: it asks the store unseen by React, and this draws again when the role changes. */
export function useCan(): AskRight {
  useAppSelector(roleInView);
  return Can;
}
