import { startBackend } from './core/server';

let url: string;
let close: () => Promise<void>;

beforeAll(async () => ({ url, close } = await startBackend({ port: 0, quiet: true })));
afterAll(() => close());
beforeEach(() => send('POST', '/_control/reset'));

const send = async (method: string, path: string, body?: unknown, token?: string) => {
  const response = await fetch(url + path, {
    method,
    headers: { 'content-type': 'application/json', ...(token && { authorization: `Bearer ${token}` }) },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const text = await response.text();
  return { status: response.status, body: text && JSON.parse(text) };
};
const ask = (query: string, variables = {}, token?: string) =>
  send('POST', '/api/common', { query, variables }, token).then(({ body }) => body);

const login =
  'query login($email: String!, $password: String!) { login(email: $email, password: $password) }';
const signIn = (password = 'sandpit', email = 'parent@example.com') => ask(login, { email, password });

test('the seeded parent signs in and finds the family; everybody else is refused', async () => {
  const token = (await signIn()).data.login;
  const me = '{ me { firstname childRelations { data { child { firstname currentClass { fkClass } } } } } }';
  expect((await ask(me, {}, token)).data.me).toEqual({
    firstname: 'Mei',
    childRelations: {
      data: [
        { child: { firstname: 'Ann', currentClass: { fkClass: 21 } } },
        { child: { firstname: 'Ben', currentClass: { fkClass: 22 } } },
        { child: { firstname: 'Cai', currentClass: { fkClass: 31 } } },
      ],
    },
  });

  expect((await signIn('wrong')).errors[0].message).toBe('incorrect password');
  expect((await signIn('sandpit', 'nobody@example.com')).errors[0].message).toBe('This user does not exist.');
  expect((await ask(me)).errors[0].message).toBe('unauthorized');
  await send('PATCH', '/_control/data', { tokens: { [token]: null } });
  expect((await ask(me, {}, token)).errors[0].message).toBe('invalid or expired token');
  expect((await send('GET', '/child/v1/find-all-children-by-parent')).status).toBe(401);
  expect((await ask('{ me { shoeSize } }', {}, token)).errors[0].message).toMatch('shoeSize');
});

test('a merge patch changes one member, takes out another, and a reset undoes both', async () => {
  const before = (await send('GET', '/_control/data')).body;
  const patch = { children: { 1: { firstname: 'Anna' }, 2: null }, flags: { a: 'on' }, school: { ID: 2 } };
  const { body } = await send('PATCH', '/_control/data', patch);
  expect(body.children[1]).toEqual({ ...before.children[1], firstname: 'Anna' });
  expect(body.children).not.toHaveProperty('2');
  expect((await send('GET', '/flags')).body).toMatchObject({ a: 'on' });

  await send('POST', '/_control/reset');
  expect((await send('GET', '/_control/data')).body).toEqual(before);
});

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
    replies.push(
      await send('POST', '/api/common', { query: login, variables: { email: 'a', password: 'b' } }),
    );
  }
  expect(replies.map(({ status }) => status)).toEqual(statuses);
  if (statuses[0] === 503) expect(replies[0].body).toEqual({ why: 'maintenance' });
});

test('a fault that only delays lets the true answer through, as often as asked', async () => {
  await send('POST', '/_control/faults', { match: 'me', delayMs: 150, times: 2 });
  const took = [];
  for (let call = 0; call < 3; call++) {
    const start = performance.now();
    expect((await ask('{ me { ID } }')).errors[0].message).toBe('unauthorized');
    took.push(performance.now() - start >= 145);
  }
  expect(took).toEqual([true, true, false]);
});

test('what the app sent can be read, oldest first; the control door leaves no trace', async () => {
  await signIn();
  await send('GET', '/flags?for=1');
  const { body } = await send('GET', '/_control/requests');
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
