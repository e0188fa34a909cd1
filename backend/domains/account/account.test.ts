/*
 * Takes a phone change through the real API, reading the code from the control door since no
 * message is delivered.
 */
import { testBackend } from '../../testing';

const { ask, send, signIn } = testBackend();

test('a phone number changes with the code that was sent, and only then', async () => {
  await signIn();
  await ask('mutation { changePrimaryPhone(countryCode: "+65", phoneNumber: "98765432") }');
  const { code } = (await send('GET', '/_control/data')).body.oneTimeCodes[101];
  const validate = (userId: number, otp: string) =>
    ask(`mutation { validateOTP(userId: ${userId}, otpReceived: "${otp}") }`);
  const phone = async () => (await ask('{ me { mobilePhone } }')).data.me.mobilePhone;

  // Picks a code that is wrong for certain, even if the random one is `000000`.
  expect((await validate(101, code === '000000' ? '1' : '000000')).errors).toHaveLength(1);
  expect((await validate(102, code)).errors).toHaveLength(1);
  expect(await phone()).toBe('91234560');
  expect((await validate(101, code)).data.validateOTP).toBe(true);
  expect(await phone()).toBe('98765432');
  // A code works once, so repeating the successful call fails.
  expect((await validate(101, code)).errors).toHaveLength(1);
});
