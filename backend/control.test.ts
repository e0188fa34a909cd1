/*
 * Drives the backend over its own interface and checks what the control door does to it: patched
 * and reset data, faults, the log of requests, and missing values. `send` makes a plain HTTP call,
 * `ask` a GraphQL one, and `signIn` logs in as the seeded parent unless told otherwise, after
 * which the later calls carry the token. The tests count on a world as it was seeded, with nobody
 * signed in and an empty log.
 */
import { testBackend } from './testing';

const { send, ask, signIn, login } = testBackend();

test('the seeded parent signs in and finds the family; everybody else is refused', async () => {
  const me = '{ me { firstname childRelations { data { child { firstname currentClass { fkClass } } } } } }';
  const token = (await signIn()).data.login;
  expect((await ask(me)).data.me).toEqual({
    firstname: 'Mei',
    childRelations: {
      data: [
        { child: { firstname: 'Ann', currentClass: { fkClass: 21 } } },
        { child: { firstname: 'Ben', currentClass: { fkClass: 22 } } },
        { child: { firstname: 'Cai', currentClass: { fkClass: 31 } } },
      ],
    },
  });

  // Null in a merge patch takes the token out, so the header now names one that was never issued.
  await send('PATCH', '/_control/data', { tokens: { [token]: null } });
  expect((await ask(me)).errors[0].message).toBe('invalid or expired token');
  // The token is gone, yet the complaint is about the field: a query is checked against the schema
  // before anybody is identified.
  expect((await ask('{ me { shoeSize } }')).errors[0].message).toMatch('shoeSize');

  expect((await signIn('parent@example.com', 'wrong')).errors[0].message).toBe('incorrect password');
  expect((await signIn('nobody@example.com')).errors[0].message).toBe('This user does not exist.');
  // "unauthorized" is the answer to a call without a token, so a refused sign-in has left none
  // behind.
  expect((await ask(me)).errors[0].message).toBe('unauthorized');
  expect((await send('GET', '/child/v1/find-all-children-by-parent')).status).toBe(401);
});

test('a variable that the document does not declare is refused, not dropped', async () => {
  await signIn();
  const change = 'mutation change($old: String!) { changePassword(oldPassword: $old, newPassword: "next") }';
  const { data, errors } = await ask(change, { old: 'sandpit', remark: 'lost' });
  // `data` is absent, not null: the call was turned down before anything ran, and the old password
  // below confirms it.
  expect([data, errors[0].message]).toEqual([undefined, expect.stringContaining('$remark')]);
  expect((await send('GET', '/_control/data')).body.people[101].password).toBe('sandpit');
});

test('a merge patch changes one member, takes out another, and a reset undoes both', async () => {
  // Some records say when they were made, and the clock may be about to turn.
  const timers = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] as const;
  // Only the clock should stand still. The timers and ticks listed here stay real because the
  // calls below can't finish without them.
  jest.useFakeTimers({
    doNotFake: [...timers, 'setImmediate', 'clearImmediate', 'nextTick', 'queueMicrotask', 'performance'],
  });
  // The world is made anew under the stopped clock, so that `before` and the world after the last
  // reset bear the same times.
  await send('POST', '/_control/reset');
  const before = (await send('GET', '/_control/data')).body;
  const patch = { children: { 1: { firstname: 'Anna' }, 2: null }, flags: { a: 'on' }, school: { ID: 2 } };
  const { body } = await send('PATCH', '/_control/data', patch);
  expect(body.children[1]).toEqual({ ...before.children[1], firstname: 'Anna' });
  expect(body.children).not.toHaveProperty('2');
  expect((await send('GET', '/flags')).body).toMatchObject({ a: 'on' });

  await send('POST', '/_control/reset');
  expect((await send('GET', '/_control/data')).body).toEqual(before);
  jest.useRealTimers();
});

