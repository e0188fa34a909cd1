import type { Page, Route } from '@playwright/test';
import { comeBack, expect, openFromMenu, openLink, press, test } from './app';
import { sleepADay } from './door';

for (const [form, treatment] of [
  ['service', 'off'],
  ['GraphQL', 'on'],
]) {
  test(`an invitation is answered with a guest, ${form} form`, async ({ page, signIn, backend }) => {
    await backend.control(
      'data',
      { flags: { ms_phase_2d_event_resource_parent_disabled: treatment } },
      'PATCH',
    );
    await signIn();
    await openFromMenu(page, 'Events');
    await expect(page.getByText('Latest Events')).toBeVisible();
    await expect(page.getByText("Ann Tan's Upcoming Events")).toBeVisible();
    await press(page, 'Show All (5)');
    await page.getByRole('button', { name: /Family picnic.*To RSVP/ }).click();
    await expect(page.getByText('Would your child be joining us?')).toBeVisible();
    await press(page, 'Yes');
    await expect(page.getByText('Will your child be accompanied by any guest?')).toBeVisible();
    await page.getByRole('radio', { name: 'Yes' }).click();
    const guest = page.getByRole('group', { name: 'Guest 1' });
    await guest.getByLabel('Name').fill('Grandpa Lim');
    await guest.getByLabel('Mobile Phone No.').fill('6512345');
    await expect(guest.getByText('Please enter a valid phone no.')).toBeVisible();
    await guest.getByRole('combobox', { name: 'Relationship to Child' }).click();
    await page.getByRole('option', { name: 'Grandparent' }).click();
    await expect(page.getByRole('button', { name: 'SAVE RSVP' })).toBeDisabled();
    await guest.getByLabel('Mobile Phone No.').fill('91234567');
    await press(page, 'SAVE RSVP');
    await expect(page.getByText('Attending', { exact: true }).last()).toBeVisible();
    await expect(page.getByRole('button', { name: 'CHANGE RSVP' })).toBeVisible();
    await expect(guest.getByText('Grandparent')).toBeVisible();
    const { rsvps } = await backend.control('data');
    expect(Object.values<any>(rsvps).find(each => each.fkEvent === 1 && each.fkChild === 1)).toMatchObject({
      status: 'attending',
      guests: [{ name: 'Grandpa Lim', mobilePhone: '91234567', fkRelation: expect.any(Number) }],
    });

    await press(page, 'CHANGE RSVP');
    await press(page, 'No');
    await press(page, 'SAVE RSVP');
    await expect(page.getByRole('button', { name: /Family picnic.*Not Attending/ })).toBeVisible();
  });
}

/** The upcoming event, from the menu. */
async function openPicnic(page: Page) {
  await openFromMenu(page, 'Events');
  await press(page, 'Show All (5)');
  await press(page, /Family picnic/);
}

async function fillGuest(page: Page, name: string) {
  const guest = page.getByRole('group', { name });
  await guest.getByLabel('Name').fill('Grandpa Lim');
  await guest.getByLabel('Mobile Phone No.').fill('91234567');
  await guest.getByRole('combobox', { name: 'Relationship to Child' }).click();
  await page.getByRole('option', { name: 'Grandparent' }).click();
  return guest;
}

async function typeGuest(page: Page) {
  await press(page, 'Yes');
  await page.getByRole('radio', { name: 'Yes' }).click();
  return fillGuest(page, 'Guest 1');
}

/** What becomes of the next reply with this guest. */
async function answerSave(page: Page, answer: (route: Route) => Promise<void>) {
  let isOver = false;
  await page.route('**/*', async route => {
    if (isOver || !route.request().postData()?.includes('Grandpa Lim')) return route.fallback();
    isOver = true;
    await answer(route);
  });
}

test('a reply that the backend did not take stays on the form', async ({ page, signIn }) => {
  await signIn();
  await openPicnic(page);
  const guest = await typeGuest(page);
  await answerSave(page, route => route.fulfill({ json: { success: false } }));
  await press(page, 'SAVE RSVP');
  await expect(page.getByText('There is an error. Please try again.')).toBeVisible();
  await expect(guest.getByLabel('Name')).toHaveValue('Grandpa Lim');
  await expect(page.getByRole('button', { name: 'CHANGE RSVP' })).toBeHidden();
  await press(page, 'SAVE RSVP');
  await expect(page.getByRole('button', { name: 'CHANGE RSVP' })).toBeVisible();
});

