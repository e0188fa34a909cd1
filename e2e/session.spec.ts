/*
 * These tests drive the app in a real browser through the life of a session: opening, signing in
 * and out, failed sign-ins, restarts, links and outages. Most steer a controllable backend through
 * the backend fixture, which can delay or replace answers, change the data and report the requests
 * that came in. The order matters in them: a fault has to be set before the action that should
 * meet it, and after any earlier sign-in that should go through. Where a check says that something
 * is absent, a visible sign of the new state is mostly awaited first.
 */
import type { Page } from '@playwright/test';
import { comeBack, endSessionOfParent, expect, fillSignIn, openFromMenu, test } from './app';

/**
 * This greeting is the sign that a parent is in. A locator looks nothing up until it is used, so
 * one can be made before the page shows it.
 */
const home = (page: Page) => page.getByText('Welcome back,');
/**
 * This button is the sign that nobody is signed in.
 */
const choice = (page: Page) => page.getByRole('button', { name: 'Log In with Email' });

/**
 * A refusal in the GraphQL manner: the transport succeeds with 200 and the failure stands in the
 * body, so an app that looked at the status alone would miss it.
 */
const refused = (message: string) => ({ status: 200, body: { data: null, errors: [{ message }] } });

test('the app opens with a pause, then with the ways in', async ({ page }) => {
  await page.goto('/');
  // The time is taken once goto has resolved, so loading the page doesn't count towards the second
  // that the pause has to last.
  const opened = Date.now();
  await expect(page.getByText('Parent Sign-In')).toBeVisible();
  expect(Date.now() - opened).toBeGreaterThan(1000);
  for (const name of ['Log In with Omnigate', 'Log In with Email'])
    await expect(page.getByRole('button', { name })).toBeVisible();
  // Three numbers are required and anything may follow them: "Version 1.2.3 (4)" passes, "Version
  // 1.2" doesn't.
  await expect(page.getByText(/^Version \d+\.\d+\.\d+/)).toBeVisible();

  await page.getByRole('link', { name: 'Omnigate Benefits & FAQ' }).click();
  await page.getByRole('tab', { name: 'FAQs' }).click();
  await expect(page.getByText('I am enrolling my child with Kelora.')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(choice(page)).toBeVisible();
});

test('a parent signs in with a password, stays signed in over a restart, and signs out', async ({
  page,
  signIn,
}) => {
  await signIn();
  await expect(home(page)).toBeVisible();
  await expect(page.getByText('Mei Tan', { exact: true })).toBeVisible();

  // A reload drops what the app holds in memory but keeps the tab's storage, so the session has to
  // come back from there.
  await page.reload();
  await expect(home(page)).toBeVisible();

  await openFromMenu(page, 'My Profile');
  await page.getByRole('button', { name: 'Sign Out' }).click();
  await expect(choice(page)).toBeVisible();
  // The second reload shows that signing out also cleared what a restart would read, and didn't
  // merely change the screen.
  await page.reload();
  await expect(choice(page)).toBeVisible();
});

test('signing out needs no network', async ({ page, signIn, context }) => {
  await signIn();
  await openFromMenu(page, 'My Profile');
  await expect(page.getByRole('button', { name: 'Sign Out' })).toBeVisible();
  // The network goes once the profile is on the screen, so that nothing but the sign-out itself
  // has to do without it.
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Sign Out' }).click();
  await expect(choice(page)).toBeVisible();
  // The page itself has to be fetched again, so the network returns before the reload. What is
  // tested then is that the offline sign-out lasted.
  await context.setOffline(false);
  await page.reload();
  await expect(choice(page)).toBeVisible();
});

test('two quick taps sign in once', async ({ page, backend }) => {
  // The 300 ms keep the first login open while the second tap lands. The 2000 ms on the next query
  // hold open the gap between having a token and being in, which the checks below need.
  await backend.control('faults', { match: 'login', delayMs: 300 });
  await backend.control('faults', { match: 'me', delayMs: 2000 });
  await page.goto('/');
  await choice(page).click();
  await page.getByLabel('Login ID').fill('parent@example.com');
  await page.getByLabel('Password', { exact: true }).fill('sandpit');
  const proceed = page.getByRole('button', { name: 'Proceed' });
  await proceed.dblclick();
  // Still busy while the parent's own record is on its way.
  await expect.poll(() => page.evaluate(() => 'authToken' in sessionStorage)).toBe(true);
  await expect(proceed).toBeDisabled();
  // An ordinary click would wait for the button to become enabled. Dispatching the event delivers
  // a third tap while it is still disabled.
  await proceed.dispatchEvent('click');
  await expect(home(page)).toBeVisible();
  expect(await backend.requests('login')).toHaveLength(1);
});

test.describe('a sign-in that fails', () => {
  test('says so in a banner, and keeps what was typed', async ({ page, signIn }) => {
    await signIn('nobody@example.com');
    await expect(page.getByText('This user does not exist')).toBeVisible();
    await expect(page.getByLabel('Login ID')).toHaveValue('nobody@example.com');
    // The second failure follows on the same form without a reload, and its password is one letter
    // off the right one.
    await page.getByLabel('Login ID').fill('parent@example.com');
    await page.getByLabel('Password', { exact: true }).fill('sandpot');
    await page.getByRole('button', { name: 'Proceed' }).click();
    await expect(page.getByText(/incorrect password/i)).toBeVisible();
    await expect(page.getByLabel('Password', { exact: true })).toHaveValue('sandpot');
  });

  test("says it in the school's own words where there are any", async ({ page, signIn, backend }) => {
    const text = 'Please ask your centre for an account.';
    // The message is set before the sign-in, so the app has it by the time the login fails.
    await backend.control('data', { schoolConfig: { parent_login_failed_message: text } }, 'PATCH');
    await signIn('nobody@example.com');
    await expect(page.getByRole('alertdialog').getByText(text)).toBeVisible();
  });

  test('for want of an answer about the parent stays at the door', async ({ page, signIn, backend }) => {
    // The fault matches the query about the parent, not the login. The first try has to use up its
    // four refusals, since the next Proceed is expected to get in.
    await backend.control('faults', { match: 'me', times: 4, ...refused('Something broke') });
    await signIn();
    await expect(page.getByText('Something broke')).toBeVisible();
    await expect(page.getByLabel('Login ID')).toHaveValue('parent@example.com');
    await page.getByRole('button', { name: 'Proceed' }).click();
    await expect(home(page)).toBeVisible();
  });
});

test.describe('an account without a child to show stays outside and reads why', () => {
  const pending = "Your Kelora account will be activated on your child's first day of school. See you soon!";
  const gone = 'Your child has already graduated or withdrawn.';
  for (const [account, title, text] of [
    ['pending', 'Hello There', pending],
    ['withdrawn', 'Sorry', gone],
    ['cancelled', 'Sorry', gone],
  ])
    test(account, async ({ page, signIn }) => {
      await signIn(`${account}@example.com`);
      await expect(page.getByText(title)).toBeVisible();
      await expect(page.getByText(text)).toBeVisible();
      await page.getByRole('button', { name: 'Okay' }).click();
      await expect(page.getByText(text)).toBeHidden();
      // Had the refused account left a session behind, the reload would pick it up instead of
      // offering the ways in.
      await page.reload();
      await expect(choice(page)).toBeVisible();
    });
});

test('whose child is away or yet to come starts at the menu, without tabs', async ({ page, signIn }) => {
  for (const account of ['upcoming', 'paused']) {
    // Storage belongs to an origin, so a page of the app has to be open before it can be cleared.
    // Without that, the second account would start with the session of the first.
    await page.goto('/');
    await page.evaluate(() => (localStorage.clear(), sessionStorage.clear()));
    await signIn(`${account}@example.com`);
    await expect(page.getByRole('button', { name: 'My Profile' })).toBeVisible();
    // A count of zero also holds on a page that hasn't drawn yet, hence the wait for the menu
    // before it.
    await expect(page.getByRole('tab')).toHaveCount(0);
  }
});

test('an ended session leaves nothing of its parent, for whom nobody else is taken', async ({
  page,
  signIn,
  backend,
}) => {
  await endSessionOfParent({ page, signIn, backend });
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));
  // The login, the password and the child's name stand for all that is the parent's. The word
  // boundaries keep longer words that merely contain "Ann" from matching.
  expect(stored).not.toMatch(/parent@example\.com|sandpit|\bAnn\b/);
  await fillSignIn(page, 'unlinked@example.com', 'sandpit');
  await expect(page.getByText('Jun Tan', { exact: true })).toBeVisible();

  await backend.endTokens();
  await page.reload();
  await expect(page.getByText('Jun Tan', { exact: true })).toBeVisible();
  const logins = await backend.requests('login');
  // The last login is what counts, since the log also holds those of the former parent.
  expect(logins.at(-1).variables.email).toBe('unlinked@example.com');
});

