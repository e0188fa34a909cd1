/*
 * Checks how often the native sign-on opens its page when the phone closes it, with Auth0's client
 * replaced by one mocked `authorize`.
 */
import { signOn } from './signOn';
import { CANCELLED } from './signOnTypes';

const mockAuthorize = jest.fn();
jest.mock('react-native-auth0', () => ({
  __esModule: true,
  default: class {
    webAuth = { authorize: mockAuthorize };
  },
}));

const settings = { domain: 'sign-on.example', clientId: 'app', backend: '' };
const closedByIcon = { type: 'BROWSER_TERMINATED', code: 'a0.session.browser_terminated', message: 'The …' };

test('a sign-on page that the phone closed opens again, once', async () => {
  mockAuthorize.mockRejectedValueOnce(closedByIcon).mockResolvedValueOnce({ idToken: 'x' });
  expect(await signOn(settings)).toEqual({ idToken: 'x' });
  mockAuthorize.mockRejectedValue(closedByIcon);
  await expect(signOn(settings)).rejects.toMatchObject({ error: CANCELLED, message: '' });
  // Two calls for the sign-on that succeeded at its second try, two for the one that failed twice
  // and gave up.
  expect(mockAuthorize).toHaveBeenCalledTimes(4);
});
