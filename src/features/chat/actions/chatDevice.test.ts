import { Platform } from 'react-native';
import type { AppState } from '../../../core/types';
import { isPushAllowed } from '../../../platform/push';
import { forgetChatDevice } from './chatDevice';

jest.mock('../../../platform/push', () => ({
  isPushAllowed: jest.fn(),
  getPushToken: async () => 'fcm',
  getApnsToken: async () => 'apns',
}));
jest.mock('../../../core/log', () => ({ log: jest.fn() }));

const dispatch: any = (action: any) => action(dispatch);
const fetched = jest.fn();
global.fetch = fetched;

test.each([
  ['android', true, 'fcm'],
  ['ios', true, 'apns'],
  ['android', false, undefined],
])('on %s, with push allowed: %s, the chat forgets the token %s', async (os, isAllowed, token) => {
  jest.replaceProperty(Platform, 'OS', os as any);
  jest.mocked(isPushAllowed).mockResolvedValue(isAllowed);
  fetched.mockReset().mockRejectedValue(new Error('offline'));

  await forgetChatDevice()(dispatch, () => ({}) as AppState);
  const sent = fetched.mock.calls.map(([url, { method, body }]) => [url, method, JSON.parse(body)]);
  const address = expect.stringMatching(/\/pim\/v1\/sendbird\/remove-device-token$/);
  expect(sent).toEqual(token ? [[address, 'DELETE', { operating_system: os, token }]] : []);
});