for (const [treatment, match, body, times] of [
  ['off', 'rsvps', {}, 3],
  ['off', 'rsvps', { totalCount: 0 }, 2],
  ['on', 'getEventRsvpChildList', { data: { getEventRsvpChildList: { data: [] } } }, 1],
] as const)
  test(`a guest is not left out of a reply when the backend answers ${JSON.stringify(body)} before it`, async ({
    page,
    signIn,
    backend,
  }) => {
    const flags = { ms_phase_2d_event_resource_parent_disabled: treatment };
    await backend.control('data', { flags }, 'PATCH');
    await signIn();
    await openPicnic(page);
    await typeGuest(page);
    await backend.control('faults', { match, status: 200, body, times });
    await press(page, 'SAVE RSVP');
    await expect(page.getByText(/^(Missing RSVP data|There is an error)/)).toBeVisible();
    expect((await backend.control('data')).rsvps[700].status).toBe('yet_to_rsvp');
    await press(page, 'SAVE RSVP');
    await expect(page.getByRole('button', { name: 'CHANGE RSVP' })).toBeVisible();
    expect((await backend.control('data')).rsvps[700].guests).toMatchObject([{ name: 'Grandpa Lim' }]);
  });

for (const [treatment, match] of [
  ['off', 'rsvps'],
  ['on', 'addChildIntoRsvpList'],
]) {
  test(`a reply whose answer got lost is saved once, ${match}`, async ({ page, signIn, backend }) => {
    await backend.control(
      'data',
      { flags: { ms_phase_2d_event_resource_parent_disabled: treatment } },
      'PATCH',
    );
    await signIn();
    await openPicnic(page);
    await typeGuest(page);
    await answerSave(page, async route => {
      await route.fetch();
      await route.abort();
    });
    await press(page, 'SAVE RSVP');
    await expect(page.getByRole('button', { name: 'CHANGE RSVP' })).toBeVisible();
    const { rsvps } = await backend.control('data');
    expect(rsvps[700].guests).toHaveLength(1);
    const sent = (await backend.requests(match)).filter(({ method }) => method === 'POST');
    expect(sent).toHaveLength(1);
  });
}

for (const hasCrossedOut of [false, true])
  test(`"no guests" leaves whom the other parent has just added${hasCrossedOut ? ', though both cross out the same guest' : ''}`, async ({
    page,
    signIn,
    backend,
  }) => {
    await signIn();
    await openFromMenu(page, 'Events');
    await press(page, 'Show All (5)');
    await press(page, /Little concert/);
    await press(page, 'CHANGE RSVP');
    await expect(page.getByRole('group', { name: 'Guest 1' }).getByText('Grandparent')).toBeVisible();
    await page.getByRole('radio', { name: 'No' }).click();
    const { rsvps } = await backend.control('data');
    const { ID, guests } = Object.values<any>(rsvps).find(({ fkEvent }) => fkEvent === 2);
    const uncle = { ...guests[0], ID: 901, name: 'Uncle Raj' };
    const now = hasCrossedOut ? [uncle] : [...guests, uncle];
    await backend.control('data', { rsvps: { [ID]: { guests: now } } }, 'PATCH');
    await press(page, 'SAVE RSVP');
    await expect(page.getByRole('button', { name: 'CHANGE RSVP' })).toBeVisible();
    expect((await backend.control('data')).rsvps[ID].guests).toEqual([uncle]);
  });

