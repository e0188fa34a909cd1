import { Platform } from 'react-native';
import { settleWithin } from '../../../core/async';
import { DATE_FORMAT_IS } from '../../../core/constants/app';
import { now } from '../../../core/dates';
import {
  AS_KEYS,
  getAuthToken,
  getItem,
  removeItemValue,
  retrieveAsyncStorage,
  storeAsyncStorage,
} from '../../../core/storage';
import type { Thunk } from '../../../core/types';
import { setBadge } from '../../../platform/badge';
import { activeRelation } from '../../../state/selectors';
import { baseErrorCatch, ChatLogger } from '../chatLog';
import { highTouchNamesOf } from '../useCategories';
import { getParentInteractionCategoriesListByCentreId, pimCentreOf } from './categories';
import { getChatToken, getDeviceToken, removeSendbirdDeviceToken } from './chatDevice';
import { connectedChat, connectUserToSendbird, disconnectChat } from './connect';

const STATUS = 'sendbirdConnectionStatus';
const UPDATED = 'connectionUpdatedAt';
const SUCCESS = 'success';

/** Has the chat send its messages to this phone: once a day, and only where the child's centre chats with parents. */
export const registerChatPush =
  (hasNewToken = false): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const today = now().format(DATE_FORMAT_IS);
    const [status, updated] = await Promise.all([STATUS, UPDATED].map(retrieveAsyncStorage));
    if (status === SUCCESS && updated === today && !hasNewToken) return;
    const centre = pimCentreOf(activeRelation(getState()));
    const token = centre && (await getDeviceToken());
    if (!centre || !token) return;
    const { data } = await dispatch(getParentInteractionCategoriesListByCentreId(centre));
    const config = data?.getPimCentreGetInTouchConfig;
    if (!config?.parentInteraction || !highTouchNamesOf(config).length) return;
    const service = await dispatch(connectUserToSendbird());
    if (!service) return;
    await storeAsyncStorage(STATUS, await service.registerPush(Platform.OS, token));
    await storeAsyncStorage(UPDATED, today);
  };

/** Shows on the app's icon how many messages wait, if the chat is connected. */
export async function countUnread(): Promise<void> {
  const service = await connectedChat();
  if (service) await setBadge(await service.unreadCount());
}

/** Ends the chat's push messages to this phone at the chat service. Never fails. */
const unRegisterSendbirdPN =
  (token: string): Thunk<Promise<void>> =>
  async dispatch => {
    try {
      const isRegistered = (await retrieveAsyncStorage(STATUS)) === SUCCESS;
      // Of a parent whose session the backend has ended nothing is left that could connect them.
      const isLeaving = (await getItem(AS_KEYS.SIGNING_OUT)) === true;
      const canConnect = isRegistered && isLeaving && (await getAuthToken());
      const service = await (canConnect ? dispatch(connectUserToSendbird()) : connectedChat());
      const state = await service?.unregisterPush(Platform.OS, token);
      ChatLogger.logData(state, `Unregister ${Platform.OS === 'ios' ? 'APN' : 'FCM'} data:`);
      await removeItemValue(STATUS);
    } catch (error) {
      ChatLogger.logGeneralError('unRegisterSendbirdPN Error', error);
    }
  };

/** In milliseconds: before a sign-out stops waiting, and the next parent connects. */
const PATIENCE = 2500;

/** What a parent who signs out leaves of the chat: nothing that the next one on this phone could read or receive. */
export const leaveChat = (): Thunk<Promise<void>> => async dispatch => {
  const allowed = getDeviceToken().catch(() => '');
  const unregister = async () => {
    // Who allows no messages now may have been registered before, and the next parent may allow them again.
    const token = (await allowed) || (await getChatToken().catch(() => ''));
    if (token) await dispatch(unRegisterSendbirdPN(token));
  };
  const remove = async () => {
    const token = await allowed;
    if (token) await dispatch(removeSendbirdDeviceToken({ operating_system: Platform.OS, token }));
  };
  const leave = async () => {
    await settleWithin(PATIENCE, unregister());
    await Promise.all([disconnectChat(), setBadge(0)]);
  };
  // Little time is left, and the two services know nothing of each other.
  await Promise.all([leave().catch(baseErrorCatch), remove()]);
};
