/*
 * Follows parents through the menu behind the "More options" tab and checks which tiles an account
 * gets, what it is refused and what remains after signing out. Tests prepare the backend with
 * control() before the app reads it, since the menu depends on the school's settings, the flags
 * and the state of the children. Tile lists are compared whole and in order, so one tile too many
 * fails just as one missing does. Checks for absence follow something that has already settled,
 * because they would pass at once on a page still loading.
 */
import type { Page } from '@playwright/test';
import { expect, openFromMenu, test } from './app';

const more = (page: Page) => page.getByRole('tab', { name: 'More options' });
const header = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const tiles = (page: Page) => page.getByTestId('MoreOptions.menu').getByRole('button');

const full = [
  ...['Calendar', 'Events', 'Photos', 'Class Attendance', 'Care Journal', 'Child Health', 'Resources'],
  ...['Portfolio', 'Statement of Account', 'GIRO Payment', 'Transfer & Withdrawal', 'My Profile'],
  ...['Parents & Guardians', 'Get in Touch'],
];
/**
 * What remains for a parent whose child has not started yet or is away for a while.
 */
const limited = ['My Profile', 'Parents & Guardians', 'Get in Touch'];

test('every switch adds its tile, and "Get in Touch" takes the place of "Help & Support"', async ({
  page,
  signIn,
  backend,
}) => {
  const off = { schoolConfig: { pim_enable: '0' }, flags: { care_journal_parent_enabled_FE: 'off' } };
  await backend.control('data', off, 'PATCH');
  await signIn();
  await more(page).click();
  await expect(tiles(page)).toHaveText([
    ...['Calendar', 'Events', 'Photos', 'Class Attendance', 'Child Health', 'Resources', 'Portfolio'],
    ...['Statement of Account', 'GIRO Payment', 'Transfer & Withdrawal', 'Help & Support', 'My Profile'],
    'Parents & Guardians',
  ]);

  // "1.0" and "01" must count as switched on just as "1" does, since About Us and Enrichment are
  // expected below. A comparison with the text "1" would lose both tiles.
  const schoolConfig = { pim_enable: '1', about_us_enabled: '1.0', enable_by_pass_login_ep: '01' };
  await backend.control('data', { schoolConfig, flags: { care_journal_parent_enabled_FE: 'on' } }, 'PATCH');
  // The phone keeps the school's settings for hours.
  await page.evaluate(() => sessionStorage.removeItem('device:schoolConfig'));
  await page.reload();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await more(page).click();
  await expect(tiles(page)).toHaveText([
    ...['Calendar', 'Events', 'Photos', 'Class Attendance', 'Care Journal', 'Child Health', 'Enrichment'],
    ...['Resources', 'Portfolio', 'Statement of Account', 'GIRO Payment', 'Transfer & Withdrawal'],
    ...['My Profile', 'Parents & Guardians', 'About Us', 'Get in Touch'],
  ]);
});

test('a parent with partial access has the full menu', async ({ page, signIn }) => {
  await signIn('partial@example.com');
  await page.getByRole('button', { name: 'Dismiss' }).click();
  await more(page).click();
  await expect(tiles(page)).toHaveText(full);
});

test('a parent with partial access is led nowhere that refuses them', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  const schoolConfig = { enable_guardian_nric_missing_alert: 'true' };
  await backend.control('data', { schoolConfig, people: { 103: { nricStatus: 'pending' } } }, 'PATCH');
  await signIn('partial@example.com');
  await page.getByRole('button', { name: 'Dismiss' }).click();
  // The request for a photo could still appear late, so the page must come to rest before its
  // absence means anything.
  await atRest();
  await expect(page.getByText(/upload a photo of your NRIC/)).toBeHidden();
  await openFromMenu(page, 'My Profile');
  await expect(page.getByRole('button', { name: 'Create New Password' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'My Profile' })).toBeHidden();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Parents & Guardians' }).click();
  await expect(page.getByRole('button', { name: /Mei Tan/ })).toBeDisabled();
});

test('a parent whose child starts later reads when, on each visit, and finds the way back', async ({
  page,
  signIn,
  backend,
}) => {
  // A start far in the future keeps this child upcoming; the same day returns in the notice as 05
  // Jan 2099.
  await backend.control('data', { children: { 4: { enrolmentDate: '2099-01-05' } } }, 'PATCH');
  await signIn('upcoming@example.com');
  const notice = page.getByText(
    'Welcome to Kelora! Dee Lim will begin school on 05 Jan 2099. You will get full access to the app on the Enrollment Date.',
  );
  await expect(notice).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(notice).toBeHidden();
  await expect(tiles(page)).toHaveText(limited);
  await expect(more(page)).toBeHidden();

  await page.getByRole('button', { name: 'My Profile' }).click();
  await expect(more(page)).toBeHidden();
  // Coming back to the menu counts as a new visit, so the notice that OK closed a moment ago
  // stands there again.
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(notice).toBeVisible();
});