test('what the parent changes is held against what the other parent and the school have changed since', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openFromMenu(page, 'Events');
  await press(page, 'Show All (5)');
  await press(page, /Little concert/);
  await press(page, 'CHANGE RSVP');
  await expect(page.getByRole('button', { name: 'Yes', pressed: true })).toBeEnabled();
  await press(page, 'Remove Guest 1');
  const { rsvps } = await backend.control('data');
  const { ID, guests } = Object.values<any>(rsvps).find(({ fkEvent }) => fkEvent === 2);
  const reply = async () => (await backend.control('data')).rsvps[ID];
  await page.getByRole('radio', { name: 'No' }).click();

  // The father has said "No": taking a guest off doesn't make Ann attend again.
  await backend.control('data', { rsvps: { [ID]: { status: 'not_attending', guests: [] } } }, 'PATCH');
  await press(page, 'SAVE RSVP');
  await expect(page.getByText('The reply to this event has changed meanwhile.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'No', pressed: true })).toBeVisible();
  expect(await reply()).toMatchObject({ status: 'not_attending' });
  await press(page, 'Yes');
  await press(page, 'SAVE RSVP');
  await expect(page.getByText('Your reply has been saved.')).toBeVisible();
  expect(await reply()).toMatchObject({ status: 'attending', guests: [] });

  // A guest isn't exchanged for one whom the centre no longer takes.
  const uncle = { ...guests[0], ID: 901, name: 'Uncle Raj' };
  const aunt = { ...guests[0], ID: 902, name: 'Aunt Devi' };
  await backend.control('data', { rsvps: { [ID]: { guests: [uncle, aunt] } } }, 'PATCH');
  await press(page, 'Close');
  await press(page, /Little concert/);
  await press(page, 'CHANGE RSVP');
  await press(page, 'Remove Guest 1');
  await press(page, 'Add Guest');
  await fillGuest(page, 'Guest 2');
  await backend.control('data', { events: { 2: { guestCountLimit: 1 } } }, 'PATCH');
  await press(page, 'SAVE RSVP');
  await expect(page.getByText('Guest limit exceeded. Please try again.')).toBeVisible();
  expect((await reply()).guests).toEqual([uncle, aunt]);

  await backend.control('data', { events: { 2: { status: 'cancelled' } } }, 'PATCH');
  await press(page, 'SAVE RSVP');
  await expect(page.getByText('This event has been cancelled.')).toHaveCount(2);
  await expect(page.getByRole('button', { name: 'SAVE RSVP' })).toHaveCount(0);
});

test('with another child chosen on the open event, "No" is said for that child alone', async ({
  page,
  signIn,
  backend,
}) => {
  await backend.control('data', { rsvps: { 700: { status: 'attending' } } }, 'PATCH');
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/DetailScreen/1/1');
  await expect(page.getByRole('button', { name: 'CHANGE RSVP' })).toBeVisible();
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/DetailScreen/2/1');
  await expect(page.getByText('Ben Tan', { exact: true }).filter({ visible: true })).toBeVisible();
  await press(page, 'No');
  await press(page, 'SAVE RSVP');
  await expect(page.getByText('Not Attending')).toBeVisible();
  const { rsvps } = await backend.control('data');
  expect([rsvps[700], rsvps[701]]).toMatchObject([{ status: 'attending' }, { status: 'not_attending' }]);
});

test('an event that cannot be loaded never shows as the one before', async ({ page, signIn, backend }) => {
  await signIn();
  await openPicnic(page);
  await expect(page.getByText('Would your child be joining us?')).toBeVisible();
  await press(page, 'Close');
  await backend.control('faults', { match: '2', status: 500, times: 99 });
  await press(page, /Little concert/);
  await expect(page.getByRole('heading', { name: 'Little concert' })).toBeVisible();
  const again = page.getByRole('button', { name: 'There is an error. Please try again.' });
  await expect(again).toBeVisible();
  await expect(
    page.getByRole('heading', { name: 'Family picnic' }).and(page.locator(':visible')),
  ).toHaveCount(0);
  await expect(page.getByText('Would your child be joining us?')).toBeHidden();

  // The calendar doesn't know whether guests may come.
  await press(page, 'Close');
  await openFromMenu(page, 'Calendar');
  await press(page, /Little concert/);
  await expect(again).toBeVisible();
  await expect(page.getByText('Guests')).toBeVisible();
  await expect(page.getByText('Not Allowed')).toBeHidden();
});

test('an event can be asked for again when the service was too busy for its photos', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await backend.control('faults', { match: 'photos', status: 429 });
  await openPicnic(page);
  await press(page, 'There is an error. Please try again.');
  await expect(page.getByText('Would your child be joining us?')).toBeVisible();

  await backend.control('data', { events: { 1: null } }, 'PATCH');
  await comeBack(page);
  await expect(page.getByText(/It may have been cancelled/)).toBeVisible();
});

