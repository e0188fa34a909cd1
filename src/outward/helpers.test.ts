/*
 * Checks the helpers that need a clock, a reply or storage. The pure ones are driven by tables of
 * input and outcome, `ktRequest` through a replaced `fetch`. The tests of children and school each
 * read once before they store anything, so their keys must be unset when they start.
 */
import { Config } from '../core/config';
import { setAuthToken, setSchoolConfigPersistStorage } from '../core/storage';
import type { ChildRelation } from '../core/types';
import {
  getSchoolIdByConfigOrStorage,
  handleResponse,
  isToday,
  isValidChild,
  ktRequest,
  setValidChildren,
} from './helpers';

// The table below freezes the clock, and the later tests await storage and replies that may need
// real timers.
afterEach(() => void jest.useRealTimers());

test.each([
  ['09 Mar 2023', false],
  ['10 Mar 2023', true],
  ['11 Mar 2023', true],
  ['12 Mar 2023', false],
  ['', false],
])('on 10 March, %s is today: %s', (day, expected) => {
  // Noon, in local time, is 12 hours from both midnights, so the 10th and the 11th each differ by
  // no whole day, while the 9th and the 12th are 36 hours off.
  jest.useFakeTimers({ now: new Date('2023-03-10T12:00') });
  expect(isToday(day)).toBe(expected);
});

const unclear = { success: false, data: null, error: ['Something went wrong'] };
test.each([
  [{ data: { ok: 1 } }, { success: true, data: { ok: 1 }, error: null }],
  [{ data: { error: 'no' } }, { success: false, data: null, error: 'no' }],
  [
    { data: null, errors: [{ message: 'no' }] },
    { success: false, data: null, error: [{ message: 'no' }] },
  ],
  [{}, unclear],
  ['<html>', unclear],
  [null, unclear],
])('the body %j is read as %j', (data, outcome) => {
  expect(handleResponse({ data })).toEqual(outcome);
});

test('a posted operation never fails: a server error is its outcome', async () => {
  const fetched = jest.fn(async () => new Response('oops', { status: 500 }));
  globalThis.fetch = fetched as typeof fetch;
  await setAuthToken('token');
  const data = { query: 'query a($id: Int) { a(id: $id) }', variables: { id: 1 } };
  expect(await ktRequest({ method: 'POST', data })).toEqual({
    success: false,
    data: null,
    error: ['Network error: Response not successful: Received status code 500'],
  });
  // The body is the operation unchanged, and the token stored above comes back as the header.
  expect(fetched).toHaveBeenCalledWith(
    Config.API_URL,
    expect.objectContaining({
      body: JSON.stringify(data),
      headers: { 'content-type': 'application/json', authorization: 'Bearer token' },
    }),
  );
});

test('a child counts as valid once it was stored as such', async () => {
  expect(await isValidChild(1)).toBe(false);
  await setValidChildren([{ child: { ID: 1 } } as ChildRelation]);
  expect(await isValidChild(1)).toBe(true);
});

test("the school is the stored settings', else the build's", async () => {
  expect(await getSchoolIdByConfigOrStorage()).toBe(1);
  await setSchoolConfigPersistStorage({ data: [{ school: { ID: 2 } }] });
  expect(await getSchoolIdByConfigOrStorage()).toBe(2);
});
