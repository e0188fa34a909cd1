/*
 * Checks that a sign-out still waiting for a slow service leaves the chat of the parent who signs
 * in next alone. The platform modules are mocked and the clock is faked, so 20 s of silence passes
 * at once. The order matters: connect user 1, start leaving without awaiting it, switch `me` to 2,
 * connect again, then let the old timers run out.
 */
import { setAuthToken } from '../../../core/storage';
import type { AppState } from '../../../core/types';
import { connectChat } from '../../../platform/chat/connect';
import { clearChatCache } from '../../../platform/chat/cache';
import { leaveChat } from './chatPush';
import { connectedChat, connectUserToSendbird } from './connect';

jest.mock('../../../platform/chat/connect', () => ({ connectChat: jest.fn() }));
jest.mock('../../../platform/chat/cache', () => ({ clearChatCache: jest.fn(async () => {}) }));
jest.mock('../../../platform/badge', () => ({ setBadge: async () => {} }));
jest.mock('../../../platform/push', () => ({
  isPushAllowed: async () => true,
  getPushToken: async () => 'fcm',
}));
jest.mock('./chatUser', () => ({
  getUserSendbird: (id: number) => async () => ({ sendbirdID: `user-${id}` }),
  getSendbirdSessionToken: () => async () => '',
}));

let me = 1;
/**
 * Runs thunks as the store would. The state is built anew at each `getState()`, so changing `me`
 * switches the parent for whatever reads it afterwards.
 */
const dispatch: any = (action: any) =>
  typeof action === 'function'
    ? action(dispatch, () => ({ userDetails: { data: { me: { ID: me } } } }) as unknown as AppState)
    : action;

test("a sign-out that takes long ends nothing of the next parent's chat", async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation(() => {});
  global.fetch = () => new Promise(() => {});
  await setAuthToken('token');
  const left: string[] = [];
  jest.mocked(connectChat).mockImplementation(
    async (_, { id }) =>
      ({
        userId: id,
        onChange: () => () => {},
        // The service doesn't answer.
        unregisterPush: () => new Promise(resolve => setTimeout(resolve, 20_000)),
        // The id is pushed when the timer fires, so `left` lists finished disconnects, not
        // requested ones.
        disconnect: () => new Promise<void>(resolve => setTimeout(() => (left.push(id), resolve()), 1000)),
      }) as never,
  );
  await dispatch(connectUserToSendbird());
  void dispatch(leaveChat());
  // As long as a sign-out waits.
  await jest.advanceTimersByTimeAsync(3000);
  me = 2;
  const next = dispatch(connectUserToSendbird());
  // 60 s outlasts both the 20 s and the 1 s timer, so late effects of the first sign-out would
  // show in the expectations below.
  await jest.advanceTimersByTimeAsync(60_000);
  expect((await next).userId).toBe('user-2');
  expect(await connectedChat()).toBe(await next);
  expect(left).toEqual(['user-1']);
  expect(clearChatCache).not.toHaveBeenCalled();
  jest.useRealTimers();
});
