/*
 * Judges the contact step of a guardian's form: the mobile number by the country its calling code
 * stands for, the address by its form and by being typed twice alike.
 */
import { mobileGoogleValidation } from '../../core/phone';
import { rules, type Problems } from './formRules';
import type { GuardianContactForm } from './wizard';

interface CallingCode {
  /** Such as "+65". */
  value: string;
  country: string;
}

/** Apart from the other rules, since it brings along the numbers of the whole world. */
export function contactProblems(
  { countryCode, mobilePhone, email, confirmEmailAddress }: GuardianContactForm,
  codes: CallingCode[],
): Problems<GuardianContactForm> {
  // The first entry with that code decides, as for "+1"; an unlisted code is judged as
  // Singapore's.
  const region = codes.find(({ value }) => value === countryCode)?.country ?? 'SG';
  // An empty number passes.
  const isPhoneGood = !mobilePhone || mobileGoogleValidation(mobilePhone, region).valid;
  return {
    mobilePhone: isPhoneGood ? undefined : 'accountAndSettings.invalidPhoneNumber',
    email: rules.email(email),
    confirmEmailAddress:
      rules.email(confirmEmailAddress) ??
      rules.sameAs(email, confirmEmailAddress, 'common.enterCorrectEmail'),
  };
}
