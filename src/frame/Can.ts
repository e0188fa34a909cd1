import { SharedConfig } from '../kit/theme';
import { roleInView } from '../state/selectors';
import { store } from '../state/store';
import { isAllowed } from './isAllowed';

export interface CanRequest<R, Action = string> {
  action: Action;
  data?: object;
  yes?: () => R;
  no?: () => R;
}

/**
 * Runs `yes` or `no` by what the signed-in parent may do, and answers its result; so it also serves as an element that
 * draws one or the other. What draws by it has to be drawn again when the role or the child changes.
 */
export function Can<R = void>({ action, data, yes, no }: CanRequest<R>): R | undefined {
  const allowed = isAllowed(SharedConfig.rules, roleInView(store.getState()), action, data);
  return (allowed ? yes : no)?.();
}
