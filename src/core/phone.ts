import { getCountryCallingCode, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js/max';

/** Heavy: only the screens that ask for a phone number import this file. */

const INVALID = { valid: false, errors: { mobile: 'Mobile Number not valid' } };

/** Whether a text is a number of the region, typed without its calling code. */
export function mobileGoogleValidation(
  number: string | null | undefined,
  region: string,
): { valid: boolean; errors: { mobile?: string } } {
  if (!number || !/^[0-9]{2,}$/.test(number) || !isSupportedCountry(region)) return INVALID;
  const parsed = parsePhoneNumberFromString(number, region);
  // A national number that happens to begin with the calling code is refused too: mostly it was typed with it.
  if (!parsed?.isValid() || parsed.country !== region || number.startsWith(getCountryCallingCode(region)))
    return INVALID;
  return { valid: true, errors: {} };
}
