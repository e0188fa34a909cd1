/*
 * Checks which date broadcastTime picks and how it words it, against a clock stopped at 7 March
 * 2024, 09:10.
 */
import { broadcastTime, type BroadcastTimes } from './broadcast';

// Months count from 0, so 2 is March. Without a fixed clock "Today" and "Yesterday" would change
// with the day of the run.
beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 2, 7, 9, 10) }));
afterAll(() => jest.useRealTimers());

// 9 March, two days on, shows its weekday, while 14 March, seven days on, already gets the full
// date.
test.each<[BroadcastTimes, string]>([
  [{ isParentApp: true, publishedDate: '2024-03-07T09:05:00', createdAt: '2024-03-01' }, 'Today, 09:05 AM'],
  [{ isParentApp: true, createdAt: '2024-03-06T23:59:00' }, 'Yesterday, 11:59 PM'],
  [{ tabIndex: 0, createdAt: '2024-03-05T09:05:00' }, '05 Mar 2024, 09:05 AM'],
  [{ tabIndex: 0, createdAt: '2024-03-08T09:05:00' }, 'Tomorrow, 09:05 AM'],
  [{ tabIndex: 0, createdAt: '2024-03-09T09:05:00' }, 'Saturday • 9:05 AM'],
  [{ tabIndex: 0, createdAt: '2024-03-14T09:05:00' }, '14 Mar 2024, 09:05 AM'],
  [{ updatedAt: '2024-03-07T08:00:00', createdAt: '2024-03-01' }, 'Today, 08:00 AM'],
  [{ tabIndex: 2, recalledDate: '2024-03-07T07:00:00', updatedAt: '2024-03-01' }, 'Today, 07:00 AM'],
  [{ isParentApp: true }, ''],
])('shows the time of %j', (times, shown) => expect(broadcastTime(times)).toBe(shown));
