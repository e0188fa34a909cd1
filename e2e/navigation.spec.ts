/*
 * Checks how the app moves between screens: by tab, by Back, by switching child and by link. A
 * link reaches the app either as link= in the hash of a running page or as ?link= in the address
 * it starts with, and several tests try both. The child in the header is shared by the screens, so
 * links and Back are also checked for their effect on it. Tests that expect a screen to stay put
 * call atRest() first, since the old screen would satisfy the check at once.
 */
import { expect, openLink, test } from './app';

const link = (path: string) => `zozivudavav://OVTabNavigator/${path}`;
const album = link('OVMoreOptionsNavigator/OVMoreOptionRoutes/AlbumDetails/1/2');
const calendar = link('OVMoreOptionsNavigator/OVMoreOptionRoutes/Calendar');

test('each tab opens, and back leads to the first one', async ({ page, signIn }) => {
  await signIn();
  // What is unread stands behind the name.
  const tab = (name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) });
  await expect(tab('Check in and out')).toHaveAttribute('aria-selected', 'true');
  for (const name of ['Home', 'Notifications, 6 unread', 'Messages', 'More options']) {
    await tab(name).click();
    await expect(tab(name)).toHaveAttribute('aria-selected', 'true');
  }
  // One step back after four tabs returns to the first, so tab changes must not pile up in the
  // history.
  await page.goBack();
  await expect(tab('Check in and out')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('Welcome back,')).toBeVisible();
});

test('a new page takes the focus and names the window', async ({ page, signIn }) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await page.getByRole('tab', { name: 'More options' }).click();
  await expect(page.getByRole('heading', { name: 'Explore', exact: true })).toBeFocused();
  await page.getByRole('button', { name: 'Events' }).press('Enter');
  await expect(page).toHaveTitle(/Events – /);
  await expect(page.getByRole('heading', { name: 'Events', exact: true })).toBeFocused();
});

test('the parent chooses another child in the header', async ({ page, signIn, backend }) => {
  await signIn();
  const children = page.getByRole('button', { name: 'Switch child, now Ann Tan' });
  await children.click();
  // Back with the list open closes the list instead of leaving the screen; the child stays as it
  // was.
  await page.goBack();
  await expect(page.getByRole('button', { name: /^Ben Tan/ })).toBeHidden();
  await children.click();
  await page.getByRole('button', { name: /^Ben Tan/ }).click();
  await expect(page.getByRole('button', { name: 'Switch child, now Ben Tan' })).toBeVisible();
  // The backend keeps the requests it received; the first of these must have asked for both
  // children in a single call.
  const [{ variables }] = await backend.requests('childStates');
  expect(variables.childIds).toEqual([1, 2]);
  await page.reload();
  await expect(page.getByRole('button', { name: 'Switch child, now Ben Tan' })).toBeVisible();
});

test('a link opens its screen, in the running app and at its start', async ({ page, signIn, atRest }) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  const more = page.getByRole('tab', { name: 'More options' });
  await page.evaluate(address => (window.location.hash = `link=${address}`), calendar);
  await expect(more).toHaveAttribute('aria-selected', 'true');
  // The address is read once, without retry, so this stands after the tab check: by then the link
  // has been taken and removed from the hash.
  expect(new URL(page.url()).hash).toBe('');

  // Timers come under the test's control before the page loads; fastForward('00:05') can then jump
  // five seconds.
  await page.clock.install();
  await page.goto(`/?link=${album}`);
  await expect(more).toHaveAttribute('aria-selected', 'true');
  // The start screen's own way would have led elsewhere by now.
  await page.clock.fastForward('00:05');
  await atRest();
  await expect(more).toHaveAttribute('aria-selected', 'true');
});

test('a web link to the enrichment pages opens them, in the running app and at its start', async ({
  page,
  signIn,
  backend,
}) => {
  const address = 'https://enrichment.localhost/enrichment/programmes';
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await page.evaluate(link => (window.location.hash = `link=${link}`), address);
  const pages = page.getByRole('tab', { name: 'My Classes' });
  await expect(pages).toBeVisible();

  // The app has asked before, so the count is kept and must grow; seeing some request would prove
  // nothing.
  const { length: before } = await backend.requests('me');
  await page.goto(`/?link=${address}`);
  await expect(pages).toBeVisible();
  // Who the parent is by now, and may see, is asked here as at any other start.
  await expect.poll(async () => (await backend.requests('me')).length).toBeGreaterThan(before);
});

