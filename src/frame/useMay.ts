import type { Right } from './permissionRules';
import { useCan } from './useCan';

/** Whether this parent may do it. Nothing should lead to a screen that then refuses them. */
export const useMay = (action: Right): boolean => useCan()({ action, yes: () => true }) ?? false;
