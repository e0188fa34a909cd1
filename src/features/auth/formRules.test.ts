import { emailProblem, passwordProblems } from './formRules';

test.each([
  ['', 'common.emailRequired'],
  ['  ', 'common.emailRequired'],
  ['parent', 'common.emailInvalid'],
  ['parent@example', 'common.emailInvalid'],
  ['a b@example.com', 'common.emailInvalid'],
  ['parent@example..com', 'common.emailInvalid'],
  [' parent@example.com ', undefined],
  ['mei.tan+app@mail.example.com', undefined],
])('the e-mail address "%s": %s', (email, problem) => {
  expect(emailProblem(email)).toBe(problem);
});

const rule = 'accountAndSettings.passwordValidation';

test.each([
  ['', 'accountAndSettings.requiredField'],
  ['Abcdefgh12!', rule], // 11
  ['Abcdefghi12!', undefined], // 12
  ['Abcdefghijklmnopq12!', undefined], // 20
  ['Abcdefghijklmnopqr12!', rule], // 21
  ['Abcdefghij12', rule],
  ['Abcdefghij1_', undefined],
  ['Abcdefghij1 ', undefined],
  ['Abcdefghij1é', undefined],
  ['abcdefghi12!', rule],
  ['ABCDEFGHI12!', rule],
  ['Abcdefghijk!', rule],
])('the new password "%s": %s', (newPassword, problem) => {
  const typed = { oldPassword: 'x', newPassword, reEnterPassword: newPassword };
  expect(passwordProblems(typed).newPassword).toBe(problem);
});

test('the second entry has to be the same, and nothing may be missing', () => {
  const typed = { oldPassword: '', newPassword: 'Abcdefghi12!', reEnterPassword: 'Abcdefghi12?' };
  expect(passwordProblems(typed)).toEqual({
    oldPassword: 'accountAndSettings.requiredField',
    newPassword: undefined,
    reEnterPassword: 'accountAndSettings.passwordMissMatch',
  });
});
