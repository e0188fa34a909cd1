import { Platform } from 'react-native';
import { Config } from '../../core/config';
import { t } from '../../i18n/t';
import { showAlert } from '../../platform/alert';
import { localBackendOrigin } from '../../platform/localBackend';
import { openSignOnPage, resumeSignOn, signOn } from '../../platform/signOn';
import { CANCELLED, type SignOnFailure } from '../../platform/signOnTypes';

const settings = () => ({
  domain: Config.AUTH0_DOMAIN,
  clientId: Platform.OS === 'ios' ? Config.AUTH0_CLIENT_ID_IOS : Config.AUTH0_CLIENT_ID_ANDROID,
  backend: localBackendOrigin(Config.BACKEND_URL),
});

/** The one door to the group's single sign-on. */
export class Auth_0 {
  /** Fails with a `SignOnFailure`. */
  static login = () => signOn(settings());

  /** What a `login` answered that the app didn't live to hear. */
  static resume = () => resumeSignOn(settings());

  /** Resolves when the parent comes back. */
  static openUrl = openSignOnPage;
}

/** Who closed the sign-on page knows it; anything else is told. */
export function showSignOnFailure(failure: unknown) {
  const { error, message } = failure as SignOnFailure;
  if (error !== CANCELLED) showAlert(message || t('error.somethingWentWrong'));
}
