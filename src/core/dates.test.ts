/*
 * Pins down how texts become dates and dates become texts. The large table reads and writes in one
 * step, so a date that can't be read shows up as the empty text. The near dates need a fixed
 * clock, as their wording depends on the current time.
 */
import { calendarTime, formatDate, readDate, relativeTime } from './dates';

const ISO = 'YYYY-MM-DD HH:mm:ss';

test.each([
  ['05 Jan 2024', 'DD MMM YYYY', '2024-01-05 00:00:00'],
  ['5 Jan 2024', 'D MMM Y', '2024-01-05 00:00:00'],
  ['2024-01-05 08:30:15', ISO, '2024-01-05 08:30:15'],
  ['2024-01-05 08:30', ISO, '2024-01-05 08:30:00'],
  ['31/12/2024', ['DD-MM-YYYY', 'DD/MM/YYYY'], '2024-12-31 00:00:00'],
  ['31 Feb 2024', 'DD MMM YYYY', ''],
  ['2024-01-05', 'DD MMM YYYY', ''],
  ['2024-01-05', undefined, '2024-01-05 00:00:00'],
  ['2024-01-05 08:30:15', undefined, '2024-01-05 08:30:15'],
  ['2024-01-05T08:30:15.123', undefined, '2024-01-05 08:30:15'],
  ['2024-02-31', undefined, ''],
  ['2024-02-30 25:00', undefined, ''],
  ['tomorrow', undefined, ''],
  ['', undefined, ''],
  [undefined, undefined, ''],
  [null, ISO, ''],
])('reads %j by %j as %j', (text, pattern, expected) => {
  expect(formatDate(text, ISO, pattern)).toBe(expected);
});

test('honours the zone that a text names', () => {
  for (const text of ['2024-01-05T08:00:00+08:00', '2024-01-05 08:00:00+0800', '2024-01-05T00:00:00Z'])
    expect(readDate(text).valueOf()).toBe(Date.UTC(2024, 0, 5));
});

test.each(['09:05PM', '09:05 pm', '09:05pm'])('reads %s as the evening', text => {
  expect(formatDate(text, 'HH:mm', 'hh:mmA')).toBe('21:05');
  expect(formatDate(text, 'HH:mm', 'hh:mm a')).toBe('21:05');
});

test('writes "Y" as the full year and leaves bracketed words alone', () => {
  // Only the "Y" outside the brackets is widened to "YYYY".
  expect(formatDate('2024-01-05', 'D MMM Y [Y LT] Do')).toBe('5 Jan 2024 Y LT 5th');
  expect(formatDate('2024-03-15', '01 MMM YYYY 06.00 A')).toBe('01 Mar 2024 06.00 AM');
});

describe('near dates', () => {
  const patterns = {
    sameDay: '[Today] HH:mm',
    lastDay: '[Yesterday]',
    lastWeek: '[Last] dddd',
    sameElse: 'DD MMM',
  };
  // Half past midnight separates calendar days from spans of 24 hours: 23:59 is 31 minutes ago,
  // yet "Yesterday".
  beforeAll(() => void jest.useFakeTimers({ now: new Date(2024, 0, 10, 0, 30) }));
  afterAll(() => void jest.useRealTimers());

  // Six days back is still "Last Thursday", seven is a plain date. Tomorrow is plain too, as
  // `patterns` has no `nextDay`.
  test.each([
    ['2024-01-10 23:59', 'Today 23:59'],
    ['2024-01-09 23:59', 'Yesterday'],
    ['2024-01-08 00:00', 'Last Monday'],
    ['2024-01-04 00:00', 'Last Thursday'],
    ['2024-01-03 23:59', '03 Jan'],
    ['2024-01-11 00:00', '11 Jan'],
  ])('%s reads %s', (text, expected) => expect(calendarTime(text, patterns)).toBe(expected));

  // The largest unit that isn't zero wins, and the rest is cut off: two days and a minute read
  // "2d".
  test.each([
    ['2024-01-10 00:29:30', '30s ago', '30s'],
    ['2024-01-10 00:00', '30m ago', '30m'],
    ['2024-01-09 20:00', '4h ago', '4h'],
    ['2024-01-12 00:31', 'in 2d', '2d'],
    ['2022-12-01', '1y ago', '1y'],
  ])('%s is %s', (text, worded, bare) => {
    expect(relativeTime(text)).toBe(worded);
    expect(relativeTime(text, undefined, false)).toBe(bare);
  });
});
