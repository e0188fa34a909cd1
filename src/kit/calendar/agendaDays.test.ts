/*
 * Checks the functions behind the agenda: marks for the calendar, rows for the list, the next
 * month to load and the reading of a picked day.
 */
import { markDays, monthWanted, readJump, rowsFrom } from './agendaDays';

/**
 * The days stand out of order, one is empty and one lies before the chosen day, so sorting and
 * both filters have something to do.
 */
const items = { '2024-03-09': ['c'], '2024-03-05': ['a', 'b'], '2024-03-07': [], '2024-03-01': ['old'] };

test('marks days with entries and disables those without', () => {
  expect(markDays(items)).toEqual({
    '2024-03-01': { marked: true },
    '2024-03-05': { marked: true },
    '2024-03-07': { disabled: true },
    '2024-03-09': { marked: true },
  });
});

test('lists the days from the chosen one on, empty ones only where wanted', () => {
  const read = (hideEmptyDates?: boolean) =>
    rowsFrom(items, '2024-03-05', hideEmptyDates).map(row => [row.dateString, row.entry, row.isFirst]);
  expect(read()).toEqual([
    ['2024-03-05', 'a', true],
    ['2024-03-05', 'b', false],
    ['2024-03-07', undefined, true],
    ['2024-03-09', 'c', true],
  ]);
  expect(read(true).map(([day]) => day)).toEqual(['2024-03-05', '2024-03-05', '2024-03-09']);
});

test('says where a month begins that the list does not stand in', () => {
  // The first row is compared with the chosen day's month, February. The last differs from the row
  // above by its year alone, so the year has to count too.
  const rows = rowsFrom({ '2024-03-09': ['a', 'b'], '2024-03-10': ['c'], '2025-03-01': ['d'] }, '2024-02-28');
  expect(rows.map(row => row.isOfNewMonth)).toEqual([true, false, false, true]);
});

test.each([
  ['the month at the top first', 2, 0, '2024-11'],
  ['then those that the next rows reach into', 2, 1, '2024-12'],
  ['and no further while they fill the list', 2, 3, undefined],
  ['else a little beyond the last row', 9, 4, '2025-03'],
  ['but not for ever', 9, 5, undefined],
])('asks for %s', (_, count, knownMonths, month) => {
  // With a `count` of 2 both rows are taken and the search ends at 2025-01; with 9 they are too
  // few, so it runs two months further, to 2025-03. `knownMonths` says how many months, from the
  // front, are loaded already.
  const rows = rowsFrom({ '2024-11-30': ['a'], '2025-01-01': ['b'] }, '2024-11-25');
  const known = new Set(['2024-11', '2024-12', '2025-01', '2025-02', '2025-03'].slice(0, knownMonths));
  expect(monthWanted(rows, '2024-11-25', { count, known })).toBe(month);
});

test('jumps to any day that exists', () => {
  expect(readJump('05-01-2030')).toEqual({
    year: 2030,
    month: 1,
    day: 5,
    timestamp: new Date(2030, 0, 5).getTime() / 1000,
    dateString: '2030-01-05',
  });
  expect(['', '45-13-2024', 'soon'].map(readJump)).toEqual([undefined, undefined, undefined]);
});
