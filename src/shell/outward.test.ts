/*
 * Calls actions against a faked `fetch` and checks both the request that leaves and the answer
 * that the caller gets. Each row of the tables is one such call, with the flag treatment under
 * which it runs: the 'on' rows expect a GraphQL operation, the 'off' rows a path. The rows share
 * one store, while `fetch` and the flag client are replaced before each call. A last test covers a
 * check-in whose request fails.
 */
import { FeatureFlagSdk } from '../core/flags';
import { activeChildFound } from '../state/coreSlices';
import { store } from '../state/store';
import * as actions from './actions';

// The phone's own database.
jest.mock('../platform/chat/cache', () => ({}));

const { dispatch } = store;
/**
 * A loosely typed copy, because a row's arguments are `unknown`; the names in the rows are still
 * checked through `Name`.
 */
const index: Record<string, any> = { ...actions };

type Name = keyof typeof actions;
type Call = [action: Name, ...args: unknown[]];

/** How an action is called, what it then has to send, what comes back, and what the caller gets of that. */
interface Row {
  /**
   * Given for every flag that is asked for, whatever its name.
   */
  treatment: 'on' | 'off';
  call: Call;
  /** An operation or a path, with its variables or its body. */
  request: [name: string, body?: unknown];
  reply: object;
  answer: unknown;
}

/**
 * Without an `answer` of its own, a row expects the reply to reach the caller unchanged.
 */
const graphQL = (call: Call, request: [string, object], data: object, answer: unknown = { data }): Row => ({
  treatment: 'on',
  call,
  request,
  reply: { data },
  answer,
});

/**
 * Here the answer has to be spelled out, because the reply is reshaped: `{ totalCount: 5 }` comes
 * back under the operation's name, with an empty `data` list added.
 */
const service = (call: Call, request: Row['request'], reply: object, answer: unknown): Row => ({
  treatment: 'off',
  call,
  request,
  reply,
  answer,
});

const CHECK_IN = { idChildren: [1], idCentre: 12, checkInOutType: 'check_in' };
/**
 * The part of the body that both check-in rows share; they differ in who is named and in the key
 * that holds 'qr_code'.
 */
const CHECKED_IN = { centre_id: 12, check_in_out_type: 'check_in', child_ids: [1] };

const home: Row[] = [
  service(
    ['msGetHomeFeedV2', dispatch, { childIdList: [1], page: 2 }],
    [
      '/class-activity/get-home-feed-v2?page=2&perPage=20&customSort=-pinned,-published_at',
      { child_ids: [1], data_type: [] },
    ],
    { totalCount: 5 },
    { data: { getHomefeedV2: { totalCount: 5, data: [] } } },
  ),
  service(
    ['msGetHomeFeedMigratedV2', dispatch, { childIdList: [1] }],
    [
      '/class-activity/get-observation-home-feed-migrated-v2?page=1&perPage=20',
      { activity_types: ['varnelle'], child_id_list: [1] },
    ],
    { totalCount: 5 },
    { data: { getObservationHomeFeedMigratedV2: { totalCount: 5, data: [] } } },
  ),
  service(
    ['msFetchClassActivityImages', dispatch, { idChildren: [1] }],
    [
      '/class-activity/find-class-activities?page=1&perPage=20&sort=-published_at',
      { types: [], child_ids: [1], tag_ids: [], class_ids: [], status: [] },
    ],
    { totalCount: 5 },
    { data: { findClassActivities: { totalCount: 5, data: [] } } },
  ),
  service(['msLikeOrUnlikeClassActivity', dispatch, 4], ['/class-activity/like-or-unlike/4'], {}, true),
  graphQL(
    ['getHomeFeedV2', { schoolId: 3 }],
    ['getHomefeedV2', { schoolId: 3, childIdList: [], dataTypeList: [], page: 1, perPage: 20 }],
    { getHomefeedV2: { totalCount: 0 } },
  ),
];

/**
 * A bare value in the filter goes out as a list of conditions: `fkChild: 1` becomes `[{ eq: 1 }]`.
 */
const attendance: Row[] = [
  service(
    ['addChildCheckInCheckOut', { ...CHECK_IN, droppedBy: 7 }],
    ['/check-in-out/child/add-child-check-in-out', { ...CHECKED_IN, dropped_by: 7, source: 'qr_code' }],
    { value: true },
    { data: { addChildCheckInCheckOut: true } },
  ),
  service(
    ['addChildCheckInCheckOutByGuardian', { dto: { ...CHECK_IN, guardianID: 8 } }],
    [
      '/check-in-out/child/guardian-add-child-check-in-out',
      { ...CHECKED_IN, guardian_id: 8, check_in_out_source: 'qr_code' },
    ],
    { value: true },
    { data: { guardianAddChildCheckInCheckOut: true } },
  ),
  service(
    ['getClassAttendance', { filter: { fkChild: 1 }, date: '2025-03-31' }],
    [
      '/attendance/get-class-attendance',
      {
        idClasses: [],
        date: '2025-03-31',
        filter: { fkChild: [{ eq: 1 }] },
        pagination: { sort: ['-date'] },
      },
    ],
    { totalCount: 0, data: [] },
    { data: { getClassAttendance: { totalCount: 0, data: [] } } },
  ),
];

/**
 * Collects all requests of a row, since an action may send others besides the expected one.
 */
let asked: Row['request'][];

test.each([...home, ...attendance])('$call.0', async ({ treatment, call, request, reply, answer }) => {
  asked = [];
  global.fetch = (async (address: string, { body }: { body?: string }) => {
    const sent = body && JSON.parse(body);
    // A request without a query gives no match here, so its name falls back to the path after
    // '/v1'.
    const operation = /^\s*(?:query|mutation) (\w+)/.exec(sent?.query)?.[1];
    const name = operation ?? decodeURIComponent(address).split('/v1').at(-1)!;
    // A request without a body is recorded by its name alone, as the row for 'like-or-unlike/4'
    // expects.
    asked.push([name, ...(sent ? [sent.variables ?? sent] : [])] as Row['request']);
    // Any other request gets an empty result, so only the expected one can bring the row's reply.
    return new Response(JSON.stringify(name === request[0] ? reply : { data: {} }));
  }) as typeof fetch;
  FeatureFlagSdk.client = { getTreatment: () => treatment, getAttributes: () => ({}) } as any;
  dispatch(activeChildFound({ value: { data: 1, error: null } }));

  const [name, ...args] = call;
  const made = index[name](...args);
  // Some actions return a function for the store to run, others their result directly.
  expect(await (typeof made === 'function' ? dispatch(made) : made)).toEqual(answer);
  expect(asked).toContainEqual(request);
});

test('a check-in whose reply is lost counts when the child is there now', async () => {
  // Handed out in order: the first look at the child finds no record, the second finds the
  // check-in.
  const recordsNow = [[], [{ ID: 5, type: 'check_in' }]];
  global.fetch = (async (_: string, { body }: { body: string }) => {
    // Every request but the look at the children fails, the check-in itself included.
    if (!body.includes('findAllChildrenByParent')) throw new Error('Lost');
    const data = [{ ID: 1, checkInOuts: { data: recordsNow.shift() } }];
    return new Response(JSON.stringify({ data: { findAllChildrenByParent: { data } } }));
  }) as typeof fetch;
  FeatureFlagSdk.client = { getTreatment: () => 'on', getAttributes: () => ({}) } as any;
  const checkIn: any = actions.addChildCheckInCheckOut(CHECK_IN as any);
  // The same answer as after a check-in whose reply arrived.
  expect(await dispatch(checkIn)).toEqual({ data: { addChildCheckInCheckOut: true } });
});
