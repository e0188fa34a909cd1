/*
 * Runs requests from `askEitherForm`, `askGraphQL` and `sendChange` down to a replaced `fetch`,
 * and checks what the caller gets, what the parent is told and what the log holds. The flag client
 * is replaced too: "on" leads to the GraphQL form, "off" to the service. `answers` is shared
 * between the tests and the `fetch` of the first `beforeEach`, so a test fills it before it asks.
 * Tests of lost replies put in a `fetch` of their own, and those that depend on time use a fake
 * clock.
 */
import { installTexts } from '../i18n/t';
import { askEitherForm, askGraphQL, sendChange } from './ask';
import { newRecord } from './findOut';
import { FeatureFlagSdk } from './flags';
import { register } from './registry';
import { makeServiceClient } from './service';
import { setAuthToken } from './storage';

let answers: { status: number; body: object }[];

beforeEach(async () => {
  globalThis.__monitoring = [];
  await setAuthToken('token');
  globalThis.fetch = (async () => {
    // Answers are used up in order, but the last one stays and serves whatever is asked after it,
    // so a repeated request still gets a reply.
    const { status, body } = answers.length > 1 ? answers.shift()! : answers[0];
    return new Response(JSON.stringify(body), { status });
  }) as typeof fetch;
});

/**
 * Asks one question with the given treatment and gives back its result beside the banners that
 * were shown. Actions that show nothing, such as hiding a banner, are not counted.
 */
const asked = async (treatment: string, isQuiet = false) => {
  const banners: string[] = [];
  const dispatch: any = (action: any) =>
    action.payload?.isVisible && banners.push(action.payload.errorMessage);
  FeatureFlagSdk.client = { getTreatment: () => treatment, getAttributes: () => ({}) } as any;
  const result = await askEitherForm(dispatch, {
    flag: 'bills',
    name: 'GetBills',
    module: 'fees',
    secrets: ['bankAccount'],
    mono: { query: '{ bills }', variables: { bankAccount: '123-9' }, read: ({ bills }) => bills },
    ms: async () => (await makeServiceClient().post('/bills', { bankAccount: '123-9' })).data.list,
    isQuiet,
  });
  return { result, banners };
};

test('both forms answer alike', async () => {
  // One body serves both forms: the GraphQL form reads `data.bills`, the service form reads
  // `list`.
  answers = [{ status: 200, body: { data: { bills: [1] }, list: [1] } }];
  expect(await asked('on')).toEqual({ result: [1], banners: [] });
  expect(await asked('off')).toEqual({ result: [1], banners: [] });
});

test.each([
  ['on', 'mono'],
  ['off', 'ms'],
])(
  'a failure with the flag "%s" gives nothing, one banner and a line of its own in the log',
  async (flag, form) => {
    answers = [{ status: 404, body: {} }];
    const { result, banners } = await asked(flag);
    expect([result, banners.length]).toEqual([undefined, 1]);
    // The newest entry is the failure itself. Its name carries the form that ran, so "on" gives
    // `monoGetBills`, and the account number must be masked in it because `secrets` names
    // `bankAccount`.
    const { context } = globalThis.__monitoring!.at(-1) as any;
    expect(context).toMatchObject({ functionName: `${form}GetBills`, module: 'fees' });
    expect(JSON.stringify(context)).not.toContain('123-9');
  },
);

test('a refusal is logged as gravely as the server names it', async () => {
  // Without a level, `JSON.stringify` drops the member, so the server sends empty `extensions` and
  // the log falls back to "error".
  const refusal = (level?: string) => ({ message: 'no bill yet', extensions: { level } });
  answers = [{ status: 200, body: { data: null, errors: [refusal('info')] } }];
  await asked('on');
  answers = [{ status: 200, body: { data: null, errors: [refusal()] } }];
  await asked('on');
  expect(globalThis.__monitoring).toMatchObject([{ level: 'info' }, { level: 'error' }]);
});

test.each(['on', 'off'])(
  'a change whose reply is lost is sent once and found out about, with the flag "%s"',
  async treatment => {
    const fetched = jest.fn(async () => Promise.reject(new Error('lost')));
    globalThis.fetch = fetched as any;
    FeatureFlagSdk.client = { getTreatment: () => treatment, getAttributes: () => ({}) } as any;
    const dispatch = jest.fn();
    const result = await askEitherForm(dispatch as any, {
      flag: 'bills',
      name: 'Pay',
      mono: { mutation: 'mutation { pay }', read: ({ pay }) => pay },
      ms: async () => (await makeServiceClient().post('/pay')).data.value,
      findOut: async () => 'paid',
    });
    // One `fetch` shows that the change was not repeated. No dispatch shows that `findOut` settled
    // it before anything was reported: its "paid" becomes the result as if the reply had come.
    expect([result, fetched.mock.calls.length, dispatch.mock.calls.length]).toEqual(['paid', 1, 0]);
  },
);

