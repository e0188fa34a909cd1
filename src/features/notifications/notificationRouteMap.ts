import type { PlainRoute } from '../../core/routes';

/** The screens that a notification names by a key. */
export const notificationRouteMap = new Map<string, PlainRoute>([
  ['Event', 'Event'],
  ['AccountStatement', 'AccountStatement'],
  ['Calendar', 'Calendar'],
  ['TransferAndWithdrawal', 'TabSwitcherComponent'],
  ['Broadcast', 'Message'],
  ['Health', 'Health'],
  ['Finance', 'AccountStatement'],
  ['HomeFeed', 'HomeFeed'],
  ['Attendance', 'ClassAttendance'],
]);
