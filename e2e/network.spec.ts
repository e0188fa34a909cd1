/*
 * Tries the app against a network or a phone that fails it: a portal's HTML in place of the
 * backend's answers, a clock a day ahead, storage that refuses some writes, a reply that gets
 * lost. Faults are made on two sides: page.route and addInitScript change what the browser meets,
 * while backend.control changes what the test backend does. The checks look at the screen and,
 * where it matters, at backend.requests, which tells what really arrived.
 */
import type { Page } from '@playwright/test';
import { expect, openFromMenu, openLink, press, test } from './app';

/** What a school's Wi-Fi answers in the place of everybody else until its guest has signed in. */
async function portal(page: Page, status: number) {
  // Goes by the path alone, whatever the host: /api/common, /notification/v1/count and
  // /bucket/me.png match. The app's own page doesn't, so it can still be reloaded behind the
  // portal.
  const isOurs = ({ pathname }: URL) => /^\/(api|[a-z-]+\/v1|bucket|display)\//.test(pathname);
  const answer = { status, contentType: 'text/html', body: '<!DOCTYPE html><title>Welcome, guest</title>' };
  await page.route(isOurs, route => route.fulfill(answer));
  // Playwright finds the route by the identity of the matcher, so this has to be the same function
  // that page.route was given.
  return () => page.unroute(isOurs);
}

// With 200 the HTML passes for a success, with 401 for a refused session; neither may be taken at
// its word.
for (const status of [200, 401]) {
  test(`a portal that answers ${status} signs nobody out, and nothing is lost by it`, async ({
    page,
    signIn,
    backend,
    atRest,
  }) => {
    await signIn();
    await expect(page.getByText('Welcome back,')).toBeVisible();
    await atRest();
    await backend.endTokens();
    const passPortal = await portal(page, status);
    await page.reload();
    await expect(page.getByText('Welcome back,')).toBeVisible();
    // The welcome and the error have to stand together: the parent is still signed in, and is told
    // why nothing new comes.
    await expect(page.getByText('Network error. Please check your internet connection.')).toBeVisible();
    await passPortal();
    // There is no reload and no second sign-in here, so the session that was kept has to do.
    await openFromMenu(page, 'Photos');
    await expect(page.getByText('Recent Photos')).toBeVisible();
  });
}

test('a picture that a portal has taken counts as not stored', async ({ page, signIn, backend }) => {
  await signIn();
  await openFromMenu(page, 'My Profile', 'My Profile');
  await page.getByRole('link', { name: 'Edit' }).click();
  // Without a status the route answers 200, so only the HTML body can tell that the picture wasn't
  // stored.
  await page.route('**/bucket/**', route =>
    route.fulfill({ contentType: 'text/html', body: '<html>Welcome, guest</html>' }),
  );
  // The wait begins before the press, as the event could otherwise pass before anybody listens.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, 'Change Photo')]);
  await chooser.setFiles({ name: 'me.png', mimeType: 'image/png', buffer: Buffer.from('picture') });
  await expect(page.getByText('Network error. Please check your internet connection.')).toBeVisible();
  // Looked at only after the error is shown, when the upload is known to have ended; a key saved
  // now would point to no picture.
  expect(await backend.requests('saveChildGuardianImageKey')).toEqual([]);
});

test("a phone that is a day off follows the school's day", async ({ page, signIn, backend }) => {
  await backend.control('data', { tellsTime: true }, 'PATCH');
  const today = new Date();
  // 24 hours in milliseconds. Only the page's clock moves; the test's own Date stays right.
  await page.clock.setSystemTime(today.getTime() + 86_400_000);
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  // The en-CA format gives year-month-day, as the link needs it. The zone matters: 20:00 UTC on 1
  // March is already 2 March in Singapore.
  const day = new Intl.DateTimeFormat('en-CA', { timeZone: 'Asia/Singapore' }).format(today);
  await openLink(page, `OVCheckInOutNavigator/OVCheckInOutRoutes/Home/1/12/${day}`);
  await expect(page.getByText('Add Missing Record')).toBeVisible();
});

test('on a phone that has no room left a parent signs in, and sees the child that she chooses', async ({
  page,
  signIn,
}) => {
  // An init script runs before the page's own scripts, so even the first write of the app meets
  // the full storage.
  await page.addInitScript(() => {
    const write = Storage.prototype.setItem;
    Storage.prototype.setItem = function (key, text) {
      // Only keys that begin with "device:" fail, with the error name that browsers use for a full
      // storage; the others are written as usual.
      if (key.startsWith('device:')) throw new DOMException('Full', 'QuotaExceededError');
      write.call(this, key, text);
    };
  });
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await press(page, 'Switch child, now Ann Tan');
  await page.getByRole('button', { name: /^Ben Tan/ }).click();
  await expect(page.getByRole('button', { name: 'Switch child, now Ben Tan' })).toBeVisible();
  await openFromMenu(page, 'Photos');
  await expect(page.getByText('Recent Photos')).toBeVisible();
});

test("a document that a portal has taken is had once the parent is through, and so are the school's settings", async ({
  page,
  signIn,
  backend,
}) => {
  await backend.control('data', { schoolConfig: { pim_enable: '1' } }, 'PATCH');
  // Other calls go to the same path, so the one for the settings is known by its body.
  await page.route('**/api/common', async route =>
    route.request().postData()?.includes('findAllSchoolConfig') ? route.abort() : route.continue(),
  );
  await signIn();
  await openFromMenu(page, 'Resources');
  await expect(page.getByRole('button', { name: 'Parent handbook', exact: true })).toBeVisible();
  // Lifts the abort as well, so that from here on the settings are held back by the portal alone.
  await page.unrouteAll();
  const passPortal = await portal(page, 200);
  await press(page, 'Parent handbook');
  const again = page.getByRole('button', { name: 'This document can’t be shown.' });
  await expect(again).toBeVisible();
  await passPortal();
  await again.click();
  await expect(page.getByRole('img', { name: 'Page 1 of 3' })).toBeVisible();
  await press(page, 'Close');
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Get in Touch' })).toBeVisible();
});

test('a change that was made while the phone was out of reach is found at the next press', async ({
  page,
  context,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'Calendar');
  await press(page, 'Add');
  await press(page, 'Add Leave');
  for (const field of ['From', 'To']) {
    await page.getByRole('button', { name: new RegExp(`^${field}`) }).click();
    await page.locator('input[type=date]').fill('2027-03-01');
    await press(page, 'Select');
  }
  await page.getByRole('button', { name: /^Reasons/ }).click();
  await page.getByRole('checkbox', { name: 'Other reasons' }).click();
  await page.mouse.click(10, 10);
  // The request arrives and is carried out, but the phone never hears of it.
  await backend.control('faults', { match: 'applyChildLeave', delayMs: 3000, loseReply: true });
  await press(page, 'Submit');
  const sent = () => backend.requests('applyChildLeave');
  // Going offline any earlier could keep the request from leaving the phone at all.
  await expect.poll(async () => (await sent()).length).toBe(1);
  await context.setOffline(true);
  await expect(page.getByText(/^Network error/)).toBeVisible({ timeout: 20_000 });
  // The backend did accept the leave, although the phone has just shown an error.
  await expect.poll(async () => (await sent())[0].status).toBe(200);
  await context.setOffline(false);
  await press(page, 'Submit');
  await expect(page.getByText('Your request has been submitted successfully.')).toBeVisible();
  // Still one after two presses of Submit: the second found the leave that was already there and
  // didn't send it again.
  expect(await sent()).toHaveLength(1);
});