test('until the backend has said who came in, a link shows nothing of the former parent', async ({
  page,
  signIn,
  backend,
}) => {
  await endSessionOfParent({ page, signIn, backend });
  // Forty refusals, against four elsewhere, are meant to outlast the test, so that the app doesn't
  // learn who came in.
  await backend.control('faults', { match: 'me', times: 40, ...refused('Something broke') });
  await fillSignIn(page, 'unlinked@example.com', 'sandpit');
  await expect(page.getByText('Something broke')).toBeVisible();
  const path = 'OVTabNavigator/OVMoreOptionsNavigator/OVMoreOptionRoutes/UserSettings';
  // Changing the hash doesn't reload the page, so whatever the app still has in memory is put to
  // the test. The link is handed over as an argument because the function runs in the browser and
  // can't see path.
  await page.evaluate(link => (window.location.hash = `link=${link}`), `zozivudavav://${path}`);
  await expect(page.getByText('Contact Details')).toBeVisible();
  await expect(page.getByText('parent@example.com')).toHaveCount(0);
});

test('two parents in two tabs keep to their own children', async ({ page, signIn, context }) => {
  await signIn();
  await expect(home(page)).toBeVisible();
  // Tabs of one context share localStorage, but each has its own sessionStorage. A session kept in
  // the shared one would let the second sign-in replace the first.
  const other = await context.newPage();
  await other.goto('/');
  await fillSignIn(other, 'upcoming@example.com', 'sandpit');
  await expect(other.getByRole('button', { name: 'My Profile' })).toBeVisible();
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByText("Ann's Activities")).toBeVisible();
});

