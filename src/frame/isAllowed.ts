import type { PermissionRules } from '../kit/theme';

/** Whether the role may do it. A role without rules, as before sign-in, may do everything. */
export function isAllowed(rules: PermissionRules, role: string, action: string, data: object = {}): boolean {
  const own = Object.hasOwn(rules, role) ? rules[role] : undefined;
  if (!own) return true;
  return Boolean(own.static?.includes(action) || own.dynamic?.[action]?.(data) === true);
}