async function pickDay(page: Page, field: string, day: string) {
  await page.getByRole('button', { name: new RegExp(`^${field}`) }).click();
  await page.locator('input[type=date]').fill(day);
  await press(page, 'Select');
}

async function openLeaveForm(page: Page) {
  await openFromMenu(page, 'Calendar');
  await press(page, 'Add');
  await press(page, 'Add Leave');
  await expect(page.getByText('When will your child be away?')).toBeVisible();
}

async function chooseReason(page: Page, reason: string) {
  await page.getByRole('button', { name: /^Reasons/ }).click();
  await page.getByRole('checkbox', { name: reason }).click();
  await page.keyboard.press('Escape');
}

const dayText = (date: Date) => date.toLocaleDateString('sv');

test('a leave is applied for, seen in the calendar and cancelled; others stay', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openLeaveForm(page);
  const today = dayText(new Date());
  await pickDay(page, 'From', today);
  await pickDay(page, 'To', today);
  await chooseReason(page, 'Other reasons');
  await press(page, 'Submit');
  await expect(page.getByText('Your request has been submitted successfully.')).toBeVisible();
  await press(page, /Other reasons.*Ann Tan/);
  await press(page, 'CANCEL LEAVE');
  await expect(page.getByText('Leave application cancelled.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Open the calendar' })).toBeVisible();
  await expect(page.getByRole('button', { name: /Other reasons/ })).toHaveCount(0);

  await press(page, 'Open the calendar');
  await press(page, 'Next month');
  await page.getByRole('button', { name: /^\D*10 / }).click();
  await expect(page.getByRole('button', { name: /Family holiday.*Ann Tan/ })).toBeVisible();
  expect(await backend.requests('applyChildLeave')).toHaveLength(1);
});

/** The first request that holds this text arrives, but its reply doesn't, nor any other until the network is back. */
async function loseNetworkAfter(page: Page, text: string) {
  let state: 'there' | 'gone' | 'back' = 'there';
  await page.route('**/*', async route => {
    if (state === 'there' && route.request().postData()?.includes(text)) {
      state = 'gone';
      await route.fetch();
    }
    return state === 'gone' ? route.abort() : route.fallback();
  });
  return () => void (state = 'back');
}

test('what was sent as the network went is not made again by a second press', async ({
  page,
  signIn,
  backend,
}) => {
  test.slow();
  await signIn();
  await openPicnic(page);
  await typeGuest(page);
  let comeBackToNetwork = await loseNetworkAfter(page, 'Grandpa Lim');
  const save = page.getByRole('button', { name: 'SAVE RSVP' });
  await press(page, 'SAVE RSVP');
  await expect(save).toBeDisabled();
  await expect(save).toBeEnabled({ timeout: 20_000 });
  comeBackToNetwork();
  await press(page, 'SAVE RSVP');
  await expect(page.getByRole('button', { name: 'CHANGE RSVP' })).toBeVisible();
  expect((await backend.control('data')).rsvps[700].guests).toHaveLength(1);

  await press(page, 'Close');
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await openLeaveForm(page);
  const today = dayText(new Date());
  await pickDay(page, 'From', today);
  await pickDay(page, 'To', today);
  await chooseReason(page, 'Sick leave');
  comeBackToNetwork = await loseNetworkAfter(page, 'mutation applyChildLeave');
  const submit = page.getByRole('button', { name: 'Submit' });
  await submit.click();
  await expect(submit).toBeDisabled();
  await expect(submit).toBeEnabled({ timeout: 20_000 });
  comeBackToNetwork();
  await submit.click();
  await expect(page.getByText('Your request has been submitted successfully.')).toBeVisible();
  const { leaves } = await backend.control('data');
  expect(Object.values<any>(leaves).filter(({ from }) => from === today)).toHaveLength(1);
});

const follow = (page: Page, path: string) =>
  openLink(page, `OVMoreOptionsNavigator/OVMoreOptionRoutes/${path}`);

