import { openAuthSessionAsync } from 'expo-web-browser';
import { CANCELLED, SignOnFailure, type SignOnSettings } from './signOnTypes';

type Client = InstanceType<typeof import('react-native-auth0').default>;
let client: Promise<Client> | undefined;

/** The sign-on service's own page, in the phone's browser, and the identity that it answers. */
export async function signOn({ domain, clientId }: SignOnSettings): Promise<{ idToken: string }> {
  client ??= import('react-native-auth0').then(({ default: Auth0 }) => new Auth0({ domain, clientId }));
  const { webAuth } = await client;
  try {
    return await webAuth.authorize(
      { scope: 'openid profile email', additionalParameters: { prompt: 'login' } },
      { ephemeralSession: false },
    );
  } catch (failure) {
    // The SDK's newer versions tell by `type` what its callers know as `error`.
    const { type, code, message } = failure as { type?: string; code?: string; message?: string };
    throw new SignOnFailure(type === 'USER_CANCELLED' ? CANCELLED : code, message);
  }
}

/**
 * Resolves once the parent has closed the page. An "auth session" is the only browser on iOS that shares its
 * cookies with the sign-in page, so the parent is known there.
 */
export const openSignOnPage = async (url: string): Promise<void> =>
  void (await openAuthSessionAsync(url, null));
