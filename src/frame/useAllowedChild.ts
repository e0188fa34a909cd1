import { activeChild } from '../state/selectors';
import { useAppSelector } from '../state/store';
import type { Right } from './permissionRules';
import { useGuard } from './useGuard';

/** The child in view; none for a parent who may not see the screen and is sent away. */
export function useAllowedChild(action: Right): number | undefined {
  const isAllowed = useGuard(action);
  const child = useAppSelector(activeChild);
  return (isAllowed && child) || undefined;
}