test('a link shows its child everywhere, once, and nobody else', async ({ page, signIn, atRest }) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  const attendance = 'OVMoreOptionsNavigator/OVMoreOptionRoutes/ClassAttendance';
  const shows = (child: string, month: string) =>
    Promise.all([
      expect(page.getByRole('button', { name: `Switch child, now ${child}` })).toBeVisible(),
      expect(page.getByText(month)).toBeVisible(),
    ]);
  // Just the year and month are used; the third part, such as 05T09:30, becomes NaN and is
  // dropped.
  const [year, month] = new Date().toISOString().split('-').map(Number);
  // Date.UTC carries months below zero into the year before: in January 2024, ago(1) passes month
  // -1 and gives 5 December 2023. The 5th exists in every month, so no date spills over into the
  // next.
  const ago = (months: number) => new Date(Date.UTC(year, month - 1 - months, 5));
  const day = (months: number) => ago(months).toISOString().slice(0, 10);
  const title = (months: number) =>
    `${ago(months).toLocaleString('en', { month: 'long', timeZone: 'UTC' })} ${ago(months).getUTCFullYear()}`;

  await openLink(page, `${attendance}/2/${day(1)}`);
  await shows('Ben Tan', title(1));
  await openLink(page, `${attendance}/1/${day(2)}`);
  await shows('Ann Tan', title(2));
  await atRest();
  // Child 4 is not one of this parent's. The link still moves to its month, but the child shown
  // before stays.
  await openLink(page, `${attendance}/4/${day(1)}`);
  await shows('Ann Tan', title(1));
  await expect(page.getByText('PRESENT', { exact: true }).first()).toBeVisible();

  // The link's child holds for that one opening, so a choice made by hand must win afterwards and
  // keep the month.
  await page.getByRole('button', { name: /^Switch child/ }).click();
  await page.getByRole('button', { name: /^Ben Tan/ }).click();
  await shows('Ben Tan', title(1));
  await page.goto(`/?link=zozivudavav://OVTabNavigator/${attendance}/1/${day(1)}`);
  await shows('Ann Tan', title(1));
});

test('a link throws away nothing that is typed, for whichever child it is', async ({ page, signIn }) => {
  const menu = 'OVMoreOptionsNavigator/OVMoreOptionRoutes';
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await openLink(page, `${menu}/EditPhoneNumber`);
  const number = page.getByLabel('Contact No.');
  await number.fill('9123');
  // The same address again must not replace the form, and a different page must merely cover it,
  // so that Back finds the typed digits.
  await openLink(page, `${menu}/EditPhoneNumber`);
  await openLink(page, `${menu}/UserSettings`);
  await expect(number).toBeHidden();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(number).toHaveValue('9123');

  await openLink(page, `${menu}/OtherBank`);
  const applicant = page.getByLabel('Name of Applicant*');
  await applicant.fill('Mei Tan');
  // The first link brings its own child along, the second names none. Back must restore the form
  // and, with it, the child it was filled in for.
  for (const [path, child] of [
    ['Health/2', 'Ben Tan'],
    ['Enrichment', 'Ann Tan'],
  ]) {
    await openLink(page, `${menu}/${path}`);
    await expect(applicant).toBeHidden();
    await expect(page.getByRole('button', { name: `Switch child, now ${child}` })).toBeVisible();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(page.getByRole('button', { name: 'Switch child, now Ann Tan' })).toBeVisible();
    await expect(applicant).toHaveValue('Mei Tan');
  }
});

