/*
 * Checks the care journal's pure functions, from the entry form to the texts on screen, without a
 * service or a store. Small builders make an entry, a form or an option with just the fields a
 * case is about, and the tables pair them with the expected result. The cases cover what an entry
 * says, who wrote it, what waits for a check-out, what is sent, and how the form reacts. Expected
 * texts are the English ones.
 */
import { now, readDate } from '../../core/dates';
import { en } from '../../i18n/tables/en';
import { installTexts } from '../../i18n/t';
import { getActivityTypeValue, getAddedUserName, getNapDetails, quantityText } from './activityTexts';
import { getConfirmationModalDetails } from './confirmation';
import {
  activityJson,
  emptyForm,
  formOf,
  isEntryOf,
  isMilkAmountValid,
  withDetail,
  type CareEntryForm,
} from './entryForm';
import { kinds, recorded, typeIdOf } from './kinds';
import { checkIfChildIsDismissed, filterCJData, requestsToShow } from './publishing';
import {
  checkIfActivityAlreadyCreatedByParent,
  mapUserDataToNotesData,
  transformStaffUserData,
} from './replies';
import type { CareJournalActivity } from './types';

// The texts must be installed before a test asks for one. The tables of cases are built earlier,
// while the module loads, so they hold plain strings.
beforeAll(() => installTexts(en));
// Some tests stop the clock; this keeps a stopped one from reaching the tests after them. `void`
// drops the returned object, as a hook should return nothing or a promise.
afterEach(() => void jest.useRealTimers());

/**
 * Taken by position, so these tests depend on the order of `recorded` and `kinds`.
 */
const [milk, solid, diaper] = recorded;
const nap = kinds[3];
/**
 * Details travel as JSON text. A string is passed on untouched, which lets a case use text that is
 * broken.
 */
const entry = (details: object | string, rest: Partial<CareJournalActivity> = {}): CareJournalActivity => ({
  id: 1,
  details: typeof details === 'string' ? details : JSON.stringify(details),
  ...rest,
});

// The JSON cut short in the fourth case loses the milk type but not the quantity, which is kept
// outside the details: "——, 90ml". Of the poo cases, one lacks the consistency and one lacks both
// parts, and no stray dash may remain.
test.each([
  [milk, entry({ milk_type: 2 }, { quantity: 120 }), 'Formula Milk, 120ml'],
  [milk, entry({ milk_type: 2 }, { quantity: 120, is_bulk: true }), 'Milk'],
  [milk, entry({}), '——'],
  [milk, entry('{"milk_type":', { quantity: 90 }), '——, 90ml'],
  [solid, entry({ type_of_meal: 3 }, { quantity: 1.5 }), 'Tea Break, 1.5 Serving'],
  [solid, entry({ type_of_meal: 2 }, { is_bulk: true }), 'Lunch'],
  [diaper, entry({}, { is_bulk: true }), 'Change'],
  [
    diaper,
    entry({ reason_for_change: 1, change_details: 2, wet_details: { wet_reason: [2, 1] } }),
    'Routine, Wet Diaper Leak / Overflow,Rashes',
  ],
  [
    diaper,
    entry({ reason_for_change: 2, change_details: 3, poo_details: { consistency: null, colour: 3 } }),
    'Change Needed, Poo - Brown',
  ],
  [
    diaper,
    entry({ reason_for_change: 1, change_details: 3, poo_details: { consistency: 1, colour: 3 } }),
    'Routine, Poo - Normal Stool - Brown',
  ],
  [diaper, entry({ reason_for_change: 1, change_details: 3 }), 'Routine, Poo'],
  [diaper, entry({ reason_for_change: 1, change_details: 1 }), 'Routine, Shower, Wipe-Down'],
])('what an entry says, %#', (kind, activity, text) => {
  // The two texts are joined without a separator because the quantity brings its own comma.
  expect(getActivityTypeValue(activity, kind) + quantityText(activity, kind)).toBe(text);
});

