/*
 * Checks, for a time on one fixed day, both whether the child counts as present and which time is
 * recorded.
 */
import { presenceAt, readingTime } from './checkTimes';

const day = '05 Mar 2024';
const arrivedAt = (...times: string[]) => ({
  checkInOuts: { data: times.map(time => ({ type: 'check_in', time: `2024-03-05 ${time}` })) },
});

// The last check-in decides: after arrivals at 08:15:30 and 13:00:00, a reading at 08:16 AM still
// comes before the second, hence "later".
test.each([
  ['08:14 AM', arrivedAt('08:15:30'), 'later', '08:14'],
  // Within the minute of the arrival the child counts as there, a second after it.
  ['08:15 AM', arrivedAt('08:15:30'), 'here', '08:15:31'],
  ['08:16 AM', arrivedAt('08:15:30'), 'here', '08:16'],
  ['08:16 AM', arrivedAt('08:15:30', '13:00:00'), 'later', '08:16'],
  ['08:16 AM', { checkInOuts: null, currentChildInCentre: true }, 'here', '08:16'],
  ['08:16 AM', {}, 'unknown', '08:16'],
  ['08:16 AM', undefined, 'unknown', '08:16'],
])('at %s a child with %j is %s', (time, child, presence, recorded) => {
  expect(presenceAt(day, time, child)).toBe(presence);
  expect(readingTime(time, child)).toBe(recorded);
});
