/*
 * Checks the rule table against roles written out by hand. Each row names a right, the data asked
 * with it and the roles expected to hold it, and one more test asks with no rules at all.
 */
import { isAllowed } from './isAllowed';
import { permissionRules } from './permissionRules';
import type { AskRight } from './useCan';

/**
 * The strings stand here as literals rather than through `AppConstants`, so the rows also tie the
 * keys of the rule table to these exact values.
 */
const roles = {
  main: 'guardian_admin_access',
  all: 'guardian_all_access',
  partial: 'guardian_partial_access',
  gate: 'guardian_check_in_out_access',
  upcoming: 'upcoming_enrolled_access',
  none: '',
};
type Role = keyof typeof roles;

// `none` is expected in each row, even for 'Resources:view', which no role is given: the rule is
// spelt with a dot. The footer needs `showFooter` to be exactly true, so a missing value refuses
// it as false does.
test.each<[string, object, Role[]]>([
  ['Home:view', {}, ['main', 'all', 'partial', 'none']],
  ['MoreOptions:view', {}, ['main', 'all', 'partial', 'upcoming', 'none']],
  ['MoreOptionsAllMenu:view', {}, ['main', 'all', 'partial', 'none']],
  ['Header:viewChildSwitch', {}, ['main', 'all', 'partial', 'upcoming', 'none']],
  ['LeaveScreen:view', {}, ['main', 'all', 'partial', 'gate', 'none']],
  ['Support:view', {}, ['main', 'all', 'partial', 'gate', 'upcoming', 'none']],
  ['UserProfileView:view', {}, ['main', 'all', 'upcoming', 'none']],
  ['GuardianProfile:edit', {}, ['main', 'upcoming', 'none']],
  ['Resources.view', {}, ['main', 'all', 'partial', 'none']],
  ['Resources:view', {}, ['none']],
  ['BottomTabBar:view', { showFooter: true }, ['main', 'all', 'partial', 'none']],
  ['BottomTabBar:view', { showFooter: false }, ['none']],
  ['BottomTabBar:view', {}, ['none']],
])('%s %j is for %j', (action, data, allowed) => {
  const names = Object.keys(roles) as Role[];
  // `toEqual` minds the order and `filter` keeps that of `roles`, so a row must list its roles in
  // the order in which they are declared above.
  expect(names.filter(role => isAllowed(permissionRules, roles[role], action, data))).toEqual(allowed);
});

test('without rules everything is allowed', () => {
  // The role at the gate has no 'Home:view' in the real table, so only the missing rules can allow
  // it here.
  expect(isAllowed({}, roles.gate, 'Home:view')).toBe(true);
});

/** Never runs: `npm run types` fails as soon as the compiler lets a right pass that nobody has. */
export const refused = (can: AskRight) =>
  // @ts-expect-error misspelt
  can({ action: 'Helth:view' });