test('a nap without an end says so', () => {
  const half = entry({ nap_start_time: '13:05:00' });
  expect([getNapDetails(half, 'nap_start_time'), getNapDetails(half, 'nap_end_time')]).toEqual([
    '01:05 PM',
    '————— ',
  ]);
  expect(getActivityTypeValue(half, nap)).toBe('');
});

test('a name is that of whoever wrote or changed the entry', () => {
  // The staff member with id 9 is found by user id 5, since entries refer to users. A display name
  // goes before the user's own name, which serves when there is none.
  const staffUsers = transformStaffUserData({
    data: {
      5: { data: [{ staff: { id: 9, display_name: 'Teacher Joy' }, user: { id: 5, firstname: 'Joy' } }] },
      6: { data: [{ staff: { id: 8 }, user: { id: 6, firstname: 'Arun', lastname: 'Pillai' } }] },
    },
  });
  // This parent has the same id as a staff user, so a lookup in the wrong list would give the
  // wrong name.
  const users = { staffUsers, createdUsers: { data: [{ id: 5, firstname: 'Mei', lastname: 'Tan' }] } };
  const nameOf = (by: Partial<CareJournalActivity>, mode?: 'edit') =>
    getAddedUserName(entry('', by), users, mode);
  expect(nameOf({ fk_parent_user: 5 })).toBe('Mei Tan');
  expect(nameOf({ fk_staff_user: 5, updated_by: 6 })).toBe('Teacher Joy');
  expect(nameOf({ fk_staff_user: 5, updated_by: 6 }, 'edit')).toBe('Arun Pillai');
  expect(nameOf({ fk_staff_user: 7 })).toBe('');
});

test('a request names what there is of what it asks for; one that cannot be read names nothing', () => {
  // Just template 3 is known. "[7,3]" therefore keeps 3, while "[7]" has nothing left and gives
  // undefined rather than an empty list, as do the unreadable and the missing text.
  const notes = ['[7,3]', '[7]', 'seven', undefined].map((ids, id) => ({ id, note_template_ids: ids }));
  const items = mapUserDataToNotesData(notes, [], [{ id: 3, description: 'Diapers' }]);
  expect(items.map(({ replenishItems }) => replenishItems?.map(({ id }) => id))).toEqual([
    [3],
    undefined,
    undefined,
    undefined,
  ]);
});

/**
 * A function, so that the clock is read at the time of the call and not while the module loads.
 */
const today = () => now().format('YYYY-MM-DD');

test('only an entry by a parent, of today and for this child, takes the place of the day', () => {
  // The day counts as it is written, without conversion: 23:30 at -11:00 is already 10:30 UTC of
  // the next day, yet the entry must pass as today's.
  const is = (rest: Partial<CareJournalActivity>) =>
    checkIfActivityAlreadyCreatedByParent(
      { data: [entry('', { fk_child: 1, fk_parent_user: 5, date: `${today()}T23:30:00-11:00`, ...rest })] },
      1,
    );
  const yesterday = now().subtract(1, 'day').format('YYYY-MM-DD');
  expect(is({})).toBe(true);
  expect(is({ fk_parent_user: undefined })).toBe(false);
  expect(is({ fk_child: 2 })).toBe(false);
  expect(is({ date: `${yesterday}T00:00:00+08:00` })).toBe(false);
  expect(checkIfActivityAlreadyCreatedByParent(undefined, 1)).toBe(false);
  // With no child given, the entry's own child isn't compared.
  const group = { data: [entry('', { fk_child: 1, fk_parent_user: 5, date: today() })] };
  expect(checkIfActivityAlreadyCreatedByParent(group)).toBe(true);
});

