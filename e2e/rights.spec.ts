/*
 * Browser tests of what a parent may see of a child, and of how the open app follows when the
 * school changes a role or an enrolment. Tests patch the backend's data and call comeBack, after
 * which the app must show the change without a new sign-in. They read it from the tabs, from the
 * child named on the switch button and from the requests that the backend has received. Person 101
 * is the usual parent, with Ann as child 1, Ben as 2 and Cai as 3.
 */
import type { Page } from '@playwright/test';
import { comeBack, expect, openFromMenu, openLink, test } from './app';

const home = (page: Page) => page.getByText('Welcome back,');
const tabs = (page: Page) => page.getByRole('tab');
const shown = (page: Page, child: string) =>
  expect(page.getByRole('button', { name: `Switch child, now ${child}` })).toBeVisible();

const COMPANION = 'guardian_check_in_out_access';
/**
 * Patches merge, so this sets Ben's role and leaves Ann and Cai as they were.
 */
const benIsAFriends = { people: { 101: { children: { 2: { role: COMPANION } } } } };

test.describe('what the school changes while the app lies open counts when the parent comes back', () => {
  test("a new family's first day", async ({ page, signIn, backend }) => {
    await signIn('upcoming@example.com');
    await page.getByRole('button', { name: 'OK' }).click();
    await expect(tabs(page)).toHaveCount(0);
    // The date lies in the past, so the enrolment has begun on whatever day the test runs. The
    // upcoming level and class are cleared along with it, or the child would be both in a class
    // and still waiting for one.
    const dee = { enrolmentStatus: 'enrolled', enrolmentDate: '2020-01-01', fkClass: 21, fkLevel: 3 };
    const children = { 4: { ...dee, fkCentre: 12, upcomingLevel: null, upcomingClass: null } };
    await backend.control('data', { children }, 'PATCH');
    await comeBack(page);
    await expect(home(page)).toBeVisible();
    await expect(tabs(page)).toHaveCount(5);
  });

  test('a pause, and its end', async ({ page, signIn, backend }) => {
    const pause = (enrolmentStatus: string) =>
      backend.control('data', { children: { 1: { enrolmentStatus } } }, 'PATCH');
    // Null takes Ben and Cai from this parent. With a sibling still enrolled the app would have
    // another child to show, and the pause would not empty the tabs.
    await backend.control('data', { people: { 101: { children: { 2: null, 3: null } } } }, 'PATCH');
    await signIn();
    await expect(home(page)).toBeVisible();
    await pause('temporary_withdrawn');
    await comeBack(page);
    await expect(page.getByRole('heading', { name: 'Explore', exact: true })).toBeVisible();
    await expect(tabs(page)).toHaveCount(0);
    await pause('enrolled');
    await comeBack(page);
    await expect(tabs(page)).toHaveCount(5);
  });

  test('a role for the door alone', async ({ page, signIn, backend }) => {
    await signIn();
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect(page.getByText("Ann's Activities")).toBeVisible();
    // Given to all three children, because one child with full rights would be enough to keep the
    // other screens open.
    const role = { role: COMPANION };
    await backend.control('data', { people: { 101: { children: { 1: role, 2: role, 3: role } } } }, 'PATCH');
    await comeBack(page);
    await expect(page.getByRole('button', { name: 'Sign Out' })).toBeVisible();
  });

  test('an only child who has left', async ({ page, signIn, backend }) => {
    await backend.control('data', { people: { 101: { children: { 2: null, 3: null } } } }, 'PATCH');
    await signIn();
    // The parent is inside the menu when the child leaves, so the notice has to take the place of
    // a screen that is already open.
    await openFromMenu(page, 'Calendar');
    const left = { enrolmentStatus: 'withdrawn', fkClass: null, fkLevel: null, fkCentre: null };
    await backend.control('data', { children: { 1: left } }, 'PATCH');
    await comeBack(page);
    await expect(page.getByText('Your child has already graduated or withdrawn.')).toBeVisible();
  });
});

