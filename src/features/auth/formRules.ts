/** What is wrong with what a parent typed, as the key of the text that says so; nothing when it is good. */
type Problem = string | undefined;

export function emailProblem(email: string): Problem {
  const address = email.trim();
  if (!address) return 'common.emailRequired';
  return /^(?!.*\.\.)[^\s@]+@[^\s@]+\.[^\s@.]+$/.test(address) ? undefined : 'common.emailInvalid';
}

const GOOD_PASSWORD = /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[\W_])[A-Za-z\d\W_]{12,20}$/;

export interface Passwords {
  oldPassword: string;
  newPassword: string;
  reEnterPassword: string;
}

export function passwordProblems({
  oldPassword,
  newPassword,
  reEnterPassword,
}: Passwords): Record<keyof Passwords, Problem> {
  const missing = (text: string) => (text ? undefined : 'accountAndSettings.requiredField');
  return {
    oldPassword: missing(oldPassword),
    newPassword:
      missing(newPassword) ??
      (GOOD_PASSWORD.test(newPassword) ? undefined : 'accountAndSettings.passwordValidation'),
    reEnterPassword:
      missing(reEnterPassword) ??
      (reEnterPassword === newPassword ? undefined : 'accountAndSettings.passwordMissMatch'),
  };
}
