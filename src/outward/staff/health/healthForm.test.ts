/*
 * Checks when a health entry may be sent and what an edited record fills in.
 */
import { enterTemperature, isComplete, newEntry, preFill, toggleObservation } from './healthForm';

/**
 * Carries an observation, so the temperature cases below turn on the temperature alone.
 */
const rash = toggleObservation(newEntry(), 'rash');
const others = toggleObservation(newEntry(), 'others');

test.each([
  ['nothing observed', newEntry(), false],
  ['an observation', rash, true],
  ['half a temperature', enterTemperature(rash, '38'), false],
  ['a temperature', enterTemperature(rash, '38.5'), true],
  ['"others" without a word', others, false],
  ['"others" with remarks', { ...others, remarks: 'Sleepy' }, true],
])('a check with %s: complete %s', (_, entry, complete) => expect(isComplete(entry)).toBe(complete));

// Seconds are dropped from the time, the number 37.5 becomes text and missing remarks become ''.
// An empty record hands back the very same entry, which `toBe` checks by identity.
test('an edited check brings what it has', () => {
  const record = { time: '2024-03-05 08:15:42', temperature: 37.5, healthCheckType: { type: 'rash' } };
  expect(preFill(newEntry(), record)).toMatchObject({
    time: '08:15 AM',
    temperature: '37.5',
    selectedOptions: ['rash'],
    remarks: '',
  });
  expect(preFill(rash, {})).toBe(rash);
});
