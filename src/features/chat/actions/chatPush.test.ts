import { Platform } from 'react-native';
import {
  AS_KEYS,
  retrieveAsyncStorage,
  setAuthToken,
  setItem,
  storeAsyncStorage,
} from '../../../core/storage';
import type { AppState } from '../../../core/types';
import { isPushAllowed } from '../../../platform/push';
import { leaveChat, registerChatPush } from './chatPush';
import { connectedChat, connectUserToSendbird } from './connect';

jest.mock('../../../platform/push', () => ({
  isPushAllowed: jest.fn(),
  getPushToken: async () => 'fcm',
  getApnsToken: async () => 'apns',
}));
jest.mock('../../../core/log', () => ({ log: jest.fn() }));
jest.mock('../../../platform/badge', () => ({ setBadge: async () => {} }));
jest.mock('../../../platform/chat/cache', () => ({ clearChatCache: async () => {} }));
jest.mock('./connect', () => ({
  connectUserToSendbird: jest.fn(),
  connectedChat: jest.fn(),
  disconnectChat: async () => {},
}));

const service = {
  registerPush: jest.fn(async () => 'success'),
  unregisterPush: jest.fn(async () => 'success'),
};
const child = { ID: 1, currentLevel: { centre: { ID: 12, pimCentre: { ID: 112 } } } };
const state = { activeChildId: { childId: { data: 1 } }, childList: [{ child }] } as unknown as AppState;
const dispatch: any = (action: any) =>
  typeof action === 'function' ? action(dispatch, () => state) : action;
const fetched = jest.fn();
global.fetch = fetched;

const answer = (body: object) => ({
  status: 200,
  headers: new Map(),
  text: async () => JSON.stringify(body),
});
const categories = (touch_level: string) =>
  answer({
    parent_interaction: true,
    pim_centre_category: [{ id: 1, name: 'Chat', is_shown: true, touch_level }],
  });

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(console, 'info').mockImplementation(() => {});
  jest.mocked(isPushAllowed).mockResolvedValue(true);
  jest.mocked(connectUserToSendbird).mockReturnValue(async () => service as never);
  jest.mocked(connectedChat).mockResolvedValue(undefined);
  await storeAsyncStorage('sendbirdConnectionStatus', '');
});

test('the phone is registered once a day, where the centre chats with parents', async () => {
  fetched.mockResolvedValue(categories('low'));
  await dispatch(registerChatPush());
  expect(service.registerPush).not.toHaveBeenCalled();

  fetched.mockResolvedValue(categories('high'));
  await dispatch(registerChatPush());
  await dispatch(registerChatPush());
  expect(service.registerPush.mock.calls).toEqual([[Platform.OS, 'fcm']]);

  await storeAsyncStorage('connectionUpdatedAt', '2020-01-01');
  await dispatch(registerChatPush());
  expect(service.registerPush).toHaveBeenCalledTimes(2);
  await dispatch(registerChatPush(true));
  expect(service.registerPush).toHaveBeenCalledTimes(3);
});

test.each([
  ['android', true, 'fcm'],
  ['ios', true, 'apns'],
  ['android', false, 'fcm'],
])(
  'after a sign-out on %s, push allowed: %s, the chat forgets the token %s',
  async (os, isAllowed, token) => {
    jest.replaceProperty(Platform, 'OS', os as any);
    jest.mocked(isPushAllowed).mockResolvedValue(isAllowed);
    fetched.mockRejectedValue(new Error('offline'));
    await storeAsyncStorage('sendbirdConnectionStatus', 'success');
    await setAuthToken('token');
    await setItem(AS_KEYS.SIGNING_OUT, true);

    await dispatch(leaveChat());
    const sent = fetched.mock.calls.map(([url, { method, body }]) => [url, method, JSON.parse(body)]);
    const address = expect.stringMatching(/\/pim\/v1\/sendbird\/remove-device-token$/);
    expect(sent).toEqual(isAllowed ? [[address, 'DELETE', { operating_system: os, token }]] : []);
    expect(service.unregisterPush.mock.calls).toEqual([[os, token]]);
    expect(await retrieveAsyncStorage('sendbirdConnectionStatus')).toBeNull();
  },
);
