/*
 * Runs the two leave actions against the store, with `fetch` replaced by a stub that answers
 * whatever `data` holds. A test therefore sets `data` first and dispatches afterwards, and can
 * change the answer between two dispatches. The registered `goBack` mock shows whether a change
 * led to navigation.
 */
import { register } from '../../core/registry';
import { setAuthToken } from '../../core/storage';
import { store } from '../../state/store';
import { getValidateLeaveDates, modifyLeaveStatus } from './leave';

const { dispatch, getState } = store;
let data: object;

beforeEach(async () => {
  await setAuthToken('token');
  // `data` is read when the request is made, not when the stub is installed.
  globalThis.fetch = (async () => new Response(JSON.stringify({ data }))) as typeof fetch;
});

test('a change leads back once it was made', async () => {
  const goBack = jest.fn();
  register({ goBack });
  const request = { IDLeave: 1, status: 'cancelled' } as const;
  // An answer without the operation's field must count as a change that wasn't made.
  data = {};
  expect(await dispatch(modifyLeaveStatus(request))).toBeUndefined();
  expect(goBack).not.toHaveBeenCalled();
  data = { modifyLeaveStatus: { ID: 1, status: 'cancelled' } };
  expect(await dispatch(modifyLeaveStatus(request))).toMatchObject({ ID: 1 });
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('without invalid dates in the answer there are none', async () => {
  const days = { fromDate: '2024-03-05', toDate: '2024-03-06', childId: 1 };
  data = { validateLeaveDates: { invalidDates: ['2024-03-05'] } };
  await dispatch(getValidateLeaveDates(days));
  expect(getState().calendar.validateLeaveDates).toEqual(['2024-03-05']);
  data = { validateLeaveDates: {} };
  expect(await dispatch(getValidateLeaveDates(days))).toEqual([]);
  expect(getState().calendar.validateLeaveDates).toEqual([]);
});
