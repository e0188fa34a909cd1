/*
 * Checks which dates count as one whole month, and which texts the leave form shows for missing or
 * reversed dates.
 */
import { emptyForm, isWholeMonth, leaveErrors } from './leaveForm';

const REQUIRED = 'accountAndSettings.requiredField';

// February is tried in a leap year and in a common one; two whole months together don't count.
test.each([
  ['01-02-2024', '29-02-2024', true],
  ['01-02-2023', '28-02-2023', true],
  ['01-12-2024', '31-12-2024', true],
  ['01-03-2024', '30-04-2024', false],
  ['02-03-2024', '31-03-2024', false],
  ['01-03-2024', '30-03-2024', false],
])('%s to %s is a whole month: %s', (fromDate, toDate, is) =>
  expect(isWholeMonth({ fromDate, toDate })).toBe(is),
);

// The type of leave stays empty throughout, so its error is expected in each row.
test.each([
  ['', '', REQUIRED, REQUIRED],
  ['05-03-2024', '05-03-2024', '', ''],
  ['05-03-2024', '04-03-2024', '', 'error.invalidDateRangeSelected'],
  ['28-12-2023', '02-01-2024', '', ''],
])('from %j to %j', (fromDate, toDate, from, to) =>
  expect(leaveErrors({ ...emptyForm, fromDate, toDate })).toEqual({
    fromDate: from,
    toDate: to,
    leaveType: REQUIRED,
  }),
);
