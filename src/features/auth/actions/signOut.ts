import { settleWithin } from '../../../core/async';
import { showCustomAlert, showErrorMessage } from '../../../core/errors';
import { DataDogHandler } from '../../../core/monitoring';
import { getSignOutSteps, registered } from '../../../core/registry';
import { refreshSchoolConfig } from '../../../core/schoolConfig';
import { AS_KEYS, clearAll, getAuthToken, setItem } from '../../../core/storage';
import type { Dispatch, GetState, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { forgetPushTokens, getPushToken } from '../../../platform/push';
import { loggedOut } from '../../../state/coreSlices';
import { removeUserDevice } from './device';

/** A parent who signs out waits for nothing longer than this; what didn't answer by then is given up. */
const PATIENCE = 3000;

async function guarded(name: string, run: () => unknown) {
  try {
    await run();
  } catch (error) {
    DataDogHandler.log(`${name}: ${(error as Error)?.message}`, {}, 'error');
  }
}

export async function removeDeviceToken(dispatch: Dispatch, userId: number | undefined) {
  if (!userId || !(await getAuthToken())) return;
  const deviceId = await getPushToken();
  if (deviceId) await dispatch(removeUserDevice({ userId, deviceId }));
}

/**
 * What the parent leaves outside the app's own storage: push and chat registrations, web pages signed in. Without a
 * `userId` the backend isn't told, which would refuse to hear it from another parent.
 */
export async function cleanUpAfter(dispatch: Dispatch, userId?: number) {
  await settleWithin(
    PATIENCE,
    Promise.all([
      guarded('push registration', () => removeDeviceToken(dispatch, userId)),
      ...getSignOutSteps().map(({ name, run }) => guarded(name, run)),
    ]),
  );
  // The backend or the chat may not have heard of it.
  forgetPushTokens();
}

let leaving: Promise<void> | undefined;

/**
 * Ends the signed-in state, whatever the network does. What needs the token goes first and gets little time;
 * then the secrets, the storage and the store, so that nobody walks back in.
 */
export const signOutUser = (): Thunk<Promise<void>> => (dispatch, getState) =>
  // A second one would end later, and take the next parent along.
  (leaving ??= signOut(dispatch, getState).finally(() => (leaving = undefined)));

/** Signs out and says why, over the Login screen. */
export const refuse =
  ({ errorTitle, errorMessage }: { errorTitle: string; errorMessage: string }): Thunk<Promise<void>> =>
  async dispatch => {
    await dispatch(signOutUser());
    // They went with the rest, and Login, where the parent may have been all along, has asked for them when it opened.
    void refreshSchoolConfig(dispatch);
    dispatch(
      showCustomAlert(true, {
        title: errorTitle || t('common.sorry'),
        desc: errorMessage || t('error.somethingWentWrong'),
        primaryButtonText: 'Okay',
      }),
    );
  };

async function signOut(dispatch: Dispatch, getState: GetState) {
  const userId = getState().userDetails?.data?.me?.ID;
  // Who closes the app now is out all the same.
  await setItem(AS_KEYS.SIGNING_OUT, true);
  await cleanUpAfter(dispatch, userId);
  const isForgotten = await clearAll();
  dispatch(loggedOut());
  registered.navigate('Login');
  if (!isForgotten) dispatch(showErrorMessage(true, t('auth.signInNotRemoved'), false));
}
