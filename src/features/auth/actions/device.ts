import { Platform } from 'react-native';
import { askGraphQL } from '../../../core/ask';
import { MODULE_NAME } from '../../../core/constants/app';
import { ShowErrorWithLog } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import { followSession } from '../../../core/session';
import { AS_KEYS, getItem } from '../../../core/storage';
import type { Thunk } from '../../../core/types';
import { getAppVersion } from '../../../platform/device';
import {
  askForPush,
  getApnsToken,
  getPushToken,
  isPushAllowed,
  onNewPushToken,
  registerForPush,
} from '../../../platform/push';
import { gqlAddOrUpdateUserDevice, gqlRemoveUserDevice } from '../documents';
import { deviceRegistered } from '../slices';

export interface UserDeviceInput {
  deviceID: string;
  version: string;
  platform: 'mobile';
  operatingSystem: string;
  apnToken?: string;
}

export const addOrUpdateUserDevice =
  (device: UserDeviceInput): Thunk<Promise<unknown>> =>
  async dispatch => {
    const reply = await askGraphQL(dispatch, {
      name: 'addOrUpdateUserDevice',
      module: MODULE_NAME.FIREBASE_CONFIG,
      mutation: gqlAddOrUpdateUserDevice,
      variables: device,
      secrets: ['deviceID'],
      isRepeatable: true,
      isQuiet: true,
      read: (data: object) => ({ data }),
    });
    if (reply) dispatch(deviceRegistered({ value: { data: reply, error: null } }));
    return reply;
  };

let registration: Promise<unknown> | undefined;
let stopFollowing = () => {};

/**
 * Asks for the permission to push and hands over the record that registers this phone, again whenever its token changes;
 * not for a parent who is on the way out by then, as one is whose account has just been refused.
 */
export function initPushNotification(updateUserDevice: (device: UserDeviceInput) => unknown) {
  const isOver = followSession();
  let known: string | undefined;
  const register = (token: string) => {
    // A phone may call the token new that it has just handed out.
    if (token === known) return;
    known = token;
    void FirebaseUtils.addOrUpdateUserDeviceData(token, async device => {
      const isLeaving = await getItem(AS_KEYS.SIGNING_OUT);
      if (!isLeaving && !isOver()) registration = Promise.resolve(updateUserDevice(device));
    });
  };
  stopFollowing();
  stopFollowing = onNewPushToken(register);
  return FirebaseUtils.getPermission(register);
}

export const removeUserDevice =
  ({ userId, deviceId }: { userId: number; deviceId: string }): Thunk<Promise<unknown>> =>
  async dispatch => {
    // The one that is under way would come in after the removal, and stay.
    await registration;
    try {
      return await graphQLQueryOrMutation({
        dispatch,
        query: false,
        isRepeatable: true,
        params: { mutation: gqlRemoveUserDevice, variables: { userId, deviceId } },
        showGenericError: false,
        moduleName: MODULE_NAME.FIREBASE_CONFIG,
      });
    } catch (e) {
      ShowErrorWithLog({
        e,
        module: MODULE_NAME.FIREBASE_CONFIG,
        extraData: { query: gqlRemoveUserDevice, params: { userId } },
      });
      throw e;
    }
  };

type TokenCallback = (token: string) => void;

/** The way to this phone's push token and to the record that registers it with the backend. */
export const FirebaseUtils = {
  async checkPermission(callback: TokenCallback) {
    await registerForPush();
    await ((await isPushAllowed())
      ? FirebaseUtils.getToken(callback)
      : FirebaseUtils.getPermission(callback));
  },

  async getPermission(callback: TokenCallback) {
    try {
      await registerForPush();
      await askForPush();
      await FirebaseUtils.getToken(callback);
    } catch {
      // Without push the app works all the same; the phone just stays unregistered.
    }
  },

  async getToken(callback: TokenCallback) {
    if (Platform.OS === 'ios') await getApnsToken();
    const token = await getPushToken();
    if (token) callback(token);
  },

  async addOrUpdateUserDeviceData(deviceID: string, callback: (device: UserDeviceInput) => void) {
    const apnToken = Platform.OS === 'ios' ? await getApnsToken() : '';
    callback({
      deviceID,
      version: getAppVersion(),
      platform: 'mobile',
      operatingSystem: Platform.OS,
      ...(apnToken ? { apnToken } : {}),
    });
  },
};
