/*
 * Puts a user agent with three non-ASCII characters in place and expects one question mark for
 * each.
 */
import Constants from 'expo-constants';
import { getUserAgent } from './device';

test("a phone's name in letters that no header may hold keeps no request back", async () => {
  Constants.getWebViewUserAgentAsync = async () => 'Mozilla/5.0 (Linux; Android 14; 小米 14 é)';
  expect(await getUserAgent()).toBe('Mozilla/5.0 (Linux; Android 14; ?? 14 ?)');
});
