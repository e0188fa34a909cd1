/*
 * Journeys through a parent's own account in the browser: changing the password, changing the
 * phone number with a one-time code, and asking for a reset link. Each drives the page as a parent
 * would, then looks at the backend's data or its list of requests for what the page alone can't
 * prove. Faults set through `backend.control` refuse, delay or lose a reply, and they have to be
 * in place before the click that sends the request.
 */
import type { Page } from '@playwright/test';
import { expect, openFromMenu, openLink, test } from './app';

/**
 * Fills all three fields anew and presses Save, so it can be called again after a refusal. It
 * doesn't wait for an outcome; that is the caller's part. `again` repeats `next` unless a test
 * wants a mismatch.
 */
async function fillPasswords(page: Page, old: string, next: string, again = next) {
  const field = (name: string) => page.getByRole('textbox', { name });
  await field('Old Password').fill(old);
  await field('New Password').fill(next);
  await field('Re-Enter Password').fill(again);
  await page.getByRole('button', { name: 'Save' }).click();
}

test('a changed password serves when the token has to be renewed', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  // Thirteen characters, within the 12 to 20 that the form asks for.
  const next = 'Sandpit-2025!';
  await signIn();
  await openFromMenu(page, 'My Profile', 'Create New Password');

  // Breaks two rules at once, too short and not repeated alike. Both messages have to show, and
  // the form may not send a request.
  await fillPasswords(page, 'sandpit', 'short', 'other');
  await expect(page.getByText(/between 12 to 20 alphanumeric characters/)).toBeVisible();
  await expect(page.getByText('Password does not match. Please try again.')).toBeVisible();
  expect(await backend.requests('changePassword')).toHaveLength(0);

  // Now the form is valid and only the old password is wrong, so the refusal comes from the
  // backend. The new password has to stay in its field for another try.
  await fillPasswords(page, 'sandpot', next);
  await expect(page.getByText(/old password is incorrect/i)).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'New Password' })).toHaveValue(next);

  await fillPasswords(page, 'sandpit', next);
  await expect(page.getByText('Password has been updated successfully.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  // A request under way would renew the token as well.
  await atRest();
  // With the issued tokens refused, the reload can get in only by signing in again with the
  // password the app holds.
  await backend.endTokens();
  const before = (await backend.requests('login')).length;
  await page.reload();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  const logins = await backend.requests('login');
  // Exactly one more sign-in: a first try with the old password would make it two.
  expect(logins).toHaveLength(before + 1);
});

// A failed connection says nothing about the password, so the message has to be a different one.
test('without a network nobody is told that a password is wrong', async ({ page, signIn, context }) => {
  await signIn();
  await openFromMenu(page, 'My Profile', 'Create New Password');
  await expect(page.getByLabel('Old Password')).toBeVisible();
  // Only after the form is on screen, since the page itself may need the network to open.
  await context.setOffline(true);
  await fillPasswords(page, 'sandpit', 'Sandpit-2025!');
  // Waits for a message first. The next check would also pass on an alert that is still empty.
  await expect(page.getByRole('alert')).not.toHaveText('');
  await expect(page.getByRole('alert')).not.toContainText(/incorrect/i);
});