// Faults are matched against the operation "login" and the path /api/common. A name must be equal
// and a path part whole: "/common/" is found in "/api/common/", "/comm/" is not. The numbers are
// the statuses of two calls in a row; `times` is 1 by default, so the second gets through.
test.each([
  ['an operation by its name', 'login', [503, 200]],
  ['a whole part of the path', 'common', [503, 200]],
  ['every call', '', [503, 200]],
  ['no part of a name', 'log', [200, 200]],
  ['no part of a path', 'comm', [200, 200]],
])('a fault meets %s, once', async (_, match, statuses) => {
  await send('POST', '/_control/faults', { match, status: 503, body: { why: 'maintenance' } });
  const replies = [];
  while (replies.length < statuses.length) {
    // Nobody has this e-mail, but GraphQL puts its refusal into the body, and the status is still
    // 200.
    replies.push(
      await send('POST', '/api/common', { query: login, variables: { email: 'a', password: 'b' } }),
    );
  }
  expect(replies.map(({ status }) => status)).toEqual(statuses);
  if (statuses[0] === 503) expect(replies[0].body).toEqual({ why: 'maintenance' });
});

test('a fault that only delays lets the true answer through, as often as asked', async () => {
  // The query below has no name of its own, so the fault finds it by its field, `me`.
  await send('POST', '/_control/faults', { match: 'me', delayMs: 800, times: 2 });
  const took = [];
  for (let call = 0; call < 3; call++) {
    const start = performance.now();
    expect((await ask('{ me { ID } }')).errors[0].message).toBe('unauthorized');
    // Five milliseconds of slack, since a timer and this clock need not agree exactly.
    took.push(performance.now() - start >= 795);
  }
  expect(took).toEqual([true, true, false]);
});

test('a lost reply leaves the work done', async () => {
  await signIn();
  await send('POST', '/_control/faults', { match: 'changePassword', loseReply: true });
  const change = 'mutation { changePassword(oldPassword: "sandpit", newPassword: "next") }';
  // The connection breaks off, so the caller can't tell that the password did change.
  await expect(ask(change)).rejects.toThrow('terminated');
  expect((await send('GET', '/_control/data')).body.people[101].password).toBe('next');
});

test('what the app sent can be read, oldest first; the control door leaves no trace', async () => {
  await signIn();
  await send('GET', '/flags?for=1');
  const { body } = await send('GET', '/_control/requests');
  // `toMatchObject` wants arrays of equal length, so an entry for the call that reads the log
  // would fail this.
  expect(body).toMatchObject([
    {
      method: 'POST',
      path: '/api/common',
      operation: 'login',
      variables: { email: 'parent@example.com', password: 'sandpit' },
      body: { query: login },
      headers: { 'content-type': 'application/json' },
      status: 200,
    },
    { method: 'GET', path: '/flags', query: { for: '1' }, operation: null, body: null, status: 200 },
  ]);
});

test('a world may lack what the schema lets be null: records their parts in turn, or whole answers', async () => {
  await signIn();
  const relations = '{ me { childRelations { data { child { ID firstname currentClass { fkClass } } } } } }';
  await send('PATCH', '/_control/data', { nulls: 'records' });
  // What is missing alternates: the first child lacks its name and the class its id, the second
  // keeps its name and lacks the whole class.
  const { data } = (await ask(relations)).data.me.childRelations;
  expect(data.slice(0, 2).map(({ child }: any) => child)).toEqual([
    { ID: 1, firstname: null, currentClass: { fkClass: null } },
    { ID: 2, firstname: 'Ben', currentClass: null },
  ]);
  const children = (await send('GET', '/child/v1/find-all-children-by-parent')).body;
  expect(children.data[0]).toMatchObject({ id: 1, firstname: null });

  // Now a nullable answer is missing as a whole, while `me` still comes; over REST the object
  // stays and its members are null.
  await send('PATCH', '/_control/data', { nulls: 'answers' });
  expect((await ask('{ me { ID } findAllChildrenByParent { data { ID } } }')).data).toEqual({
    me: { ID: 101 },
    findAllChildrenByParent: null,
  });
  expect((await send('GET', '/child/v1/find-all-children-by-parent')).body).toEqual({
    totalCount: null,
    data: null,
  });
});