test('a parent whose child is away for a while has the short menu without a notice', async ({
  page,
  signIn,
}) => {
  await signIn('paused@example.com');
  await expect(tiles(page)).toHaveText(limited);
  await expect(page.getByText(/will begin school/)).toBeHidden();
});

test('who may only bring and fetch a child is refused the menu', async ({ page, signIn }) => {
  await signIn('grandpa@example.com');
  // Either text shows that the start is over; without this wait the link could reach an app not
  // yet ready for it.
  await expect(page.getByText(/Welcome back,|Page Not found/)).toBeVisible();
  const menu = 'zozivudavav://OVTabNavigator/OVMoreOptionsNavigator/OVMoreOptionRoutes/MoreOptions';
  await page.evaluate(address => (window.location.hash = `link=${address}`), menu);
  await expect(page.getByText('Page Not found')).toBeVisible();
});

test('signing out works while the backend hangs, and lasts over a restart', async ({ page, signIn }) => {
  await signIn();
  await more(page).click();
  await page.getByRole('button', { name: 'My Profile' }).click();
  await expect(page.getByText('Version 1.0.0 - Dev')).toBeVisible();
  const { origin } = new URL(page.url());
  // The handler neither answers nor aborts, so a matching request hangs. That takes in other
  // origins and, on the app's own, paths such as /api/x or /some-name/v1/x. The app's own files
  // must stay outside the pattern, or the reload below would hang too.
  await page.route(
    url => url.origin !== origin || /^\/(api|[\w-]+\/v1)\//.test(url.pathname),
    () => {},
  );
  // The second press must not disturb a sign-out that is already under way.
  await page.getByRole('button', { name: 'Sign Out' }).dblclick();
  await expect(page.getByText('Parent Sign-In')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Parent Sign-In')).toBeVisible();
  // Keys under "device:" may outlast a sign-out; any other key left in session storage fails the
  // test. The function runs in the browser, so it can use nothing from the test around it.
  const secrets = () => Object.keys(sessionStorage).filter(key => !key.startsWith('device:'));
  expect(await page.evaluate(secrets)).toEqual([]);
});

test('the enrichment site knows the parent, saves a file, and forgets everything at sign-out', async ({
  page,
  signIn,
  backend,
}) => {
  await backend.control('data', { schoolConfig: { enable_by_pass_login_ep: '1' } }, 'PATCH');
  await signIn();
  await more(page).click();
  await page.getByRole('button', { name: 'Enrichment' }).click();
  await expect(page.getByText('Loading your profile...')).toBeVisible();
  const site = page.frameLocator('iframe');
  await expect(site.getByText('Welcome, Mei')).toBeVisible();
  await expect(page.getByText('Loading your profile...')).toBeHidden();
  await page.getByRole('tab', { name: 'My Classes' }).click();
  await expect(page.locator('iframe')).toHaveAttribute(
    'src',
    /\/myclasses\?isFromParentApp=true&childID=41$/,
  );

  // The wait starts before the press, because a download that begins earlier than its listener
  // would be missed.
  const saved = page.waitForEvent('download');
  await site.getByRole('button', { name: 'Download the programme' }).click();
  expect((await saved).suggestedFilename()).toBe('Programme.pdf');
  await expect(page.getByText('Selected document have been downloaded')).toBeVisible();

  await page.goBack();
  await page.getByRole('button', { name: 'My Profile' }).click();
  await page.getByRole('button', { name: 'Sign Out' }).click();
  await expect(page.getByText('Parent Sign-In')).toBeVisible();
  expect(await page.evaluate(() => document.cookie)).toBe('');
});

test('a silent page holds nobody: its header and the way back work', async ({ page, signIn }) => {
  // The chat page is never answered, so the loader stays and Back has to work without the page's
  // help.
  await page.route('**/chat', () => {});
  await signIn();
  await more(page).click();
  await page.getByRole('button', { name: 'Get in Touch' }).click();
  await page.getByRole('button', { name: 'Technical Assistance' }).click();
  const loader = page.getByLabel('Loading');
  await expect(loader).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(header(page, 'Get in Touch')).toBeVisible();
  await expect(loader).toBeHidden();
});

test('an app that is too old is stopped for good', async ({ page, backend }) => {
  // The running app, shown as 1.0.0 on the profile page, is below minSupportVersion 2.0.0. After
  // Escape, a press outside and CONFIRM the message must still stand.
  const mobileVersion = { version: '3.0.0', minSupportVersion: '2.0.0', message: 'Please update the app.' };
  await backend.control('data', { mobileVersion }, 'PATCH');
  await page.goto('/');
  await expect(page.getByText('Please update the app.')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.mouse.click(10, 10);
  await page.getByRole('button', { name: 'CONFIRM' }).click();
  await expect(page.getByText('Please update the app.')).toBeVisible();
});
