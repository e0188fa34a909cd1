import { markDays, readJump, rowsFrom } from './agendaDays';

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
