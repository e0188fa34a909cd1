/*
 * Checks the text that picks are reported as and the dates that field values are read as. The
 * first table feeds each pick with its bounds to `correctPicked` and compares the text in the
 * picker's own format. The second feeds texts and fallbacks to `getDateTimeValue`, and a last test
 * reads a time without a day. All of them share one frozen clock, since a missing value and a time
 * to come are both judged by the present.
 */
import { formatDate } from '../../core/dates';
import { correctPicked, getDateTimeValue, type PickerBounds } from './pickedDate';

// Months count from zero here, so this is 5 March 2024, 14:00:20. That is why 16:00:00 picked for
// today is reported as 14:00:20, and why an empty value reads as 14:00.
beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 2, 5, 14, 0, 20) }));
afterAll(() => jest.useRealTimers());

/**
 * A text with a time and no zone is read as local time, as the frozen clock is, so the cases hold
 * in whatever zone they run.
 */
const at = (time: string, day = '2024-03-05') => new Date(`${day}T${time}`);
const seconds = 'HH:mm:ss';
const clock = 'hh:mm A';
const day = 'DD/MM/YYYY';
const TODAY = '2024-03-05';

test.each<[string, Date, PickerBounds, string]>([
  [
    'a pick in the minute of the lower bound',
    at('10:15:00'),
    { pickerFomat: seconds, minDate: '10:15:30' },
    '10:15:30',
  ],
  ['a pick before it', at('10:14:50'), { pickerFomat: seconds, minDate: '10:15:30' }, '10:15:30'],
  ['a pick after it', at('10:16:00'), { pickerFomat: seconds, minDate: '10:15:30' }, '10:16:00'],
  [
    'a pick in the minute of the upper bound',
    at('10:45:40'),
    { pickerFomat: seconds, maxDate: '10:45:10' },
    '10:45:10',
  ],
  [
    'a bound on another day',
    at('09:00:00'),
    { pickerFomat: seconds, maxDate: at('10:45:10', '2024-03-01') },
    '09:00:00',
  ],
  ['an afternoon bound', at('10:00:00'), { pickerFomat: clock, minDate: '02:30 PM' }, '02:30 PM'],
  [
    'an afternoon pick after a morning bound',
    at('15:00:00'),
    { pickerFomat: 'LT', minDate: '9:30 AM' },
    '3:00 PM',
  ],
  ['a time to come', at('16:00:00'), { pickerFomat: seconds, currentDate: TODAY }, '14:00:20'],
  [
    'a time to come, on an earlier day',
    at('16:00:00'),
    { pickerFomat: seconds, currentDate: '2024-03-04' },
    '16:00:00',
  ],
  [
    'a time to come under an upper bound',
    at('16:00:00'),
    { pickerFomat: seconds, currentDate: TODAY, maxDate: '17:00:00' },
    '16:00:00',
  ],
  [
    'a day before the first',
    at('00:00:00', '2024-02-01'),
    { pickerFomat: day, minDate: at('10:00:00') },
    '05/03/2024',
  ],
  ['the last day itself', at('00:00:00'), { pickerFomat: day, maxDate: '05/03/2024' }, '05/03/2024'],
  ['an unreadable bound', at('00:00:00'), { pickerFomat: day, maxDate: 'soon' }, '05/03/2024'],
])('reports %s', (_, picked, bounds, reported) => {
  // For the first row the pick is 30 seconds short of the bound within the same minute, so it
  // takes the bound's seconds and becomes 10:15:30.
  expect(correctPicked(picked, bounds)).toBe(reported);
});

test.each([
  ['31/12/2024', undefined, '2024-12-31 00:00'],
  ['2024-12-31T10:00:00', undefined, '2024-12-31 10:00'],
  ['45/13/2024', at('08:00:00'), '2024-03-05 08:00'],
  ['', undefined, '2024-03-05 14:00'],
])('reads %j', (value, fallback, read) => {
  // The text 45/13/2024 fits neither the format nor ISO 8601, so the fallback's 08:00 comes out.
  expect(formatDate(getDateTimeValue(value, day, fallback), 'YYYY-MM-DD HH:mm')).toBe(read);
});

test('starts at the time that the field shows', () => {
  expect(formatDate(getDateTimeValue('08:30 AM', 'LT'), 'HH:mm')).toBe('08:30');
});
