import { Platform } from 'react-native';
import { Config } from '../../../core/config';
import { MODULE_NAME } from '../../../core/constants/app';
import { ShowErrorWithLog } from '../../../core/errors';
import { makeServiceClient } from '../../../core/service';
import type { Thunk } from '../../../core/types';
import { getApnsToken, getPushToken, isPushAllowed } from '../../../platform/push';

/** Ends the chat's push messages to this phone. Says whether the service has done so; never throws. */
export const removeSendbirdDeviceToken =
  (device: { operating_system: string; token: string }): Thunk<Promise<boolean>> =>
  async () => {
    try {
      const service = makeServiceClient({ baseURL: Config.PIM_MS_API_URL });
      const { status } = await service.delete('/sendbird/remove-device-token', { data: device });
      return status === 200;
    } catch (e) {
      ShowErrorWithLog(
        { e, module: MODULE_NAME.PARENT_INTERACTION },
        { functionName: 'removeSendbirdDeviceToken' },
      );
      return false;
    }
  };

/** The token under which the chat reaches this phone; empty when the parent allows no push messages. */
export async function getDeviceToken(): Promise<string> {
  if (!(await isPushAllowed())) return '';
  return Platform.OS === 'ios' ? getApnsToken() : getPushToken();
}

export const forgetChatDevice = (): Thunk<Promise<void>> => async dispatch => {
  const token = await getDeviceToken();
  if (token) await dispatch(removeSendbirdDeviceToken({ operating_system: Platform.OS, token }));
};