test('a new phone number counts once its code came back', async ({ page, signIn, backend }) => {
  await signIn();
  await openFromMenu(page, 'My Profile', 'Change Mobile Phone No.');
  const save = page.getByRole('button', { name: 'Save' });
  // Seven digits keep Save disabled. The eight digits of 65123456 enable it, but that number is
  // turned down in the app, before a request goes out.
  await page.getByLabel('Contact No.').fill('9123456');
  await expect(save).toBeDisabled();
  await page.getByLabel('Contact No.').fill('65123456');
  await save.click();
  await expect(page.getByText('Mobile Phone No. is not valid. Please try again.')).toBeVisible();
  expect(await backend.requests('changePrimaryPhone')).toHaveLength(0);

  const told = page.getByRole('alert').filter({ hasText: 'That number is taken' });
  const refusal = { errors: [{ message: 'That number is taken' }] };
  // Status 200 with `errors` is a refusal by the backend, not a broken connection. It meets the
  // first Save only; the second, with the same number, gets through.
  await backend.control('faults', { match: 'changePrimaryPhone', status: 200, body: refusal });
  await page.getByLabel('Contact No.').fill('91234567');
  await save.click();
  await expect(told).toBeVisible();
  // The boxes for the code don't wait for the parent's record, nor under the former try's error.
  await backend.control('faults', { match: 'me', delayMs: 20_000 });
  await save.click();
  // The last four digits of 91234567.
  await expect(page.getByText(/ending with 4567\./)).toBeVisible();
  await expect(told).toBeHidden();
  await page.getByRole('link', { name: 'Resend OTP' }).click();
  await expect(page.getByText('OTP Sent Successfully')).toBeVisible();

  // Read after the resend, so that it is the code in force by now. 101 is the seeded parent's ID.
  const { code } = (await backend.control('data')).oneTimeCodes[101];
  // Clicks only the first box. The keys go to whatever has the focus, so the boxes themselves have
  // to pass it on from digit to digit.
  const type = async (digits: string) => {
    await page.getByLabel('Character 1 of 6').click();
    await page.keyboard.type(digits, { delay: 30 });
  };
  // Picks a code that is wrong for certain, even if the real one happens to be 000000.
  await type(code === '000000' ? '111111' : '000000');
  await expect(page.getByText(/invalid otp\. please try again\./i)).toBeVisible();
  await type(code);
  await expect(page.getByText('Your mobile phone no. has been updated.')).toBeVisible();
  // The message on the page could be shown without a change; the backend's record proves that the
  // number was stored.
  expect((await backend.control('data')).people[101].mobilePhone).toBe('91234567');
});

// This account lands on "Page Not found", so the form for the number is reached by a link instead
// of the menu.
test('who may only check in and out is told over the page where the change began', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn('grandpa@example.com');
  await expect(page.getByText('Page Not found')).toBeVisible();
  const path = 'OVTabNavigator/OVMoreOptionsNavigator/OVMoreOptionRoutes/EditPhoneNumber';
  // Changes only the fragment, so the running app gets the link without the page being loaded
  // again.
  await page.evaluate(link => (window.location.hash = `link=${link}`), `zozivudavav://${path}`);
  await page.getByLabel('Contact No.').fill('91234567');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByLabel('Character 1 of 6').click();
  // Takes the first code without knowing this person's ID. It is the only one, as the backend is
  // reset before each test and one number was changed since.
  const [{ code }] = Object.values<any>((await backend.control('data')).oneTimeCodes);
  await page.keyboard.type(code, { delay: 30 });
  await expect(page.getByText('Your mobile phone no. has been updated.')).toBeVisible();
  await expect(page.getByLabel('Contact No.')).toBeHidden();
});

// Covers both messages about the address, a refusal by the backend, and the second try that
// succeeds.
test('a forgotten password: the link is asked for by e-mail address', async ({ page, backend }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Log In with Email' }).click();
  await page.getByRole('link', { name: 'Forgot Password' }).click();
  const email = page.getByLabel('Email Address');
  await email.fill('parent');
  await expect(page.getByText('The email provided is invalid. Please try again.')).toBeVisible();
  await email.fill('');
  await expect(page.getByText('Email is required')).toBeVisible();
  await email.fill('parent@example.com');
  const sent = page.getByText('A password reset link has been sent to your registered email address.');
  // Hidden before the request, so its appearance further down is due to the reply.
  await expect(sent).toBeHidden();
  const send = page.getByRole('button', { name: 'Send Password Reset Link' });
  const body = { data: null, errors: [{ message: 'No mail today' }] };
  await backend.control('faults', { match: 'forgetPassword', status: 200, body });
  await send.click();
  const banner = page.getByText('No mail today');
  await expect(banner).toBeVisible();
  // The same button again, now without the fault. The old refusal has to leave the screen within
  // three seconds, so it doesn't stand beside the good news.
  await send.click();
  await expect(page.getByText('An email has been sent to parent@example.com')).toBeVisible();
  await expect(banner).toBeHidden({ timeout: 3000 });
  await expect(sent).toBeVisible();
  // One refused and one accepted; pressing the button sent nothing twice.
  expect(await backend.requests('forgetPassword')).toHaveLength(2);
});