test('a half-filled leave comes back with its child from a link', async ({ page, signIn }) => {
  const isFor = (child: string) =>
    expect(page.getByRole('button', { name: `Switch child, now ${child}` })).toBeVisible();
  await signIn();
  await openLeaveForm(page);
  const comment = page.getByLabel('Comments');
  await comment.fill('Back on Tuesday');
  await follow(page, 'Health/2');
  await isFor('Ben Tan');
  await press(page, 'Back');
  await isFor('Ann Tan');
  await expect(comment).toHaveValue('Back on Tuesday');
});

test('a half-filled leave of a child who has left meanwhile is not handed on to a sibling', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openLeaveForm(page);
  const comment = page.getByLabel('Comments');
  await comment.fill('Back on Tuesday');
  const left = { enrolmentStatus: 'withdrawn', fkClass: null, fkLevel: null, fkCentre: null };
  await backend.control('data', { children: { 1: left } }, 'PATCH');
  await comeBack(page);
  await expect(page.getByRole('button', { name: /^Switch child, now (Ben|Cai) Tan/ })).toBeVisible();
  await expect(comment).toHaveValue('');
});

test('a half-filled reply comes back with its child from links to events', async ({ page, signIn }) => {
  await signIn();
  await expect(page.getByText('Welcome back,')).toBeVisible();
  await follow(page, 'DetailScreen/1/1');
  await press(page, 'Yes');
  await page.getByRole('radio', { name: 'Yes' }).click();
  const guest = page.getByRole('group', { name: 'Guest 1' });
  await guest.getByLabel('Name').fill('Grandpa Lim');
  const isAnns = async () => {
    await expect(guest.getByLabel('Name')).toHaveValue('Grandpa Lim');
    await expect(page.getByText('Ann Tan').filter({ visible: true })).toBeVisible();
  };

  await follow(page, 'DetailScreen/1/2');
  await expect(page.getByRole('heading', { name: 'Little concert' })).toBeVisible();
  await press(page, 'Close');
  await isAnns();
  // The same event, for her brother.
  await follow(page, 'DetailScreen/2/1');
  await expect(page.getByText('Ben Tan').filter({ visible: true })).toBeVisible();
  await expect(guest).toBeHidden();
  await press(page, 'Close');
  await isAnns();
});

test('reasons for a leave that could not be had are asked for again when the list opens', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  const body = { errors: [{ message: 'no types today' }] };
  await backend.control('faults', { match: 'findAllLeaveType', status: 200, body, times: 4 });
  await openLeaveForm(page);
  await expect(page.getByText('No types today')).toBeVisible();
  await chooseReason(page, 'Sick leave');
});

test('a leave asks for what is missing, and before a whole month without a day at school', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openLeaveForm(page);
  await press(page, 'Submit');
  await expect(page.getByText('Required')).toHaveCount(3);

  await pickDay(page, 'From', '2024-02-01');
  await pickDay(page, 'To', '2024-02-29');
  await chooseReason(page, 'Sick leave');
  await press(page, 'Submit');
  await expect(page.getByText(/^Minimum of 1 day attendance/)).toBeVisible();
  await press(page, 'CANCEL');
  expect(await backend.requests('applyChildLeave')).toHaveLength(0);

  await backend.control('data', { leaveRefusal: 'no quota' }, 'PATCH');
  await pickDay(page, 'From', '2024-03-01');
  await pickDay(page, 'To', '2024-04-30');
  await press(page, 'Submit');
  await expect(page.getByText('Server error occurred while applying leave : No quota')).toBeVisible();
  await expect(page.getByRole('button', { name: 'From, 01-03-2024' })).toBeVisible();
});

