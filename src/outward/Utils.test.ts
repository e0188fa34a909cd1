/*
 * Checks the helpers given to other apps: the time recorded for an entry, status words, JSON and
 * names.
 */
import {
  checkIfJson,
  getFullName,
  isCheckInAtTheMoment,
  translateStatusColor,
  translateStatusText,
} from './Utils';

// The earlier entry is 09:05:00 throughout, but only the last one counts: 09:05:30 in the same
// minute gives 09:05:31, while 09:04:59 or no time leaves the plain 09:05.
test.each([
  ['09:05AM', '2024-01-05 09:05:30', '09:05:31'],
  ['09:05 am', '2024-01-05 09:05:30', '09:05:31'],
  ['09:05AM', '2024-01-05 09:04:59', '09:05'],
  ['09:05PM', '2024-01-05 09:05:30', '21:05'],
  ['09:05AM', undefined, '09:05'],
])('an entry at %s after one at %s is recorded at %s', (entered, time, recorded) => {
  expect(isCheckInAtTheMoment(entered, [{ time: '2024-01-05 09:05:00' }, { time }])).toBe(recorded);
});

test('names a status, and leaves an unknown one as it is', () => {
  // 'constructor' is a property every plain object inherits; a bare lookup would find a function
  // there instead of leaving the word alone.
  expect(['in_progress', 'completed', 'rejected', 'constructor'].map(translateStatusText)).toEqual([
    'In Progress',
    'Complete',
    'rejected',
    'constructor',
  ]);
  expect(translateStatusColor('rejected')).toBe('#A8A8A8');
});

test('tells no text from no JSON, and keeps blanks inside names', () => {
  expect([checkIfJson(null), checkIfJson('{'), checkIfJson('[1]')]).toEqual([null, false, [1]]);
  expect(getFullName('Ann  Mei', null)).toBe('Ann  Mei');
});
