/*
 * These tests cover what the app brings up unasked: the reminder of the parent survey, with its
 * letter and form, and system announcements. The data is set in the backend before the screen that
 * should show it loads. Letter and form live in iframes, which page locators don't reach into, so
 * they are read through frame locators. Checks that something stays away first wait until the
 * request that could bring it has been made.
 */
import type { Page } from '@playwright/test';
import { expect, fillSignIn, openLink, press, test } from './app';

/**
 * Gives the calendar date at UTC+8, as toISOString itself writes UTC. At 20:00 UTC the eight added
 * hours pass midnight, so day(0) is already the next UTC date and day(5) lies five days after
 * that.
 */
const day = (fromToday: number) =>
  new Date(Date.now() + (fromToday * 24 + 8) * 3_600_000).toISOString().slice(0, 10);
const closesSoon = { survey: { closureDate: `${day(5)} 23:59:59` } };

/**
 * The card is found by climbing three elements up from the child's name, so this depends on how
 * the markup is nested.
 */
const card = (page: Page, child: string) => page.getByText(child, { exact: true }).locator('../../..');

for (const [form, treatment] of [
  ['service', 'off'],
  ['GraphQL', 'on'],
]) {
  test(`from the reminder by the letter to a child's form, ${form} form`, async ({
    page,
    signIn,
    backend,
    atRest,
  }) => {
    // The same journey runs for both values of the flag: "off" goes with the service form, "on"
    // with the GraphQL one.
    const flags = { ms_phase_2c_pim_pss_parent_disabled: treatment };
    await backend.control('data', { ...closesSoon, flags }, 'PATCH');
    await signIn();
    const banner = page.getByRole('button', { name: 'Take the Parent Satisfaction Survey' });
    await expect(banner).toBeVisible();
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect(page.getByRole('heading', { name: 'Parent Satisfaction Survey' })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Dismiss' })).toBeVisible();
    await press(page, 'Start Survey');

    const letter = page.frameLocator('iframe[title="Parent Satisfaction Survey"]');
    await letter.getByRole('link', { name: 'take the survey' }).click();
    await expect(card(page, 'Ann Tan')).toContainText('Not started');
    // Ben has answered beforehand, so Ann's answer alone completes the survey for the family.
    await expect(card(page, 'Ben Tan')).toContainText('Completed Survey');
    await press(page, 'Start Survey');
    const survey = page.frameLocator('iframe[title="Page"]');
    await survey.getByLabel('Very well').check();
    await survey.getByRole('button', { name: 'Submit' }).click();
    await expect(survey.getByText('Thank you')).toBeVisible();
    await press(page, 'Close');
    await expect(card(page, 'Ann Tan')).toContainText('Completed Survey');
    await press(page, 'Back');
    await expect(page.getByText("Ann's Activities")).toBeVisible();

    // All is answered: neither home asks again.
    await page.getByRole('tab', { name: 'Check in and out' }).click();
    await expect(page.getByText('Welcome back,')).toBeVisible();
    await expect(banner).toBeHidden();
    // Counts the survey queries of either form: the pattern matches get-survey-for-parent in a
    // path and getSurveyForParent as an operation. A request may lack one of the two, hence the
    // empty fallback.
    const asked = async () =>
      (await backend.requests()).filter(({ path, operation }) =>
        [path, operation].some(name => /get-?survey-?for-?parent/i.test(name ?? '')),
      ).length;
    // Counting before the tap lets the poll recognise a new query. Without it, the missing
    // reminder could simply mean that home hadn't asked yet.
    const before = await asked();
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect.poll(asked).toBeGreaterThan(before);
    await atRest();
    await expect(page.getByRole('button', { name: 'Dismiss' })).toBeHidden();
  });
}

test('the reminder stays away from other screens, however late it comes', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  // Table and image are wider than a phone, for the width check at the end.
  const letter = '<table width="900"><tr><td>Dear parents,<td><img width="700" height="99"></table>';
  await backend.control('data', { survey: { ...closesSoon.survey, letter } }, 'PATCH');
  await signIn();
  await expect(page.getByRole('button', { name: 'Take the Parent Satisfaction Survey' })).toBeVisible();
  let leave = () => {};
  // A promise runs its function at once, so leave already releases the held requests by the next
  // statement.
  const left = new Promise<void>(resolve => (leave = resolve));
  // The wait is set up before the tap, or the request could pass unnoticed.
  const asked = page.waitForRequest('**/get-survey-for-parent');
  await page.route('**/get-survey-for-parent', async route => {
    await left;
    await route.continue();
  });
  await page.getByRole('tab', { name: 'Home' }).click();
  await asked;
  await page.getByRole('tab', { name: 'More options' }).click();
  await expect(page.getByRole('heading', { name: 'Explore' })).toBeVisible();
  // The answer is let go once another screen is up, which makes it late.
  leave();
  await atRest();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  // A notification can ask for the letter, too.
  await openLink(page, `OVCheckInOutNavigator/OVCheckInOutRoutes/Home/1/12/${day(0)}/1101`);
  const shown = page.frameLocator('iframe').getByText('Dear parents,');
  await expect(shown).toBeVisible();
  // This runs inside the letter's frame. Zero means that nothing sticks out sideways; an unshrunk
  // table of 900 in a frame of 400 would give at least 500.
  expect(await shown.evaluate(() => document.documentElement.scrollWidth - innerWidth)).toBe(0);
});

test('a system announcement is dismissed for the day, also before the sign-in', async ({ page, backend }) => {
  const announce = (ID: number) =>
    backend.control(
      'data',
      { announcement: { ID, title: `Notice ${ID}`, message: 'The app rests.' } },
      'PATCH',
    );
  await announce(5);
  await page.goto('/');
  await expect(page.getByText('Notice 5')).toBeVisible();
  await press(page, 'Dismiss');
  await expect(page.getByText('Notice 5')).toBeHidden();
  await page.reload();
  // Two queries, one for each load, show that the announcement was asked for again and still stays
  // hidden.
  await expect.poll(async () => (await backend.requests('getCurrentSystemAnnouncementV2')).length).toBe(2);
  await fillSignIn(page, 'parent@example.com', 'sandpit');
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await expect(page.getByText('Notice 5')).toBeHidden();
  // A new ID has to show on the same day, so a dismissal holds for one announcement and not for
  // those after it.
  await announce(6);
  await page.reload();
  await expect(page.getByText('Notice 6')).toBeVisible();
});

test('a system announcement that nobody dismissed outlasts the sign-in', async ({
  page,
  backend,
  signIn,
}) => {
  await backend.control(
    'data',
    { announcement: { ID: 5, title: 'Notice 5', message: 'The app rests.' } },
    'PATCH',
  );
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await expect(page.getByText('Notice 5')).toBeVisible();
});
