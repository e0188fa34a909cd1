/*
 * Checks which members masked hides, that its input stays untouched, and that log still writes a
 * line for contexts that are circular, hold a BigInt or throw when read.
 */
import { log } from './log';
import { masked } from './mask';

test('masks by name ending in any case, and two whole names', () => {
  const secrets = {
    oldPassword: 'x',
    omniGateIdToken: 'x',
    PIN: 2,
    sendOTP: 3,
    otpReceived: '1',
    authCode: '2',
  };
  const [{ inner }] = masked([{ inner: secrets }]);
  expect(inner).toEqual(Object.fromEntries(Object.keys(secrets).map(name => [name, '[REDACTED]'])));
});

test('leaves the rest, and the original, alone', () => {
  // "pinned" and "tokens" contain secret words but don't end in one, so they stay.
  const context = { email: 'a@b.c', pinned: true, tokens: 3, list: [1, null], variables: { password: 'x' } };
  expect(masked(context)).toEqual({ ...context, variables: { password: '[REDACTED]' } });
  expect(context.variables.password).toBe('x');
});

test('a raised request error is logged without its bearer and without the password of its body', () => {
  const failure: any = new Error('Request failed');
  failure.config = { headers: { authorization: 'Bearer abc' }, data: '{"email":"a","password":"hush"}' };
  // The failure now contains itself, and its config is reached by two ways; both copies must be
  // masked.
  failure.response = { config: failure.config, request: { failure } };
  // JSON.stringify throws on a BigInt unless it is turned into text first.
  failure.size = BigInt(3);
  globalThis.__monitoring = [];
  log('failed', { failure }, 'fatal');
  expect(globalThis.__monitoring).toMatchObject([{ message: 'failed', level: 'error' }]);
  const line = JSON.stringify(globalThis.__monitoring);
  expect(line).toContain('REDACTED');
  expect(line).not.toMatch(/abc|hush/);
});

test('a context that cannot be read at all still gives a line', () => {
  globalThis.__monitoring = [];
  const hostile = {
    get member() {
      throw new Error('no');
    },
  };
  // The getter makes masked return undefined, and spreading that adds nothing, so the line is
  // written without its context.
  log('kept', hostile, 'warn');
  log('kept too', undefined, 'debug');
  expect(globalThis.__monitoring).toMatchObject([{ level: 'warn' }, { level: 'info' }]);
});