describe('what the staff write today', () => {
  const day = { isAfterCheckOut: true, isToday: true, isChildDismissed: false };
  // One entry by staff and one by a parent: the parent's is never held back, so a length of 1
  // means that the staff's is waiting.
  const group = { data: [entry('', { fk_staff_user: 5 }), entry('', { fk_parent_user: 6 })] };
  // Three requests are unread by the service's figures, one of them from today. While today's
  // waits, the count is 3 - 1 = 2.
  const notes = {
    notes: {
      data: [
        { id: 1, created_at: `${today()} 08:00:00` },
        { id: 2, created_at: '2020-01-01 08:00:00' },
      ],
    },
    unacknowledged_data: { unack_note_count: 3 },
    today_unack_count: 1,
  };

  // The columns after the change are the entries shown, the requests shown and the count of unread
  // ones. On a past day the staff's entries are shown, but today's request still waits, hence 2, 1
  // and 2.
  test.each([
    ['waits for the check-out', {}, 1, 1, 2],
    ['shows after the check-out', { isChildDismissed: true }, 2, 2, 3],
    ['shows at once when the school publishes at once', { isAfterCheckOut: false }, 2, 2, 3],
    ['is no news on a past day, but its requests wait', { isToday: false }, 2, 1, 2],
    ['shows beside a past day as well', { isAfterCheckOut: false, isToday: false }, 2, 2, 3],
  ])('%s', (_, change, entries, requests, count) => {
    // Hides the imported `now` inside this test; here it is the state of the day.
    const now = { ...day, ...change };
    expect(filterCJData(group, now)).toHaveLength(entries);
    const shown = requestsToShow(notes, now);
    expect([shown.requests?.length, shown.ackCount]).toEqual([requests, count]);
  });

  test('a request that was just read is counted no more, though the figures are older', () => {
    // Reading request 2 takes one from the count, 2 - 1 = 1. Id 7 isn't among the notes, so it
    // takes nothing more.
    expect([[], [2], [2, 7]].map(read => requestsToShow(notes, day, read).ackCount)).toEqual([2, 1, 1]);
  });

  test('a check-out counts once it is verified', () => {
    // The check-in is verified in both cases, so a verified record of the wrong type would be
    // noticed.
    const records = (status_string: string) => [
      { type_string: 'check_in', status_string: 'verified' },
      { type_string: 'check_out', status_string },
    ];
    expect(checkIfChildIsDismissed(records('pending'))).toBe(false);
    expect(checkIfChildIsDismissed(records('verified'))).toBe(true);
  });
});

/**
 * The feed time is filled in for each kind, as the time sent and the next due time are both worked
 * out from it.
 */
const form = (entries: Partial<CareEntryForm>) => ({ ...emptyForm, feedTime: '08:05 AM', ...entries });
const option = (id: number, name: string, value: string | number = name) => ({ id, name, value });

// An amount typed as "0120" is sent as the number 120, and the consistency with id 0 is sent as 1.
// Rashes ticked beside a poo are left out, since they belong to a wet diaper. An untouched diaper
// form sends its time but no reason, and a colour not chosen is sent as null.
test.each([
  [milk, {}, { feed_time: '08:05:00' }],
  [
    milk,
    { milkAmount: '0120', milkType: option(2, 'Formula Milk') },
    { feed_time: '08:05:00', amount_of_milk: 120, milk_type: 2 },
  ],
  [
    solid,
    { mealType: option(2, 'Lunch'), mealServing: option(5, '0.25', 0.25) },
    { feed_time: '08:05:00', type_of_meal: 2, serving: 0.25 },
  ],
  [diaper, {}, { diaper_change_time: '08:05:00' }],
  [
    diaper,
    { isWetCheck: true, rashesCheck: true, othersCheck: true },
    {
      reason_for_change: 1,
      change_details: 2,
      diaper_change_time: '08:05:00',
      wet_details: { wet_reason: [2, 3] },
    },
  ],
  [
    diaper,
    { pooCheck: true, rashesCheck: true, consistency: option(0, 'Normal Stool') },
    {
      reason_for_change: 1,
      change_details: 3,
      diaper_change_time: '08:05:00',
      poo_details: { consistency: 1, colour: null },
    },
  ],
])('what is sent, and comes back into the form, %#', (kind, entries, details) => {
  // The next due time takes its date from the clock, so the clock is stopped: 08:05 and three
  // hours make 11:05 on that day.
  jest.useFakeTimers({ now: readDate('2026-05-01 07:00:00').toDate() });
  const sent = activityJson(form(entries), kind);
  expect(sent).toEqual({ ...details, next_due: '2026-05-01 11:05:00' });
  // There and back: what was sent is read into a form, and that form must send the same again. A
  // field lost on the way in would show up here.
  expect(activityJson(formOf(entry(sent)), kind)).toEqual(sent);
  expect(isEntryOf(entry(sent), form(entries), kind)).toBe(true);
});

