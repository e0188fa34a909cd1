import type { NavigationState } from '@react-navigation/native';
import { trackScreenView } from '../core/analytics';
import { showCustomAlert } from '../core/errors';
import { DataDogHandler } from '../core/monitoring';
import { askForMissed } from '../core/missed';
import { getValueByKey } from '../core/schoolConfig';
import { getAuthToken } from '../core/storage';
import { FEATURE_FLAGS } from '../core/constants/app';
import { checkIfJson } from '../core/text';
import { t } from '../i18n/t';
import { Can } from '../frame/Can';
import type { Right } from '../frame/permissionRules';
import { updateNricAlertOrToast } from '../features/guardians/actions/reminders';
import { changeUnderFinger } from '../kit/base/tapTail';
import { presentPage } from '../platform/newPage';
import { store } from '../state/store';
import { getActiveRouteName } from './navigation/getActiveRouteName';
import { NavigationService } from './navigation/NavigationService';
import { hasAllTabs } from './navigation/withinReach';

const OPEN_WITHOUT_SIGN_IN = ['ForgotPassword', 'ConnectEmailAccount', 'Maintenance'];

async function checkForAuth() {
  if (!(await getAuthToken())) NavigationService.navigate('Login');
}

/** Asks a parent whose identity card is missing to upload it; "Later" turns the question into a note on the first screen. */
async function remindOfIdentityCard() {
  const { userDetails, nricAlertOrToast } = store.getState();
  if (userDetails.data?.me?.parent?.nricStatus !== 'pending' || nricAlertOrToast.state === 'toast') return;
  // The page for it is closed to some.
  if (!Can({ action: 'UserProfileView:view' satisfies Right, yes: () => true })) return;
  if (!checkIfJson(await getValueByKey(FEATURE_FLAGS.ENABLE_GUARDIAN_NRIC_MISSING_ALERT))) return;
  store.dispatch(
    showCustomAlert(true, {
      title: t('common.pleaseUploadYourNric'),
      desc: t('common.pleaseUploadYourNricForsecurityReasons'),
      primaryButtonText: t('common.uploadNow'),
      cancelButtonText: t('common.later'),
      primaryButtonCallback: () => NavigationService.navigate('UserProfileView'),
      cancelButtonCallback: () => store.dispatch(updateNricAlertOrToast('toast')),
    }),
  );
}

/** Runs after every move to another screen; new parameters of the same one are no move. */
export function onRouteChange(previous?: NavigationState, next?: NavigationState) {
  const route = getActiveRouteName(next);
  if (!route || route === getActiveRouteName(previous)) return;
  changeUnderFinger();
  presentPage();
  // A way back knows nothing of what is open to the parent.
  if (!hasAllTabs()) NavigationService.comeWithinReach();
  const screen = route.toLowerCase();
  trackScreenView(screen);
  askForMissed();
  DataDogHandler.setUserContextOnNavChange(screen);
  if (route === 'CheckInOutHome') remindOfIdentityCard();
  if (!OPEN_WITHOUT_SIGN_IN.includes(route)) checkForAuth();
}