test('the calendar goes on over the turn of the year, leaves included, also for another child', async ({
  page,
  signIn,
  backend,
}) => {
  const year = new Date().getFullYear();
  await page.clock.setFixedTime(new Date(`${year}-12-28T09:00:00+08:00`));
  const { holidays, leaves, events } = await backend.control('data');
  const on = (day: string) => ({ from: day, to: day });
  const none = Object.fromEntries(Object.keys(events).map(ID => [ID, null]));
  const party = { from: `${year}-12-31 10:00:00`, to: `${year + 1}-01-01 01:00:00`, title: 'Balloon party' };
  await backend.control(
    'data',
    {
      events: { ...none, 4: { ...events[4], ...party, classes: [21, 22] } },
      holidays: {
        1: { ...holidays[1], ...on(`${year}-12-30`) },
        2: { ...holidays[2], ...on(`${year + 1}-01-04`) },
      },
      leaves: {
        1: { ...leaves[1], ...on(`${year + 1}-01-20`) },
        2: { ...leaves[2], ...on(`${year + 1}-02-10`) },
      },
    },
    'PATCH',
  );
  await signIn();
  await openFromMenu(page, 'Calendar');
  const entries = page.getByRole('button', {
    name: /^(Founders|Balloon party|Staff training|Sick leave|Family holiday)/,
  });
  await expect(entries).toHaveText([/Founders/, /Balloon/, /Staff/, /Sick leave/, /Family holiday/]);
  await expect(page.getByRole('heading', { name: `February ${year + 1}` })).toBeVisible();

  await press(page, 'Open the calendar');
  await press(page, 'Next month');
  await press(page, 'Switch child, now Ann Tan');
  await press(page, /^Ben Tan/);
  await expect(page.getByRole('button', { name: /^\D*4 / })).toBeEnabled();
  await expect(entries).toHaveText([/Founders/, /Balloon/, /Staff/, /Sick leave/, /Family holiday/]);
});

test("the calendar holds all of a year's events", async ({ page, signIn, backend }) => {
  await signIn();
  const { events } = await backend.control('data');
  const year = String(new Date().getFullYear());
  const ofAnn = Object.values<any>(events).filter(
    ({ from, classes }) => from.startsWith(year) && classes.includes(21),
  );
  const oldest = ofAnn.sort((a, b) => a.from.localeCompare(b.from))[0];
  await openFromMenu(page, 'Calendar');
  await press(page, 'Go to a date');
  await page.locator('input[type=date]').fill(oldest.from.slice(0, 10));
  await press(page, 'Select');
  await expect(page.getByText(oldest.title, { exact: true })).toBeVisible();
});

test('a calendar that was left open has what the school has added, and the next morning begins with the day', async ({
  page,
  signIn,
  backend,
  atRest,
}) => {
  await page.clock.install();
  await signIn();
  await openFromMenu(page, 'Calendar');
  await expect(page.getByRole('button', { name: /Founders/ })).toBeVisible();
  const { holidays } = await backend.control('data');
  const close = (ID: number, title: string) =>
    backend.control('data', { holidays: { [ID]: { ...holidays[1], ID, title } } }, 'PATCH');
  await close(8, 'Burst pipe');
  await page.getByRole('tab', { name: 'Home', exact: true }).click();
  await page.getByRole('tab', { name: 'More options' }).click();
  await expect(page.getByRole('button', { name: /Burst pipe/ })).toBeVisible();

  // The school's notice of it leads to the page that is open.
  await close(10, 'Power cut');
  await openLink(page, 'OVMoreOptionsNavigator/OVMoreOptionRoutes/Calendar');
  await expect(page.getByRole('button', { name: /Power cut/ })).toBeVisible();

  await close(9, 'Storm warning');
  await sleepADay(page, atRest);
  await expect(page.getByRole('button', { name: /Storm warning/ })).toBeVisible();
  await press(page, 'Add');
  await press(page, 'Add Leave');
  await page.getByRole('button', { name: /^From/ }).click();
  const tomorrow = new Date(Date.now() + 86_400_000);
  await expect(page.locator('input[type=date]')).toHaveValue(dayText(tomorrow));
});

for (const treatment of ['off', 'on'])
  test(`events are those of the class in which the child is by now; GraphQL form ${treatment}`, async ({
    page,
    signIn,
    backend,
  }) => {
    const flags = { ms_phase_2d_event_resource_parent_disabled: treatment };
    await backend.control('data', { flags }, 'PATCH');
    await signIn();
    await openFromMenu(page, 'Events');
    await expect(page.getByText('Little concert').first()).toBeVisible();
    await backend.control('data', { children: { 1: { fkClass: 22 } } }, 'PATCH');
    await comeBack(page);
    await expect(page.getByText('Playgroup breakfast').first()).toBeVisible();
    await expect(page.getByText('Little concert')).toHaveCount(0);
    // Her sister's class has events all the same.
    await backend.control('data', { children: { 1: { fkClass: null } } }, 'PATCH');
    await comeBack(page);
    await expect(page.getByText('There are no Events at the moment.')).toBeVisible();
  });
