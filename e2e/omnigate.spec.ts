/*
 * Browser tests of signing in and connecting through Omnigate, with the app in one page and the
 * sign-on in a second window that the app opens. Shared helpers open and fill in that window,
 * while the backend fixture sets faults beforehand or shows the stored data afterwards. The cases
 * turn on whether the Omnigate account is linked already, agrees with the school account in its
 * details or differs from it.
 */
import type { Page } from '@playwright/test';
import { endSessionOfParent, expect, openFromMenu, signOn, test, windowOf } from './app';

const home = (page: Page) => page.getByText('Welcome back,');

test('a linked Omnigate account opens the app; closing its page says nothing', async ({ page }) => {
  await page.goto('/');
  const opened = await windowOf(page, 'Log In with Omnigate');
  await expect(page.getByRole('button', { name: 'Log In with Email' })).toBeDisabled();
  // Closing the window counts as giving up, not as a failure: the email button must come free
  // again, with no dialog and an empty alert.
  await opened.close();
  await expect(page.getByRole('button', { name: 'Log In with Email' })).toBeEnabled();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('alert')).toHaveText('');

  await signOn(page, 'Log In with Omnigate', 'parent@example.com');
  await expect(home(page)).toBeVisible();
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));
  // A JSON Web Token in its usual form starts with these letters, so this finds one kept as plain
  // text in either storage.
  expect(stored).not.toContain('eyJ');

  await openFromMenu(page, 'My Profile', 'My Omnigate');
  const settings = await windowOf(page, 'Omnigate Settings');
  await expect(settings.getByText('parent@example.com')).toBeVisible();
});

test('a refused Omnigate sign-in is told', async ({ page, backend }) => {
  const body = { data: null, errors: [{ message: 'Omnigate is busy' }] };
  // GraphQL reports a failure inside the body of a successful reply. With status 200 the app can't
  // go by the status and has to read the errors.
  await backend.control('faults', { match: 'loginByOmniGate', status: 200, body });
  await page.goto('/');
  await signOn(page, 'Log In with Omnigate', 'parent@example.com');
  await expect(page.getByText('Omnigate is busy')).toBeVisible();
});

test('an unlinked Omnigate account is tied to the school account on the way in', async ({
  page,
  signIn,
  backend,
}) => {
  await endSessionOfParent({ page, signIn, backend });
  await signOn(page, 'Log In with Omnigate', 'other@example.com');
  await expect(page.getByText('Log in to Kelora')).toBeVisible();
  await page.getByLabel('Login ID').fill('unlinked@example.com');
  await page.getByLabel('Password', { exact: true }).fill('sandpit');
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(page.getByText('Contact Details Do Not Match')).toBeVisible();
  await expect(page.getByText('+65 98765432')).toBeVisible();
  // The first Proceed sent the school login; this one agrees to connect although the contact
  // details differ.
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(page.getByText('Account Connected')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('Jun Tan', { exact: true })).toBeVisible();
  // The screens could claim a link that was never stored, so the person's record is read back as
  // well.
  expect((await backend.control('data')).people[102].omnigateUID).toBe('omni-3');
});

test('a backend that goes down while accounts are compared leaves its notice on the screen', async ({
  page,
  backend,
}) => {
  await page.goto('/');
  await signOn(page, 'Log In with Omnigate', 'other@example.com');
  // Set after the sign-on, so that it strikes the comparison that follows the school login. Three
  // refusals use up the three tries that a question gets; with fewer, a later try could succeed
  // and no notice would come.
  await backend.control('faults', { match: 'omnigateOv2UserInfo', times: 3, status: 503 });
  await page.getByLabel('Login ID').fill('unlinked@example.com');
  await page.getByLabel('Password', { exact: true }).fill('sandpit');
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(page.getByText('Thank you for your patience!')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Proceed' })).toBeHidden();
});

test('only the sign-on page itself can answer for it', async ({ page, baseURL }) => {
  const attacker = await page.context().newPage();
  // Another site to the browser, which has opened the app and may write to its window.
  await attacker.goto(`${baseURL!.replace('127.0.0.1', 'localhost')}/sign-on/settings`);
  // The other page has to open the app itself, or it would hold no handle to post to. The wait for
  // the new page starts before the opening, so its event can't be missed, and void keeps evaluate
  // from trying to send a window back.
  const [app] = await Promise.all([
    page.context().waitForEvent('page'),
    attacker.evaluate(url => void Object.assign(window, { app: window.open(url) }), baseURL!),
  ]);
  const opened = await windowOf(app, 'Log In with Omnigate');
  await opened.getByLabel('Email').fill('parent@example.com');
  // Posted halfway through the sign-on, while the app still waits for its answer. Were it taken,
  // the made-up code or error would end the attempt; reaching home after the real Continue shows
  // that it was passed over.
  await attacker.evaluate(() => {
    const answer = { type: 'authorization_response', response: { code: 'forged', error: 'forged' } };
    (window as any).app.postMessage(answer, '*');
  });
  await opened.getByLabel('Password').fill('sandpit');
  await opened.getByRole('button', { name: 'Continue' }).click();
  await expect(home(app)).toBeVisible();
});

test('a signed-in parent whose details agree connects without a form', async ({ page, signIn }) => {
  await signIn('unlinked@example.com');
  await signOn(page, 'Connect Now', 'unlinked@example.com');
  await expect(page.getByText('Account Connected')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(home(page)).toBeVisible();
  await openFromMenu(page, 'My Profile');
  await expect(page.getByRole('button', { name: 'My Omnigate' })).toBeVisible();
});

test('the settings know of a connected account, however the parent comes back to them', async ({
  page,
  signIn,
}) => {
  await signIn('unlinked@example.com');
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await openFromMenu(page, 'My Profile');
  await signOn(page, 'Connect with Omnigate', 'unlinked@example.com');
  await expect(page.getByText('Account Connected')).toBeVisible();
  // Leaves by the browser's history instead of Continue, so the settings have to know of the link
  // without that button's help.
  await page.goBack();
  await expect(page.getByRole('button', { name: 'My Omnigate' })).toBeVisible();
});

test('an Omnigate account that is in use is refused, and nothing is called connected', async ({
  page,
  signIn,
}) => {
  await signIn('unlinked@example.com');
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await openFromMenu(page, 'My Profile');
  // The first test signs in by this Omnigate account, so it already belongs to another parent.
  await signOn(page, 'Connect with Omnigate', 'parent@example.com');
  await page.getByRole('button', { name: 'Proceed' }).click();
  await expect(page.getByText('Unable to Connect With Omnigate Account')).toBeVisible();
  await page.getByRole('button', { name: 'Okay' }).click();
  await expect(page.getByRole('button', { name: 'Connect with Omnigate' })).toBeVisible();
});
