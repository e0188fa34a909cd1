/*
 * Drives the care journal through a browser as a parent: reading a day, recording a feed, and what
 * is shown when answers come late, get lost or are refused. Every test signs in before it opens
 * the journal; openForm and enterMilk then bring the form to where Submit can be pressed. The
 * tests compare the page with the backend, whose data and faults they set through backend.control
 * and whose received requests they read through backend.requests. A fault is set right before the
 * step that should meet it, since earlier requests could use it up.
 */
import type { Page } from '@playwright/test';
import { expect, openFromMenu, openLink, press, test } from './app';
import { sleepADay } from './door';

/**
 * Playwright heeds exact for strings only, so 'Requests' doesn't match a tab that says "Requests
 * (2)". The patterns that callers pass have to anchor themselves.
 */
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name, exact: true });

/** Opens the form from the day. */
async function openForm(page: Page) {
  // Add is hidden on a past day, so this relies on the journal opening at today.
  await openFromMenu(page, 'Care Journal');
  await press(page, 'Add');
  await expect(page.getByText('You are adding a care routine for:')).toBeVisible();
  await expect(page.getByText('Ann Tan', { exact: true })).toBeVisible();
  await press(page, 'Continue');
}

/**
 * Leaves the form filled in but not submitted. The amount is text, so that a test can also type
 * one that the form turns down, such as 12.5.
 */
async function enterMilk(page: Page, amount = '120') {
  await press(page, 'Feed Time Select');
  // A time input is filled with 24-hour HH:mm, whatever the page shows later: 08:05 becomes "08:05
  // AM" in the summary and "08:05:00" in the request.
  await page.locator('input[type=time]').fill('08:05');
  await press(page, 'Select');
  await page.getByRole('combobox', { name: 'Milk Type' }).click();
  await page.getByRole('option', { name: 'Formula Milk' }).click();
  await page.getByLabel('Milk Amount').fill(amount);
}

/**
 * Made for filter and find. It counts only what parent 101 has recorded, so a feed of the other
 * parent, 102 further down, doesn't match.
 */
const entryOf = (item: number) => (entry: any) =>
  entry.fk_activity_item === item && entry.fk_parent_user === 101;

test("a child's day, the days before, and a request that is read", async ({ page, signIn }) => {
  await signIn();
  await openFromMenu(page, 'Care Journal');
  await expect(page.getByText(' - Formula Milk, 120ml')).toBeVisible();
  await expect(page.getByText('   Added By: Teacher Joy').first()).toBeVisible();
  await expect(page.getByText('   Edited By: Arun Pillai at 10:40 AM')).toBeVisible();
  await expect(page.getByText('No dairy')).toBeVisible();
  // Today is the last day one can go to.
  await expect(page.getByRole('button', { name: 'Next' })).toBeHidden();

  await press(page, 'Previous');
  await expect(page.getByText(' - Change Needed, Poo - Normal Stool - Brown')).toBeVisible();
  await expect(page.getByText('Pending Updates')).toHaveCount(3);
  await expect(page.getByText('No dairy')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Add', exact: true })).toBeHidden();

  await press(page, 'Previous');
  await expect(page.getByText('To Be Added')).toBeVisible();
  await expect(page.getByText('No dairy')).toBeHidden();

  // Two steps forward undo the two steps back, so the requests are those seen from today.
  await press(page, 'Next');
  await press(page, 'Next');
  await tab(page, /^Requests \(2\)/).click();
  await expect(page.getByText('• Others: A new tube of cream')).toBeVisible();
  const unread = page.getByRole('button', { name: 'I Have Read This' });
  await expect(unread).toHaveCount(2);
  // Enter instead of a click, because the focus is at stake: the pressed button goes away, and
  // whoever uses a keyboard must land on the next one. The locator is looked up anew each time, so
  // it then stands for the one that is left.
  await unread.first().press('Enter');
  await expect(unread).toHaveCount(1);
  await expect(unread).toBeFocused();
  await expect(tab(page, /^Requests \(1\)/)).toBeVisible();
});

test('a feed is recorded once, and can then be read but not changed', async ({ page, signIn, backend }) => {
  await signIn();
  await openForm(page);
  const submit = page.getByRole('button', { name: 'Submit' });
  await expect(submit).toBeDisabled();
  // The form is complete but for the fraction, so it's the amount alone that keeps Submit
  // disabled.
  await enterMilk(page, '12.5');
  await expect(page.getByText('Invalid milk amount added')).toBeVisible();
  await expect(submit).toBeDisabled();
  await page.getByLabel('Milk Amount').fill('120');
  await submit.click();
  // Submit leads to a summary of what was entered; the feed is recorded after Confirm.
  for (const line of [
    'Child: Ann Tan',
    'Feed Time: 08:05 AM',
    'Milk Type: Formula Milk',
    'Milk Amount: 120 ml',
  ])
    await expect(page.getByText(line)).toBeVisible();
  await press(page, 'Confirm');
  await expect(page.getByText('Record successfully added')).toBeVisible();
  await expect(submit).toBeDisabled();
  await expect(page.getByLabel('Milk Amount')).not.toBeEditable();

  // The Swedish locale writes a date as 2026-03-05, in local time. toISOString would give the day
  // in UTC, which is another one for some hours wherever the local time differs from it.
  const day = new Date().toLocaleDateString('sv');
  // Only a request that carries activity_json records something, so others to the same path are
  // left out.
  const [sent] = (await backend.requests('cj-child-activities')).filter(({ body }) => body.activity_json);
  // The typed '120' is sent as a number and Formula Milk as 2. The next feed is due three hours
  // after this one: 08:05 gives 11:05 on the same day.
  expect(sent.body).toEqual({
    date: day,
    child_id: 1,
    activity_item: 1,
    activity_json: { feed_time: '08:05:00', amount_of_milk: 120, milk_type: 2, next_due: `${day} 11:05:00` },
    remarks: '',
    centre_id: 12,
    class_id: 21,
    level_id: 3,
  });

  // The other parent was quicker with this one.
  await tab(page, 'Solid').click();
  await expect(page.getByLabel('Remark')).toHaveValue('Porridge with banana.');
  await expect(page.getByLabel('Remark')).not.toBeEditable();
  await press(page, 'Back');
  await expect(page.getByText('   Added By: Mei Tan')).toBeVisible();
});

test("the next morning yesterday's feed has left the open form", async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  // The clock is replaced before the sign-in, so that the dates and timers of the app are under
  // the test's control from the start.
  await page.clock.install();
  await signIn();
  await openForm(page);
  await enterMilk(page);
  await press(page, 'Submit');
  await press(page, 'Confirm');
  // Put away before the answer has come, the form would be another matter.
  await expect(page.getByText('Record successfully added')).toBeVisible();
  await sleepADay(page, atRest);
  await expect(page.getByLabel('Milk Amount')).toHaveValue('');
  await enterMilk(page, '90');
  await press(page, 'Submit');
  // Nor does a feed of this evening become one of the next, though it only had to be confirmed.
  await expect(page.getByText('Milk Amount: 90 ml')).toBeVisible();
  // This night passes while the summary is still waiting for its Confirm.
  await sleepADay(page, atRest);
  await press(page, 'Confirm');
  // Confirming in the morning records nothing: the 90 stays in the field, Submit is off, and the
  // one entry in the backend is the 120 of the first evening.
  await expect(page.getByLabel('Milk Amount')).toHaveValue('90');
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  expect(Object.values((await backend.control('data')).careEntries).filter(entryOf(1))).toHaveLength(1);
  await press(page, 'Back');
  await expect(page.getByRole('button', { name: 'Add', exact: true })).toBeVisible();
});

