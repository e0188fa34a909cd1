/*
 * Runs the app in a browser against a backend that can be told to fail, and checks sign-in,
 * retries, the renewal of sessions and what is left in storage and log. A fault is set with
 * `backend.control` before the step that shall meet it; `backend.requests` then tells what was
 * really sent, so a test can count tries the screen never shows.
 */
import type { Page } from '@playwright/test';
import { expect, openFromMenu, press, test } from './app';

const home = (page: Page) => page.getByText('Welcome back,');

/** Asked at once: a banner hides itself after some seconds, and waiting for that would prove nothing. */
const isBannerShown = (page: Page) => page.getByRole('alert').isVisible();

/**
 * Doesn't wait for an answer, so the caller checks the outcome, be it a failure or a success.
 */
async function changePassword(page: Page, old: string, next: string) {
  await page.getByRole('textbox', { name: 'Old Password' }).fill(old);
  await page.getByRole('textbox', { name: 'New Password' }).fill(next);
  await page.getByRole('textbox', { name: 'Re-Enter Password' }).fill(next);
  await press(page, 'Save');
}

/**
 * Only the first box is clicked. The other digits rely on the form moving the focus on, and the
 * short delay leaves it time to do so.
 */
async function typeCode(page: Page, code: string) {
  await page.getByLabel('Character 1 of 6').click();
  await page.keyboard.type(code, { delay: 30 });
}

test('no password, token or one-time code reaches the device storage or the log, whatever fails', async ({
  page,
  signIn,
  backend,
}) => {
  const next = 'Sandpit-2025!';
  // The failed login comes first so that a mistyped password gets its chance to leak, too. It
  // differs from the right one by a letter, so finding one never means the other.
  await signIn('parent@example.com', 'sandpot');
  await expect(page.getByText(/incorrect password/i)).toBeVisible();
  await page.getByLabel('Password', { exact: true }).fill('sandpit');
  await backend.control('faults', { match: 'find-all-children-by-parent', status: 500 });
  await press(page, 'Proceed');
  await expect(home(page)).toBeVisible();

  await openFromMenu(page, 'My Profile', 'Change Mobile Phone No.');
  await page.getByLabel('Contact No.').fill('91234567');
  await press(page, 'Save');
  await expect(page.getByText(/ending with 4567\./)).toBeVisible();
  const { code } = (await backend.control('data')).oneTimeCodes[101];
  // Must differ from the right code: 918273 turns into 918274, and any other code is answered with
  // 918273.
  const wrongCode = code === '918273' ? '918274' : '918273';
  await typeCode(page, wrongCode);
  await expect(page.getByText(/invalid otp/i)).toBeVisible();
  await typeCode(page, code);
  await expect(page.getByText('Your mobile phone no. has been updated.')).toBeVisible();

  await press(page, 'Create New Password');
  await backend.control('faults', { match: 'changePassword', status: 500 });
  await changePassword(page, 'sandpit', next);
  await expect(page.getByRole('alert')).toContainText(/status code 500/i);
  await press(page, 'Save');
  await expect(page.getByText('Password has been updated successfully.')).toBeVisible();

  const { tokens } = await backend.control('data');
  // The tokens are the keys of that record, not its values.
  const secrets = ['sandpot', 'sandpit', next, code, wrongCode, ...Object.keys(tokens)];
  // Both are turned into one string, so a secret is found however deep it is nested.
  const [stored, log] = await page.evaluate(() => [
    JSON.stringify(Object.entries(sessionStorage).filter(([key]) => key.startsWith('device:'))),
    JSON.stringify(window.__monitoring),
  ]);
  // An empty storage or log would pass the checks below without proving a thing, so both must
  // first show that they were written to.
  expect(stored).toContain('parent@example.com');
  for (const logged of ['find-all-children-by-parent', 'changePassword', 'validateOTP', '[REDACTED]'])
    expect(log).toContain(logged);
  for (const secret of secrets) {
    expect(stored).not.toContain(secret);
    expect(log).not.toContain(secret);
  }
});

test('a backend that is down is asked three times, then the parent reads why', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await signIn();
  await expect(home(page)).toBeVisible();
  // Requests of the first load that came in after the count would be taken for tries of the
  // reload.
  await atRest();
  const before = (await backend.requests('me')).length;
  // Nine is more than the three tries expected, so a fourth try would fail as well and show up in
  // the list.
  await backend.control('faults', { match: 'me', status: 503, times: 9 });
  await page.reload();
  await expect(page.getByText(/Site Under/)).toBeVisible();
  expect(await isBannerShown(page)).toBe(false);
  const tries = (await backend.requests('me')).slice(before);
  expect(tries.map(({ status }) => status)).toEqual([503, 503, 503]);
});

test('a session that has ended is renewed without a word', async ({ page, signIn, backend }) => {
  await signIn();
  await expect(home(page)).toBeVisible();
  // A request still under way would renew the token as well, and the reload lose it.
  await expect(page.getByRole('button', { name: /^Check-In/ })).toBeEnabled();
  await backend.endTokens();
  await page.reload();
  await expect(home(page)).toBeVisible();
  expect(await isBannerShown(page)).toBe(false);
  // One login is the parent's own, the other the silent renewal.
  expect(await backend.requests('login')).toHaveLength(2);

  // A change is refused in other words than a question.
  const body = { data: null, errors: [{ message: 'unauthorized' }] };
  // The status is 200, so only the message in the body tells that the session is over. The change
  // must then go through after a third login.
  await backend.control('faults', { match: 'changePrimaryPhone', status: 200, body });
  await openFromMenu(page, 'My Profile', 'Change Mobile Phone No.');
  await page.getByLabel('Contact No.').fill('91234567');
  await press(page, 'Save');
  await expect(page.getByText(/ending with 4567\./)).toBeVisible();
  expect(await isBannerShown(page)).toBe(false);
  expect(await backend.requests('login')).toHaveLength(3);
});
