/*
 * Checks that a push about a child is shown while an auth token is stored and held back when there
 * is none, for a chat message and for a school's notice alike.
 */
import { setAuthToken } from '../../../core/storage';
import { showNotification } from '../../../platform/localNotifications';
import { handleFirebaseForegroundPN, handleSendbirdPN } from './push';

jest.mock('../../../platform/localNotifications', () => ({ showNotification: jest.fn(async () => {}) }));

const chat = { data: { sendbird: { message: 'Ann has a fever', channel: { channel_url: 'c1' } } } };
const notice = { notification: { title: 'Ann', body: 'Ann has a fever' } };

test.each([
  ['a parent', 'token', 2],
  ['nobody', '', 0],
])('with %s signed in, messages shown about a child: %i', async (_, token, shown) => {
  // Both rows share the mock, so the first row's two calls would otherwise count in the second,
  // which expects none.
  jest.mocked(showNotification).mockClear();
  await setAuthToken(token);
  await handleSendbirdPN(chat);
  await handleFirebaseForegroundPN(notice);
  expect(showNotification).toHaveBeenCalledTimes(shown);
});