test('a feed whose answer is lost is there once, and not said to have failed', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await page.clock.install();
  await signIn();
  await openForm(page);
  await enterMilk(page);
  await press(page, 'Submit');
  // Has to be in place before Confirm. It serves one request, so if the app sent the feed again,
  // that would get through and show up as a second entry.
  await page.route(
    '**/cj-child-activities',
    async route => {
      // The backend does receive the feed and records it; only the page is denied the answer and
      // sees a network failure.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await press(page, 'Confirm');
  await expect(page.getByLabel('Milk Amount')).not.toBeEditable();
  // Further searches are the sign that the app has looked up what became of the feed. Without this
  // wait, the check that no message is shown could pass before one had the time to appear.
  await expect.poll(async () => (await backend.requests('search')).length).toBeGreaterThan(3);
  await expect(page.getByLabel('Milk Amount')).toHaveValue('120');
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  await expect(page.getByText(/Record successfully added|error|failed/i)).toHaveCount(0);
  const { careEntries } = await backend.control('data');
  expect(Object.values(careEntries).filter(entryOf(1))).toHaveLength(1);
  await sleepADay(page, atRest);
  await expect(page.getByLabel('Milk Amount')).toHaveValue('');
});

test('a feed that the other parent was quicker to record, or that nobody can look up, is not sent', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openForm(page);
  await enterMilk(page);
  // Counts requests and not entries, so that a feed which was sent and then turned down would be
  // noticed too.
  const sent = async () =>
    (await backend.requests('cj-child-activities')).filter(({ body }) => body.activity_json).length;
  await press(page, 'Submit');
  // Set between Submit and Confirm, so that it's met by the lookup that comes before sending.
  await backend.control('faults', { match: 'search', status: 500, times: 4 });
  await press(page, 'Confirm');
  await expect(page.getByText(/status code 500/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Submit' })).toBeEnabled();

  await press(page, 'Submit');
  const { careEntries } = await backend.control('data');
  // An existing entry lends the fields that aren't named below. Which one it is hardly matters, as
  // child, kind, parent, date and details are replaced.
  const sample = Object.values<any>(careEntries).find(entryOf(2)) ?? Object.values<any>(careEntries)[0];
  const date = new Date().toLocaleDateString('sv');
  const details = JSON.stringify({ feed_time: '07:30:00', amount_of_milk: 90, milk_type: 2 });
  const theirs = { ...sample, id: 999, fk_child: 1, fk_activity_item: 1, fk_parent_user: 102, date, details };
  await backend.control('data', { careEntries: { 999: theirs } }, 'PATCH');
  await press(page, 'Confirm');
  await expect(page.getByText('Somebody else has recorded this already today.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Submit' })).toBeDisabled();
  // The typed 120 stays beside the message. Only pressing the tab brings up what has been
  // recorded, the other parent's 90.
  await expect(page.getByLabel('Milk Amount')).toHaveValue('120');
  await tab(page, 'Milk').click();
  await expect(page.getByLabel('Milk Amount')).toHaveValue('90');
  // Confirm was pressed twice and sent nothing: first the lookup failed, then it found the other
  // feed.
  expect(await sent()).toBe(0);
});

test('a school that publishes after the check-out', async ({ page, signIn, backend, atRest }) => {
  const flags = { care_journal_parent_real_time_publish_disabled: 'on' };
  // With this note unread there are three requests to read, one more than in the first test. Until
  // the check-out the page shows two of them.
  const parentNotes = { 3: { fk_ack_user: null } };
  await backend.control('data', { flags, parentNotes }, 'PATCH');
  await signIn();
  await openFromMenu(page, 'Care Journal');
  await expect(page.getByText(' - Breakfast, 1.5 Serving')).toBeVisible();
  await expect(page.getByText('Pending Updates')).toHaveCount(3);
  await expect(tab(page, /^Requests \(2\)/)).toBeVisible();

  const { checkIns } = await backend.control('data');
  const [last] = Object.values<any>(checkIns).filter(({ type }) => type === 'check_out');
  const day = new Date().toLocaleDateString('sv');
  // A copy of a known check-out, moved to this child and to today at 17:00. With it the day counts
  // as published.
  const record = { ...last, ID: 9999, fkChild: 1, date: day, time: `${day} 17:00:00` };
  await backend.control('data', { checkIns: { 9999: record } }, 'PATCH');
  await tab(page, /^Requests/).click();
  const unread = page.getByRole('button', { name: 'I Have Read This' });
  await expect(unread).toHaveCount(2);
  // Pulls the list down by 200 pixels so that it loads again. The steps give the page several
  // moves to follow instead of one jump.
  await page.mouse.move(200, 300);
  await page.mouse.down();
  await page.mouse.move(200, 500, { steps: 5 });
  await page.mouse.up();
  await expect(unread).toHaveCount(3);
  await press(page, 'Back');
  await press(page, 'Care Journal');
  await expect(page.getByText(' - Formula Milk, 120ml')).toBeVisible();
  await expect(tab(page, /^Requests \(3\)/)).toBeVisible();

  // It stays published when the service that knows of the check-out fails.
  await backend.control('faults', { match: 'get-by-children-id', status: 500, times: 9 });
  await press(page, 'Previous');
  await press(page, 'Next');
  await expect(page.getByText(' - Formula Milk, 120ml')).toBeVisible();
  // The first look may still have seen what was there before the failures arrived. Once all is
  // quiet, it has to hold as well.
  await atRest();
  await expect(page.getByText(' - Formula Milk, 120ml')).toBeVisible();
  await expect(tab(page, /^Requests \(3\)/)).toBeVisible();
});

test('each day and each child has its own entries, however late the former ones come', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await signIn();
  await openFromMenu(page, 'Care Journal');
  await expect(page.getByText(' - Formula Milk, 120ml')).toBeVisible();
  // A fault without times serves one request, here the search for yesterday. The day before that
  // answers at once and is on the page when yesterday's entries arrive.
  await backend.control('faults', { match: 'search', delayMs: 1500 });
  await press(page, 'Previous');
  await press(page, 'Previous');
  await expect(page.getByText('To Be Added')).toBeVisible();
  // Looked at again after the late answer is in, because it must not replace the day that is
  // shown.
  await atRest();
  await expect(page.getByText('To Be Added')).toBeVisible();

  // The link wants the day without dashes: 2026-03-04 becomes 20260304.
  const yesterday = new Date(Date.now() - 86_400_000).toLocaleDateString('sv').replaceAll('-', '');
  await openLink(page, `OVMoreOptionsNavigator/OVMoreOptionRoutes/CareJournal/0/2/${yesterday}`);
  await expect(page.getByText(' - Breast Milk, 90ml')).toBeVisible();
  await expect(tab(page, 'Requests')).toBeVisible();
});

test('an outage is no word about the child; a refusal is, and leads back', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await backend.control('faults', { match: 'search', status: 500 });
  await openFromMenu(page, 'Care Journal');
  // The message is itself the button that tries again, and the fault has been used up by then.
  await press(page, 'There is an error. Please try again.');
  await expect(page.getByText(' - Formula Milk, 120ml')).toBeVisible();

  // Unlike the 500 above, a 403 is taken as an answer about this child, so the page offers no
  // retry but a way back to the menu.
  await backend.control('faults', { match: 'search', status: 403, body: { error: 'unauthorized' } });
  await press(page, 'Previous');
  await expect(
    page.getByText('The Care Journal feature is not applicable for the selected child'),
  ).toBeVisible();
  await press(page, 'Okay');
  await expect(page.getByRole('button', { name: 'Class Attendance' })).toBeVisible();
});