test('a password whose change was made is called changed, though the reply is lost', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'My Profile', 'Create New Password');
  // The backend makes the change but its answer never arrives, so the app has to find out by
  // itself which password holds.
  await backend.control('faults', { match: 'changePassword', loseReply: true });
  // Nor is the first question answered whether the new one serves, however often it is sent.
  let lost = 0;
  // `&&` moves the counter only for requests that carry the new password under the name
  // `password`. Those at counts 0, 1 and 2 are aborted; the fourth passes, as does the rest of the
  // traffic.
  await page.route('**', route =>
    route.request().postData()?.includes('"password":"Sandpit-2025!"') && lost++ < 3
      ? route.abort()
      : route.fallback(),
  );
  await fillPasswords(page, 'sandpit', 'Sandpit-2025!');
  await expect(page.getByText('Password has been updated successfully.')).toBeVisible();
  await expect(page.getByText(/incorrect|network/i)).toHaveCount(0);
  // The change itself may not be sent again: the old password no longer holds, and a repeat would
  // be refused as incorrect.
  expect(await backend.requests('changePassword')).toHaveLength(1);
});

test('a late answer about a new password leaves the page that was opened since', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'My Profile', 'Create New Password');
  // Six seconds leave time to open another page and type there before the answer comes.
  await backend.control('faults', { match: 'changePassword', delayMs: 6000 });
  await fillPasswords(page, 'sandpit', 'Sandpit-2025!');
  // Leaves only when the request has reached the backend; moving on sooner could mean that nothing
  // was sent.
  await expect.poll(async () => (await backend.requests('changePassword')).length).toBe(1);
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/EditPhoneNumber');
  await page.getByLabel('Contact No.').fill('9123');
  await expect(page.getByText('Password has been updated successfully.')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  // The half-typed number shows that the late message neither closed this page nor built it anew.
  await expect(page.getByLabel('Contact No.')).toHaveValue('9123');
});

test('a confirmed phone number is told once, though the reply is lost; no log holds its code', async ({
  page,
  signIn,
  backend,
}) => {
  // Has to come before `signIn`, which loads the page: the script runs ahead of the app's own, so
  // the list is there when the app starts.
  await page.addInitScript(() => Object.assign(window, { __monitoring: [] }));
  await signIn();
  await openFromMenu(page, 'My Profile', 'Change Mobile Phone No.');
  await page.getByLabel('Contact No.').fill('91234567');
  await backend.control('faults', { match: 'changePrimaryPhone', loseReply: true });
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText(/ending with 4567\./)).toBeVisible();

  const { code } = (await backend.control('data')).oneTimeCodes[101];
  // One of two fixed codes, whichever differs from the real one. Both the wrong and the right code
  // are looked for in the log at the end.
  const wrong = code === '473829' ? '473820' : '473829';
  await page.getByLabel('Character 1 of 6').click();
  await page.keyboard.type(wrong, { delay: 30 });
  await expect(page.getByText(/invalid otp/i)).toBeVisible();
  // Set only now, so that it strikes the right code and not the wrong one typed before. The number
  // is confirmed, but the app doesn't hear so.
  await backend.control('faults', { match: 'validateOTP', loseReply: true });
  await page.getByLabel('Character 1 of 6').click();
  await page.keyboard.type(code, { delay: 30 });
  const told = page.getByText('Your mobile phone no. has been updated.');
  await expect(told).toBeVisible();
  // Goes to another screen and back, since a message that was kept would show again on return.
  await page.getByRole('button', { name: 'Create New Password' }).click();
  await expect(page.getByLabel('Old Password')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByRole('button', { name: 'Sign Out' })).toBeVisible();
  await expect(told).toBeHidden();

  const log = await page.evaluate(() => JSON.stringify((window as any).__monitoring));
  // Shows that the log did record the confirmation; on an empty log the next check would pass
  // without proving a thing.
  expect(log).toContain('validateOTP');
  expect(log).not.toMatch(new RegExp(`${code}|${wrong}`));
});