test.each(['on', 'off'])(
  'who has signed out is told nothing of what is refused then, with the flag "%s"',
  async flag => {
    // This has to follow `beforeEach`, which stores a token. `report` looks for the token at the
    // moment of the failure, not when the request was sent.
    await setAuthToken('');
    answers = [{ status: 401, body: {} }];
    expect(await asked(flag)).toEqual({ result: undefined, banners: [] });
  },
);

test('a quiet failure of the service is only logged', async () => {
  answers = [{ status: 404, body: {} }];
  expect(await asked('off', true)).toEqual({ result: undefined, banners: [] });
});

test.each(['on', 'off'])(
  'a question that the phone has slept over is no failure to speak of, with the flag "%s"',
  async flag => {
    jest.useFakeTimers();
    globalThis.fetch = () => new Promise(() => {});
    const asking = asked(flag);
    await jest.advanceTimersByTimeAsync(1000);
    // The clock leaps without running any timers, as in a phone asleep. The timers alone add up to
    // 31 seconds, under the minute in `LONGEST`; the 13 hours take the question past it, which
    // makes its failure quiet.
    jest.setSystemTime(Date.now() + 13 * 3_600_000);
    await jest.advanceTimersByTimeAsync(30_000);
    jest.useRealTimers();
    expect(await asking).toEqual({ result: undefined, banners: [] });
  },
);

describe('errors beside the data', () => {
  const errors = [{ message: 'No address for a photo' }];
  const photo = { ID: 1, photo: null };

  // The banner comes by two ways. With only the photo missing, `read` still finds the list, and
  // `answerOf` reports the error and returns what it found. In the other two cases nothing usable
  // is left, so the error is raised and `settle` reports it.
  test.each([
    ['a photo', [photo], [{ ID: 1 }]],
    ['the list', null, undefined],
    ['the records of the list', { totalCount: 3, data: [null] }, undefined],
  ])('without %s', async (_, bills, result) => {
    answers = [{ status: 200, body: { data: { bills }, errors } }];
    expect(await asked('on')).toEqual({ result, banners: [errors[0].message] });
  });

  test('what came is used when the next try is lost', async () => {
    // The partial answer has to come first: it is taken off the queue, and the 502 is left for the
    // next try.
    answers = [
      { status: 200, body: { data: { bills: [photo] }, errors } },
      { status: 502, body: {} },
    ];
    expect((await asked('on')).result).toEqual([{ ID: 1 }]);
  });

  test('a question that needs all of it fails', async () => {
    answers = [{ status: 200, body: { data: { bills: [photo] }, errors } }];
    // `read` turns down a partial answer by returning undefined, which makes `answerOf` raise the
    // error although the list came.
    const read = ({ bills }: { bills: object[] }, isPartial: boolean) => (isPartial ? undefined : bills);
    const ask = { name: 'GetBills', query: '{ bills }', read };
    expect(await askGraphQL(jest.fn() as any, ask)).toBeUndefined();
  });
});

const GENERAL = 'There is an error. Please try again.';
// Being at the top level, this runs before the tests further up as well.
beforeEach(() => installTexts({ error: { defaultError: GENERAL } }));

describe('a change', () => {
  const error = { message: 'Leave exists' };

  // Sends a change and gives back its outcome beside all that the parent was shown. It has neither
  // variables nor an identity, so `sendChange` sends it directly and remembers nothing for a next
  // press.
  const changed = async (treatment: string, options = {}) => {
    const banners: string[] = [];
    const dispatch: any = (action: any) =>
      action.payload?.isVisible && banners.push(action.payload.errorMessage);
    FeatureFlagSdk.client = { getTreatment: () => treatment, getAttributes: () => ({}) } as any;
    // A screen that is opened lands in the same list as the banners, so that "Maintenance" can be
    // expected like any other message.
    register({ navigate: (screen: any) => banners.push(screen) });
    const outcome = await sendChange(dispatch, {
      flag: 'leaves',
      name: 'Apply',
      mono: { mutation: 'mutation { apply }', read: ({ apply }: { apply?: number }) => apply },
      ms: async () => (await makeServiceClient().post('/apply')).data.data?.apply as number | undefined,
      ...options,
    });
    return [outcome, banners];
  };

  // An empty answer counts as a refusal without words, hence the empty `refused` and the general
  // text in the banner. A 503 from GraphQL opens the maintenance page and adds no banner, while a
  // 500 from the service leaves the outcome open and shows some text.
  test.each<[string, string, { status: number; body: object }, object, string[]]>([
    ['made', 'on', { status: 200, body: { data: { apply: 7 } } }, { done: 7 }, []],
    ['made', 'off', { status: 200, body: { data: { apply: 7 } } }, { done: 7 }, []],
    ['answered emptily', 'on', { status: 200, body: { data: { apply: null } } }, { refused: '' }, [GENERAL]],
    ['answered emptily', 'off', { status: 200, body: {} }, { refused: '' }, [GENERAL]],
    [
      'refused',
      'on',
      { status: 200, body: { errors: [error] } },
      { refused: 'Leave exists' },
      ['Leave exists'],
    ],
    ['refused', 'off', { status: 400, body: error }, { refused: 'Leave exists' }, ['Leave exists']],
    ['lost in maintenance', 'on', { status: 503, body: {} }, { isUnanswered: true }, ['Maintenance']],
    ['lost', 'off', { status: 500, body: {} }, { isUnanswered: true }, [expect.any(String)]],
  ])('that is %s, with the flag "%s"', async (_, treatment, answer, outcome, told) => {
    answers = [answer];
    expect(await changed(treatment)).toEqual([outcome, told]);
  });

  test('is refused in words of its own, and found out about when a gateway answers for the backend', async () => {
    answers = [{ status: 400, body: error }];
    const explainRefusal = (words: string) => `Not applied: ${words}`;
    // The outcome keeps the backend's own words; `explainRefusal` changes only what the banner
    // says.
    expect(await changed('off', { explainRefusal })).toEqual([
      { refused: 'Leave exists' },
      ['Not applied: Leave exists'],
    ]);
    answers = [{ status: 502, body: {} }];
    expect((await changed('on', { findOut: async () => 7 }))[0]).toEqual({ done: 7 });
  });
});

