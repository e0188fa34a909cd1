import { Platform } from 'react-native';
import { ShowErrorWithLog } from '../../../core/errors';
import type { Thunk } from '../../../core/types';
import { getApnsToken, getPushToken, isPushAllowed, onNewPushToken } from '../../../platform/push';
import { ofParentInteraction, PIM_SERVICE_ENDPOINTS, pimService } from '../endpoints';

/** Ends the chat's push messages to this phone. Says whether the service has done so; never throws. */
export const removeSendbirdDeviceToken =
  (device: { operating_system: string; token: string }): Thunk<Promise<boolean>> =>
  async () => {
    try {
      const { status } = await pimService().delete(PIM_SERVICE_ENDPOINTS.REMOVE_DEVICE_TOKEN, {
        data: device,
      });
      return status === 200;
    } catch (e) {
      ShowErrorWithLog(
        { e, module: ofParentInteraction.module },
        { functionName: 'removeSendbirdDeviceToken' },
      );
      return false;
    }
  };

/** The token under which the chat reaches this phone, whether or not the parent lets it notify them. */
export const getChatToken = (): Promise<string> => (Platform.OS === 'ios' ? getApnsToken() : getPushToken());

/** Calls `hear` when the chat no longer reaches this phone under the token that it knows; answers how to stop. */
export const onNewChatToken = (hear: () => void): (() => void) =>
  // Apple's tokens stay, while Firebase calls its own new at each start.
  Platform.OS === 'ios' ? () => {} : onNewPushToken(hear);

/** Empty when the parent allows no push messages. */
export const getDeviceToken = async (): Promise<string> => ((await isPushAllowed()) ? getChatToken() : '');
