import { accounts, PASSWORD } from '../backend/accounts.ts';

/** Says where the app is and who can sign in. */
export function welcome(app, backend) {
  const [first, ...others] = accounts;
  console.log(`
  The app       ${app}
  Sign in as    ${first.email}  with the password  ${PASSWORD}
  Centre code   ${backend}/_control/qr/12

  Others, with the same password:
${others.map(({ email, who }) => `    ${email.padEnd(26)}${who}`).join('\n')}
`);
}