test("the other parent's feed of the same minute, without an amount, isn't the one that was entered", () => {
  // Both feeds are at 08:05 and differ in the amount alone, so the time isn't enough to recognise
  // an entry.
  const theirs = entry(activityJson(form({}), milk));
  expect(isEntryOf(theirs, form({ milkAmount: '120' }), milk)).toBe(false);
});

test('three hours after a late feed is tomorrow', () => {
  // The last day of April, so that 23:15 and three hours crosses a month as well as midnight, to
  // 02:15 on 1 May.
  jest.useFakeTimers({ now: readDate('2026-04-30 07:00:00').toDate() });
  expect(activityJson(form({ feedTime: '11:15 PM' }), milk)).toEqual({
    feed_time: '23:15:00',
    next_due: '2026-05-01 02:15:00',
  });
});

test('one change detail at a time, and a second tap takes it back', () => {
  // Choosing poo clears wet but leaves the ticked rashes in the form; they are dropped when the
  // entry is sent, not here.
  const wet = withDetail(form({ rashesCheck: true }), 'isWetCheck');
  const poo = withDetail(wet, 'pooCheck');
  expect([wet.isWetCheck, poo.isWetCheck, poo.pooCheck, poo.rashesCheck]).toEqual([true, false, true, true]);
  expect(withDetail(poo, 'pooCheck').pooCheck).toBe(false);
});

// Whole numbers from 1 to 9999 pass, with leading zeros allowed.
test.each(['1', '0010', '9999'])('%s ml is an amount', text => expect(isMilkAmountValid(text)).toBe(true));
// A space in front isn't trimmed away, and a digit of another script, here an Arabic-Indic three,
// doesn't count. `%j` prints the text in quotes, which makes the space visible in the test's name.
test.each(['0', '10000', '12.5', '-3', ' 5', '٣'])('%j ml is none', text =>
  expect(isMilkAmountValid(text)).toBe(false),
);

test('the question names what was entered, and nothing else', () => {
  // The cast widens the default from the diaper kind to any recorded one, so that `solid` can be
  // passed too.
  const lines = (entries: Partial<CareEntryForm>, kind = diaper as (typeof recorded)[number]) =>
    getConfirmationModalDetails(form(entries), kind, 'Ann Tan').map(line => line.join(': '));
  // The whole list is compared, so a line for a field left empty would fail the test.
  expect(lines({})).toEqual(['Child: Ann Tan', 'Change Time: 08:05 AM']);
  expect(lines({ isWetCheck: true })).toContain('Change Details: Wet');
  expect(lines({ mealServing: option(2, '1.5', 1.5) }, solid)).toContain('Servings: 1.5');
});

test("the service's own ids go before ours", () => {
  // The service may send its id as text; "12" has to come out as the number 12.
  expect(typeIdOf(solid, [{ id: '12', label: 'solid_feed' }])).toBe(12);
  // Neither item is labelled as milk, and the one without a label must not match by accident, so
  // the app's own id 1 is used.
  expect(typeIdOf(milk, [{ id: 12, label: 'solid_feed' }, { id: 7 }])).toBe(1);
});
