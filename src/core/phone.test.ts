/*
 * Compares the validator's whole answer for typed numbers, so a refusal has to carry its message
 * too.
 */
import { mobileGoogleValidation } from './phone';

// `65123456` has eight digits like the accepted `81234567`, but begins with the calling code 65
// and is refused.
test.each([
  ['81234567', 'SG', true],
  ['6581234567', 'SG', false],
  ['+6581234567', 'SG', false],
  ['65123456', 'SG', false],
  ['8123 4567', 'SG', false],
  ['8123456', 'SG', false],
  ['81234567890123456789', 'SG', false],
  ['2025550123', 'US', true],
  ['4165550123', 'US', false],
  ['81234567', 'ZZ', false],
  ['', 'SG', false],
  [undefined, 'SG', false],
])('%s in %s is valid: %s', (number, region, valid) => {
  expect(mobileGoogleValidation(number, region)).toEqual({
    valid,
    errors: valid ? {} : { mobile: 'Mobile Number not valid' },
  });
});
