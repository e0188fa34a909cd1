/*
 * Pins down which fields count as missing in a check-in form, and how a time and a day become one
 * timestamp.
 */
import { missingFields, momentOf } from './checkInForm';

test('a form is complete with a child, a guardian, a time and a remark of more than blanks', () => {
  const form = { selectedChild: {}, selectedGuardian: {}, selectedTime: '3:05 PM', remarks: ' x ' };
  expect(missingFields(form)).toEqual([]);
  expect(missingFields({ ...form, remarks: '  ' })).toEqual(['remarks']);
  expect(missingFields({ remarks: '' })).toEqual([
    'selectedChild',
    'selectedGuardian',
    'selectedTime',
    'remarks',
  ]);
});

// 12:30 AM is hour 0 of the given day, so the date must not move on to the 6th.
test('a time past midnight belongs to the chosen day', () => {
  expect(momentOf('12:30 AM', '05-Jan-2027')).toBe('2027-01-05 00:30:00');
  expect(momentOf('3:05 PM', '17-Dec-2026')).toBe('2026-12-17 15:05:00');
});
