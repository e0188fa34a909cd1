import { Config } from '../../../core/config';
import { runEitherForm } from '../../../core/flags';
import { followSession } from '../../../core/session';
import { joinNames } from '../../../core/text';
import type { Thunk } from '../../../core/types';
import { clearChatCache } from '../../../platform/chat/cache';
import { connectChat } from '../../../platform/chat/connect';
import type { ChatService } from '../../../platform/chat/types';
import { fetchUserDetails } from '../../auth/actions/userDetails';
import { baseErrorCatch, ChatLogger } from '../chatLog';
import { ofParentInteraction } from '../endpoints';
import { forgetDrafts } from '../drafts';
import { keepUnarchived } from './archive';
import { fetchSendbirdId, getSendbirdSessionToken, getUserSendbird } from './chatUser';

/** The one connection to the chat, and whose it is; or the attempt that all callers share. */
let held: { me: number; service: Promise<ChatService | undefined> } | undefined;

/** Signs the parent in to the chat, unless they are. Resolves to nothing when that can't be done. */
export const connectUserToSendbird =
  (): Thunk<Promise<ChatService | undefined>> => async (dispatch, getState) => {
    const me = getState().userDetails.data?.me?.ID;
    if (!me) return undefined;
    if (held?.me !== me) {
      const left = disconnectChat();
      const service = left.then(() => dispatch(connect(me)));
      const mine = (held = { me, service });
      void service.then(made => {
        if (!made && held === mine) held = undefined;
      });
    }
    return held.service;
  };

/** The connection if there is one; nobody connects for this. */
export const connectedChat = (): Promise<ChatService | undefined> =>
  held?.service ?? Promise.resolve(undefined);

/** Leaves the chat, and the phone forgets its messages. */
export async function disconnectChat(): Promise<void> {
  const former = held;
  held = undefined;
  forgetDrafts();
  await (await former?.service)?.disconnect().catch(baseErrorCatch);
  // By now the next parent may be in, whose messages lie in the same place.
  if (!held) await clearChatCache();
}

const connect =
  (me: number): Thunk<Promise<ChatService | undefined>> =>
  async (dispatch, getState) => {
    const isOver = followSession();
    let known: string | undefined;
    try {
      const { id, token } = await dispatch(chatUserOf(me));
      if (!id || isOver()) return undefined;
      known = id;
      const { firstname, lastname } = getState().userDetails.data?.me ?? {};
      ChatLogger.logConnection(id);
      const service = await connectChat(Config.SENDBIRD_APP_ID, {
        id,
        nickname: joinNames(firstname, lastname),
        ...(token?.trim() && { token, renewToken: () => dispatch(getSendbirdSessionToken()) }),
      });
      if (isOver()) {
        await service.disconnect();
        return undefined;
      }
      ChatLogger.logConnectionSuccess(id);
      keepUnarchived(service);
      return service;
    } catch (error) {
      ChatLogger.logConnectionFailure(known, error);
      return undefined;
    }
  };

/** Whom the chat knows the parent as, and what lets them in. */
interface Entry {
  id?: string | null;
  token?: string;
}

const chatUserOf =
  (me: number): Thunk<Promise<Entry>> =>
  (dispatch, getState) =>
    runEitherForm<Promise<Entry>>(ofParentInteraction.flag, {
      async mono() {
        await dispatch(fetchUserDetails(false, false));
        const known = getState().userDetails.data?.me?.pimUserSendbirdsByFkUser?.data?.[0]?.sendbirdID;
        return { id: known || (await dispatch(fetchSendbirdId({ userIds: [me] }))) };
      },
      async ms() {
        const id = (await dispatch(getUserSendbird(me))).sendbirdID;
        return { id, token: id && (await dispatch(getSendbirdSessionToken())) };
      },
    });
