/*
 * Runs the leave actions against the real store, with `fetch` replaced by a function that picks a
 * prepared reply by the GraphQL field in the query. One test cancels a leave and looks at the
 * calendar in the store; the other loses the reply to an application and expects the leave to be
 * found in the list.
 */
import { setAuthToken } from '../../../core/storage';
import { common } from '../../../i18n/tables/en/common';
import { error } from '../../../i18n/tables/en/error';
import { installTexts } from '../../../i18n/t';
import { store } from '../../../state/store';
import { getLeavesForCalendar } from './calendar';
import { applyLeave, changeLeaveStatus } from './leave';

/**
 * Replies by field name. The fake `fetch` reads them at each call, so a test can change them
 * between two actions.
 */
let answers: Record<string, object>;

beforeEach(async () => {
  installTexts({ common, error });
  await setAuthToken('token');
  globalThis.fetch = (async (_: string, { body }: { body: string }) => {
    // The bracket belongs to the search: a field counts only where its arguments follow. A query
    // without a prepared reply gets empty data.
    const field = Object.keys(answers).find(name => JSON.parse(body).query.includes(`${name}(`)) ?? '';
    return new Response(JSON.stringify(answers[field] ?? { data: {} }));
  }) as typeof fetch;
});

const leave = (ID: number, day: string) => ({ leave: { ID, from: day, to: day }, start: day, end: day });

test('a cancelled leave goes from the calendar; one that stays says so', async () => {
  const march = [leave(1, '2024-03-05 00:00:00'), leave(2, '2024-03-06 00:00:00')];
  answers = { findLeaves: { data: { findLeaves: { data: march } } }, modifyLeaveStatus: { data: {} } };
  await store.dispatch(getLeavesForCalendar('2024-03-05'));
  // Without `fromDate` the month isn't loaded again after the change, so leave 1 can go from the
  // store only through `leavesCleared`.
  const request = { IDLeave: 1, status: 'cancelled' } as const;
  expect(await store.dispatch(changeLeaveStatus(request))).toBeUndefined();
  expect(store.getState().error.errorMessage).toBe('There is an error. Please try again.');

  answers.modifyLeaveStatus = { data: { modifyLeaveStatus: { ID: 1, status: 'cancelled' } } };
  expect(await store.dispatch(changeLeaveStatus(request))).toMatchObject({ ID: 1 });
  expect(Object.keys(store.getState().calendar.leaves)).toEqual(['2024-03-06']);
});

test('after a lost reply only what agrees with all that was sent is the leave of this parent', async () => {
  const sent = {
    IDChild: 1,
    remark: 'Fever',
    leaveTypeCode: 'sick',
    fromDate: '2024-03-05',
    toDate: '2024-03-05',
  };
  const hers = {
    ...leave(8, '2024-03-05 00:00:00').leave,
    ...{ child: { ID: 1 }, remark: 'Fever', leaveType: { leaveTypeCode: 'sick' } },
  };
  // Same child and same days, but another remark and type. It stands first in the list, so a match
  // by days alone would resolve to 7.
  const theirs = { ...hers, ID: 7, remark: '', leaveType: { leaveTypeCode: 'other' } };
  let stored: object[] = [];
  const { fetch } = globalThis;
  globalThis.fetch = (async (url: string, init: { body: string }) => {
    if (!init.body.includes('findLeaves(')) throw new TypeError('Network request failed');
    answers = { findLeaves: { data: { findLeaves: { data: stored.map(each => ({ leave: each })) } } } };
    // Filled only after this answer was built: the first look at the leaves finds none, the later
    // ones find both. The other way round, leave 8 would seem to have been there before the
    // application.
    stored = [theirs, hers];
    return fetch(url, init as RequestInit);
  }) as typeof fetch;
  expect(await store.dispatch(applyLeave(sent))).toMatchObject({ ID: 8 });
});