test('without an answer about the parent the app opens as it was left', async ({ page, signIn, backend }) => {
  await signIn();
  await expect(home(page)).toBeVisible();
  // The same refusals that keep a newcomer at the door come here after a complete sign-in, and
  // then they must not shut the parent out.
  await backend.control('faults', { match: 'me', times: 4, ...refused('Something broke') });
  await page.reload();
  await expect(home(page)).toBeVisible();
});

test('a silent backend holds nobody at the start; what it says later counts all the same', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await signIn();
  await expect(home(page)).toBeVisible();
  await atRest();
  const getLatestMobileVersion = { version: '9.0.0', minSupportVersion: '9.0.0', message: null };
  const update = { status: 200, body: { data: { getLatestMobileVersion } } };
  await backend.control('faults', { match: 'getLatestMobileVersion', times: 9, ...update });
  // Forty seconds are far more than an expect waits by default, so home has to open without this
  // answer.
  await backend.control('faults', { match: 'me', times: 9, delayMs: 40_000 });
  await page.reload();
  await expect(home(page)).toBeVisible();
  // The notice comes from another query, whose answer has to take effect while the one about the
  // parent is still pending.
  await expect(page.getByText('A new version is available. Please update')).toBeVisible();
});

test('a start that a link began and nobody waited for leaves the next one as any other', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await expect(home(page)).toBeVisible();
  await backend.control('faults', { match: 'me', delayMs: 20_000 });
  await page.goto('/?link=zozivudavav://OVTabNavigator/OVMoreOptionsNavigator/OVMoreOptionRoutes/Calendar');
  await expect(page.getByRole('tab', { name: 'More options' })).toHaveAttribute('aria-selected', 'true');
  // This leaves while the delayed answer is still out, so the first start is abandoned halfway.
  // The plain address must then lead home, not to the menu that the link had opened.
  await page.goto('/');
  await expect(home(page)).toBeVisible();
});

test('after an outage the app comes back by itself, and when the parent does', async ({
  page,
  signIn,
  backend,
}) => {
  // The clock is replaced before the app loads, so that the timers it sets can be moved by
  // fastForward.
  await page.clock.install();
  await signIn();
  await expect(home(page)).toBeVisible();
  const notice = page.getByText('Our system is currently undergoing maintenance');
  // Two ways back are tried in turn: the parent returning to the app, and 21 seconds passing with
  // nobody doing anything. They are functions so that neither starts before the notice is up.
  for (const wait of [() => comeBack(page), () => page.clock.fastForward('00:21')]) {
    await backend.control('faults', { match: 'getLatestMobileVersion', times: 3, status: 503 });
    await comeBack(page);
    // Whoever is refused asks again, for some seconds.
    await page.clock.fastForward('00:10');
    await expect(notice).toBeVisible();
    await wait();
    await expect(home(page)).toBeVisible();
  }
});

test('a link to connect accounts leads who is not in to Login', async ({ page, atRest }) => {
  await page.goto('/');
  await expect(choice(page)).toBeVisible();
  await page.evaluate(() => (window.location.hash = 'link=zozivudavav://OVAuthRoutes/ConnectEmailAccount'));
  // The ways in were visible before the link as well, so checking at once would prove nothing. The
  // app first gets time to act on it.
  await atRest();
  await expect(choice(page)).toBeVisible();
});
