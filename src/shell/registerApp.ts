import { InteractionManager, Platform } from 'react-native';
import { onSignOut, register } from '../core/registry';
import { retrieveAsyncStorage, storeAsyncStorage } from '../core/storage';
import { getBadTemperatureThreshold } from '../features/health/badTemperature';
import { endSession } from '../features/auth/actions/landing';
import { signOutUser } from '../features/auth/actions/signOut';
import { gqlLogin } from '../features/auth/documents';
import { setHost } from '../kit/host';
import { afterFirstPaint } from '../platform/afterFirstPaint';
import { forgetKeptFiles, forgetOldFiles } from '../platform/keptFiles';
import { clearNotifications } from '../platform/localNotifications';
import { boundPictureMemory } from '../platform/pictureMemory';
import { store } from '../state/store';
import { openLink } from './navigation/followLinks';
import { NavigationService } from './navigation/NavigationService';

/** Hands the lower layers what they call above themselves. */
export function registerApp() {
  boundPictureMemory();
  // A browser's list waits for idle time before it draws further rows, and there is none while the parent scrolls. Said
  // before anything moves: what has begun to wait for idle time goes on waiting, and all lists with it.
  if (Platform.OS === 'web') InteractionManager.setDeadline(16);
  void afterFirstPaint.then(forgetOldFiles);
  register({
    navigate: NavigationService.navigate,
    goBack: NavigationService.goBack,
    openLink,
    signOutUser,
    endSession: () => void store.dispatch(endSession()),
    // Not needed at the door, so not in the start file.
    getChildStates: request => async dispatch =>
      dispatch((await import('../features/checkin/actions/children')).getChildStates(request)),
    loginQuery: gqlLogin,
  });
  onSignOut('chat', async () =>
    store.dispatch((await import('../features/chat/actions/chatPush')).leaveChat()),
  );
  onSignOut('web pages', async () => (await import('../platform/webData')).clearWebData());
  onSignOut('kept files', forgetKeptFiles);
  onSignOut('notifications', clearNotifications);
  setHost({ retrieveAsyncStorage, storeAsyncStorage, getBadTemperatureThreshold });
}
