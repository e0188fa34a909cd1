import { useAppSelector } from '../../../state/store';
import { Can } from '../../../frame/Can';
import { useGuard } from '../../../frame/useGuard';

/** The child in view; none for a parent who may not see the screen and is sent away. */
export function useAllowedChild(action: string): number | undefined {
  useGuard(action);
  useAppSelector(({ userRole }) => userRole); // `Can` asks for it, unseen by React
  const child = useAppSelector(state => state.activeChildId.childId?.data);
  return Can({ action, yes: () => child || undefined });
}
