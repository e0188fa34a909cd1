import { openAuthSessionAsync } from 'expo-web-browser';
import { Platform } from 'react-native';
import { CANCELLED, SignOnFailure, type SignOnSettings } from './signOnTypes';

type Client = InstanceType<typeof import('react-native-auth0').default>;
let client: Promise<Client> | undefined;

async function webAuthOf({ domain, clientId }: SignOnSettings) {
  client ??= import('react-native-auth0').then(({ default: Auth0 }) => new Auth0({ domain, clientId }));
  return (await client).webAuth;
}

/** The sign-on service's own page, in the phone's browser, and the identity that it answers. */
export async function signOn(settings: SignOnSettings, isAgain = false): Promise<{ idToken: string }> {
  const webAuth = await webAuthOf(settings);
  try {
    return await webAuth.authorize(
      { scope: 'openid profile email', additionalParameters: { prompt: 'login' } },
      { ephemeralSession: false },
    );
  } catch (failure) {
    // The SDK's newer versions tell by `type` what its callers know as `error`.
    const { type, code, message } = failure as { type?: string; code?: string; message?: string };
    // Android closes the page when the parent, back from her mail with a code, taps the app's icon.
    if (type === 'BROWSER_TERMINATED') {
      if (!isAgain) return signOn(settings, true);
      throw new SignOnFailure(CANCELLED);
    }
    throw new SignOnFailure(type === 'USER_CANCELLED' ? CANCELLED : code, message);
  }
}

/** The identity that a sign-on answered after Android had ended the app meanwhile, if there is one. */
export async function resumeSignOn(settings: SignOnSettings): Promise<{ idToken: string } | null> {
  if (Platform.OS !== 'android') return null;
  return (await webAuthOf(settings)).resumeSession();
}

/**
 * Resolves once the parent has closed the page. An "auth session" is the only browser on iOS that shares its
 * cookies with the sign-in page, so the parent is known there.
 */
export const openSignOnPage = async (url: string): Promise<void> =>
  void (await openAuthSessionAsync(url, null));