test('a link to the forgotten password opens it at the start', async ({ page, atRest }) => {
  await page.clock.install();
  await page.goto('/?link=zozivudavav://OVAuth/OVAuthRoutes/ForgotPassword');
  await expect(page.getByLabel('Email Address')).toBeVisible();
  // The start screen's own way would have led elsewhere by now.
  await page.clock.fastForward('00:05');
  await atRest();
  await expect(page.getByLabel('Email Address')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Log In with Email' })).toBeVisible();
});

test('a link opens nothing for somebody who has not signed in', async ({ page, atRest }) => {
  await page.goto(`/?link=${album}`);
  await expect(page.getByRole('button', { name: 'Log In with Email' })).toBeVisible();
  // The link was tried at the start and now comes again in the running app; neither may get past
  // the sign-in page.
  await page.evaluate(address => (window.location.hash = `link=${address}`), album);
  await atRest();
  await expect(page.getByRole('button', { name: 'Log In with Email' })).toBeVisible();
});

test('a child who is away has the menu without tabs; one who attends brings them back', async ({
  page,
  signIn,
  backend,
}) => {
  await backend.control('data', { children: { 3: { enrolmentStatus: 'temporary_withdrawn' } } }, 'PATCH');
  await signIn();
  await page.getByRole('button', { name: /^Switch child/ }).click();
  await page.getByRole('button', { name: /^Cai Tan/ }).click();
  await expect(page.getByText('Welcome back,')).toBeHidden();
  await expect(page.getByRole('tab')).toHaveCount(0);

  // The absent child is still the chosen one after a reload, so the app also has to start without
  // tabs.
  await page.reload();
  await page.getByRole('button', { name: 'Switch child, now Cai Tan' }).click();
  await expect(page.getByRole('tab')).toHaveCount(0);
  await page.getByRole('button', { name: /^Ann Tan/ }).click();
  await expect(page.getByRole('tab')).toHaveCount(5);
});

test('no link and no back key leads to a tab without a tab bar', async ({ page, signIn, atRest }) => {
  await signIn('paused@example.com');
  const menu = page.getByRole('heading', { name: 'Explore', exact: true });
  await expect(menu).toBeVisible();
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/AccountSettings');
  await expect(page.getByRole('button', { name: 'Sign Out' })).toBeVisible();
  // Both addresses lie in tabs that this account does not have, so the menu must come in their
  // place.
  for (const path of [
    'OVHomeNavigator/OVHomeRoutes/HomeFeed',
    'OVCheckInOutNavigator/OVCheckInOutRoutes/Home',
  ]) {
    await openLink(page, path);
    await expect(menu).toBeVisible();
  }
  await page.getByRole('button', { name: 'My Profile' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(menu).toBeVisible();
  await page.goBack();
  await atRest();
  await expect(menu).toBeVisible();
});

test('who may only bring and fetch a child always finds a way on', async ({ page, signIn, atRest }) => {
  await signIn('grandpa@example.com');
  const signOut = page.getByRole('button', { name: 'Sign Out' });
  await expect(signOut).toBeVisible();
  for (const path of [
    'OVHomeNavigator/OVHomeRoutes/HomeFeed',
    'OVMessageNavigator/OVMessageRoutes/Message',
    'OVMoreOptionsNavigator/OVMoreOptionRoutes/CareJournal',
    'OVMoreOptionsNavigator/OVMoreOptionRoutes/Portfolio',
  ]) {
    // After each link the way to sign out must still be there, so that no refused page becomes a
    // dead end.
    await openLink(page, path);
    await atRest();
    await expect(signOut).toBeVisible();
  }
});

test('of two children who start later, the chosen one stays chosen', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  // control() without a change returns the present data. Child 8 is a copy of child 4 under
  // another first name, and person 105 gets the same relation to it, so that two children start
  // later.
  const data = await backend.control('data');
  const children = { 8: { ...data.children[4], ID: 8, firstname: 'Eve' } };
  const people = { 105: { children: { 8: data.people[105].children[4] } } };
  await backend.control('data', { children, people }, 'PATCH');
  await signIn('upcoming@example.com');
  await page.getByRole('button', { name: 'OK' }).click();
  // Which of the two comes first is not taken for granted: the header's label tells, and the test
  // picks the other one.
  const header = page.getByRole('button', { name: /^Switch child/ });
  const now = (await header.getAttribute('aria-label'))!;
  const other = now.includes('Dee') ? 'Eve Lim' : 'Dee Lim';
  await header.click();
  await page.getByRole('button', { name: new RegExp(`^${other}`) }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.reload();
  await expect(page.getByText(new RegExp(`${other} will begin school`))).toBeVisible();
  await atRest();
  // The notice is open over the header, which can take the button out of the accessibility tree;
  // includeHidden finds it still.
  await expect(
    page.getByRole('button', { name: `Switch child, now ${other}`, includeHidden: true }),
  ).toBeVisible();
});

test('a refused page leads home, and out where no home is allowed', async ({ page, signIn, backend }) => {
  const refuse = () => page.evaluate(() => (window.location.hash = 'link=zozivudavav://PageNotFound'));
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await refuse();
  await page.getByRole('button', { name: 'Back to Home' }).click();
  await expect(page.getByText('Welcome back,')).toBeVisible();

  // With this role for each of the three children no home is left, so the refused page must offer
  // Sign Out where it offered Back to Home.
  const role = { role: 'guardian_check_in_out_access' };
  await backend.control('data', { people: { 101: { children: { 1: role, 2: role, 3: role } } } }, 'PATCH');
  await page.reload();
  await page.getByRole('button', { name: 'Sign Out' }).click();
  await expect(page.getByRole('button', { name: 'Log In with Email' })).toBeVisible();
});