test('a child whom the parent may only bring and fetch shows on no page but its own', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  test.slow();
  await backend.control('data', benIsAFriends, 'PATCH');
  await signIn();
  await openFromMenu(page, 'Class Attendance');
  await page.getByRole('button', { name: /^Switch child/ }).click();
  await page.getByRole('button', { name: /^Ben Tan/ }).click();
  await shown(page, 'Ben Tan');
  await atRest();
  // A return must not throw the parent off a page that this child may be shown on. Home is
  // different: there the app has to fall back to Ann.
  await comeBack(page);
  await atRest();
  await shown(page, 'Ben Tan');
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByText("Ann's Activities")).toBeVisible();
  await shown(page, 'Ann Tan');

  // Health is closed to Ben, so this link ends in a notice and then at home with Ann. The one for
  // attendance differs in its page alone and does open for him.
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/Health/2');
  await expect(page.getByText('Page not found')).toBeVisible();
  await atRest();
  await expect(page.getByText("Ann's Activities")).toBeVisible();
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/ClassAttendance/2');
  await shown(page, 'Ben Tan');

  // Nor does the child show again who was in view before, once she is such a child as well.
  await page.getByRole('tab', { name: 'Home' }).click();
  await shown(page, 'Ann Tan');
  // Ann now has the same role as Ben, which leaves Cai of the three. The name is checked again at
  // rest, as an answer that comes late could bring Ann back.
  await backend.control('data', { people: { 101: { children: { 1: { role: COMPANION } } } } }, 'PATCH');
  await comeBack(page);
  await shown(page, 'Cai Tan');
  await atRest();
  await shown(page, 'Cai Tan');
});

test('a notice for such a child stays with it, at a return as at a start, and nobody asks for its feed', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  test.slow();
  const attendance = 'OVMoreOptionsNavigator/OVMoreOptionRoutes/ClassAttendance/2';
  const staysUntilHome = async () => {
    await shown(page, 'Ben Tan');
    await atRest();
    await shown(page, 'Ben Tan');
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect(page.getByText("Ann's Activities")).toBeVisible();
    await atRest();
  };
  // With the flag on, the feed is asked for by GraphQL, so the requests counted at the end are
  // there to be looked at.
  await backend.control(
    'data',
    { ...benIsAFriends, flags: { ms_phase_2b_class_activity_parent_disabled: 'on' } },
    'PATCH',
  );
  await signIn();
  await expect(home(page)).toBeVisible();
  // The second time the school has changed something about the children.
  for (const firstname of ['Cai', 'Kai']) {
    await atRest();
    // The first round writes the name that the child already has, so nothing changes; the second
    // turns Cai into Kai.
    await backend.control('data', { children: { 3: { firstname } } }, 'PATCH');
    // Holds the answer back for a second, so the link is opened before the children are known
    // afresh. The child it names has to stay in view when they arrive.
    await backend.control('faults', { match: 'me', delayMs: 1000 });
    await comeBack(page);
    await openLink(page, attendance);
    await staysUntilHome();
  }
  // Here the link is part of the address that starts the app, so it has to be kept until sign-in
  // and children are known.
  await page.goto(`/?link=zozivudavav://OVTabNavigator/${attendance}`);
  await staysUntilHome();
  const feeds = await backend.requests('getHomefeedV2');
  // However many requests there were, the children they name are put into one set. Ben's 2 in any
  // of them would make it differ from Ann's 1 alone.
  expect(new Set(feeds.flatMap(({ variables }) => variables.childIdList))).toEqual(new Set([1]));
});

test('an announcement opens for the child who attends, and one for a paused child alone can be read', async ({
  page,
  signIn,
  backend,
}) => {
  const children = { 2: { enrolmentStatus: 'temporary_withdrawn' } };
  await backend.control('data', { children }, 'PATCH');
  await signIn();
  await expect(home(page)).toBeVisible();
  const announcement = (path: string) => `OVMessageNavigator/OVMessageRoutes/MessageDetail/${path}`;
  const link = `zozivudavav://OVTabNavigator/${announcement('2/1')}`;
  // The link names Ben, who is paused, but the announcement is for children 2 and 1. It has to
  // open for Ann, who attends, and with all five tabs.
  const message = { messageId: 'm1', data: { link, IDChild: '[2,1]' } };
  await backend.control('push', { message, as: 'opened' });
  await expect(page.getByRole('heading', { name: 'Parking at the gate' })).toBeVisible();
  await shown(page, 'Ann Tan');
  await expect(tabs(page)).toHaveCount(5);

  // Announcement 3 is for Ben alone, so there is no other child to turn to. It can be read under
  // his name, and Back then leads to Explore, as for a paused child.
  await openLink(page, announcement('2/3'));
  await expect(page.getByRole('heading', { name: 'Spare clothes' })).toBeVisible();
  await shown(page, 'Ben Tan');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('heading', { name: 'Explore', exact: true })).toBeVisible();

  // As from the menu: its teachers don't see this child for now.
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/ParentInteraction');
  await expect(page.getByRole('button', { name: 'Technical Assistance' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Notification of Absence' })).toBeHidden();
});