describe('a change whose reply is lost, and the backend out of reach', () => {
  // Stands for the records of the backend. It is emptied in place before each test, because
  // `apply` and `fetch` share this one array.
  const leaves: { ID: number; remark: string }[] = [];
  let isReachable = true;
  const apply = async (remark: string) => {
    // Undefined means that the backend can't be asked, whereas an empty list is an answer. The
    // list is handed over as a copy, so that a later push doesn't alter what was seen before.
    const reach = <T>(value: T) => (isReachable ? value : undefined);
    const sending = sendChange<{ ID: number }>(jest.fn() as any, {
      name: 'Apply',
      mutation: 'mutation { apply }',
      variables: { remark },
      read: ({ made }: { made?: { ID: number } }) => made,
      watch: newRecord(
        async () => reach([...leaves]),
        leave => leave.remark === remark,
      ),
    });
    // The fake clock moves only when told to, so the outcome is awaited after these ten seconds
    // and not before.
    await jest.advanceTimersByTimeAsync(10_000);
    return (await sending).done?.ID;
  };

  beforeEach(() => {
    jest.useFakeTimers();
    leaves.length = 0;
    isReachable = true;
    // The worst order of events: the record is made, the backend goes out of reach, and then the
    // reply is lost.
    globalThis.fetch = (async (_: string, { body }: { body: string }) => {
      leaves.push({ ID: leaves.length + 1, remark: JSON.parse(body).variables.remark });
      isReachable = false;
      throw new Error('lost');
    }) as any;
  });
  afterEach(() => void jest.useRealTimers());

  test.each(['known', 'unknown'])(
    'is found at the next press, not made again, with what stood there before %s',
    async before => {
      isReachable = before === 'known';
      // The remark is part of the key in `sendChange`, so a second press with "ill" is the same
      // change, while "hurt" and "away" are others.
      expect(await apply('ill')).toBeUndefined();
      isReachable = true;
      expect(await apply('ill')).toBe(1);
      expect(leaves).toHaveLength(1);
    },
  );

  test('is not made again while nobody can say what became of it', async () => {
    expect(await apply('hurt')).toBeUndefined();
    expect(await apply('hurt')).toBeUndefined();
    expect(leaves).toHaveLength(1);
    isReachable = true;
    expect(await apply('hurt')).toBe(1);
  });

  test('is not taken for one that stood there before, nor for another', async () => {
    leaves.push({ ID: 1, remark: 'away' });
    expect(await apply('away')).toBeUndefined();
    // Record 2, made by the first press, gives way to somebody else's. At the second press record
    // 1 is too old and record 2 has another remark, so the change is sent again and makes record
    // 3, whose reply is lost too.
    leaves.splice(1, 1, { ID: 2, remark: 'other' });
    isReachable = true;
    expect(await apply('away')).toBeUndefined();
    expect(leaves).toHaveLength(3);
  });
});

test("the app's own mistake is in the log, and not in the banner", async () => {
  answers = [{ status: 200, body: { data: {} } }];
  const dispatch = jest.fn();
  // The answer has no `posts`, so `.map` throws a TypeError. Its message, which contains
  // "undefined", belongs in the log, while the banner gets the general text.
  const read = (data: any) => data.posts.map(String);
  await askGraphQL(dispatch as any, { name: 'GetPosts', query: '{ posts }', read });
  expect(dispatch.mock.calls[0][0].payload.errorMessage).toBe(GENERAL);
  expect(JSON.stringify(globalThis.__monitoring)).toContain('undefined');
});
