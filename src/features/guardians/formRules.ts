import { emailProblem } from '../auth/formRules';

export const REG_EXP = {
  /** At least one character that is not white space: the field is filled in. */
  HAS_WHITE_SPACE: /\S/,
  /** Replaced by "", it turns a blank entry into the empty text and leaves any other text alone. */
  REPLACE_EMPTY_SPACE: /^\s*$/,
  ALLOW_ONLY_ALPHA_NUMERIC: /^[A-Za-z0-9]+$/,
};

/** What is wrong with what a parent typed, as the key of the text that says so; nothing when it is good. */
export type Problem = string | undefined;
export type Problems<Values> = Partial<Record<keyof Values, Problem>>;

const REQUIRED = 'common.required';
const onlyLettersAndDigits = (text: string): Problem =>
  REG_EXP.ALLOW_ONLY_ALPHA_NUMERIC.test(text) ? undefined : 'accountAndSettings.specialCharNotAllowed';

/** Each judges a text alone, but for the last, which also needs what was typed first. */
export const rules = {
  identificationNo(number: string): Problem {
    if (!number) return REQUIRED;
    return REG_EXP.HAS_WHITE_SPACE.test(number) ? onlyLettersAndDigits(number) : 'common.invalidNRIC';
  },
  fullName: (name: string): Problem => (name.trim() ? undefined : REQUIRED),
  email: (email: string): Problem =>
    email && (/\s/.test(email) || emailProblem(email)) ? 'common.emailNotValid' : undefined,
  pin(pin: string): Problem {
    if (!pin) return REQUIRED;
    return pin.includes(' ') ? 'accountAndSettings.whiteSpaceNotAllowed' : onlyLettersAndDigits(pin);
  },
  sameAs: (first: string, again: string, message: string): Problem => (again === first ? undefined : message),
};

export interface Pins {
  pin: string;
  confirmPin: string;
}

export const pinProblems = ({ pin, confirmPin }: Pins): Problems<Pins> => ({
  pin: rules.pin(pin),
  confirmPin: rules.sameAs(pin, confirmPin, 'common.pinMissMatch') ?? (confirmPin ? undefined : REQUIRED),
});
