/*
 * Opens the chat that the route names, follows its state and gives the screen its data and
 * actions. Connecting yields a service, the service opens a room, and the room reports each new
 * state through a callback. All three are held in one record tagged with the address, so nothing
 * of a former chat shows under a new one. Further effects react to that state: they switch the
 * child, speak the news and mark messages as read. What is sent goes through follow, which logs
 * how it ended.
 */
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { showErrorMessage } from '../../../core/errors';
import { readId } from '../../../core/text';
import { switchChild } from '../../../frame/switchChild';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { say } from '../../../kit/base/spoken';
import {
  Refusal,
  type ChatMessage,
  type ChatService,
  type Room,
  type RoomState,
} from '../../../platform/chat/types';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { sendUnarchived } from '../actions/archive';
import { connectUserToSendbird } from '../actions/connect';
import { isStartedByStaff, keepUnchanged, MESSAGE_CUSTOM_TYPE, newsOf, SHOWN_TYPES } from '../channels';
import { baseErrorCatch, ChatLogger } from '../chatLog';
import { mentionedIn } from '../messageText';
import type { OutgoingFile } from '../services';
import { useDataLogger } from '../useDataLogger';

/**
 * Fills step by step: with the url alone the chat is still loading, and a state may arrive before
 * service and room are added.
 */
interface Opened {
  url: string;
  service?: ChatService;
  room?: Room;
  state?: RoomState;
  hasFailed?: boolean;
}

/** One chat, from its address to what the parent sends. */
export function useGroupChannel() {
  const { channelUrl = '' } = useParams<'GroupChannel'>();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const me = useAppSelector(state => state.userDetails.data?.me?.ID);
  // Only its change counts: it makes the effect below close the room and open it again.
  const [attempt, setAttempt] = useState(0);
  const [latest, setOpened] = useState<Opened>({ url: channelUrl });
  // Right after a change of address, latest still belongs to the former chat. Taking it as empty
  // shows the loading state at once instead of the wrong messages.
  const { service, room, state, hasFailed }: Opened =
    latest.url === channelUrl ? latest : { url: channelUrl };

  useEffect(() => {
    // Connecting and opening may outlast this effect. The flag is read after each wait, and change
    // ignores whatever a room reports after its cleanup.
    let isOver = false;
    let opened: Room | undefined;
    const change = (more: (held: Opened) => Partial<Opened>) =>
      isOver ||
      setOpened(latest => {
        // Built on the newest record inside the updater, so adding service and room doesn't wipe
        // out a state that came before them.
        const held = latest.url === channelUrl ? latest : { url: channelUrl };
        return { ...held, ...more(held) };
      });
    const add = (more: Partial<Opened>) => change(() => more);

    async function open() {
      ChatLogger.logData(me, 'useGetGroupChannelByUrl: Connecting user...');
      const chat = await dispatch(connectUserToSendbird());
      if (!chat || !channelUrl) throw new Error('No connection to the chat');
      if (isOver) return;
      opened = await chat.open(channelUrl, SHOWN_TYPES, next =>
        change(({ state: held }) => ({ state: keepUnchanged(held, next) })),
      );
      ChatLogger.logData(channelUrl, 'useGetGroupChannelByUrl: channel');
      // The cleanup ran while opened was still undefined and couldn't close this room, so it has
      // to be closed here or it would stay open.
      if (isOver) return opened.close();
      add({ service: chat, room: opened });
    }
    // Takes back the failure of a former attempt, so a retry shows loading again.
    add({ hasFailed: false });
    open().catch(error => {
      ChatLogger.logGeneralError('useGetGroupChannelByUrl: Connection error', error);
      if (isOver) return;
      add({ hasFailed: true });
      dispatch(showErrorMessage(true, t('error.defaultError')));
    });
    return () => {
      isOver = true;
      opened?.close();
    };
  }, [dispatch, channelUrl, attempt, me]);

  // A chat that a message or a link has opened may be another child's than the one in view.
  const childId = readId(state?.channel.metadata.childId);
  const activeId = useAppSelector(activeChild);
  const isOwn = useAppSelector(({ childList }) => childList.some(({ child }) => child.ID === childId));
  // Reads activeId without making the effect depend on it. Otherwise a parent who picks another
  // child while this chat is in view would be switched straight back.
  const showChild = useEffectEvent(() => {
    if (childId && isOwn && childId !== activeId) void dispatch(switchChild(childId));
  });
  useEffect(() => {
    if (isFocused) showChild();
  }, [isFocused, childId, isOwn]);

  useDataLogger(ChatLogger.logData, state?.channel.metadata.initiatedByStaff, 'initiatedByStaff data');
  const isStaffs = !!state && isStartedByStaff(state.channel);
  // Depends on a boolean and not on the state, so the metadata isn't written again with every new
  // message.
  useEffect(() => {
    if (!service || !isStaffs) return;
    service.setMetadata(channelUrl, { readDefaultMessage: '1' }).catch(baseErrorCatch);
  }, [service, isStaffs, channelUrl]);

  const told = useRef<RoomState>(undefined);
  useEffect(() => {
    const former = told.current;
    // Stored before the check, so what arrives out of focus counts as told and isn't read out on
    // return. The first state of a chat has no former one with the same address, so its old
    // messages stay silent.
    told.current = state;
    if (isFocused && state && former?.channel.url === state.channel.url) newsOf(former, state).forEach(say);
  }, [isFocused, state]);

  const unread = state?.channel.unreadCount;
  useEffect(() => {
    // Runs at once and again whenever the app's state changes, so messages that came in the
    // background are marked when the parent returns and not before. Without unread messages there
    // is no call.
    const read = () => {
      if (isFocused && unread && AppState.currentState !== 'background') room?.markRead();
    };
    read();
    const subscription = AppState.addEventListener('change', read);
    return () => subscription.remove();
  }, [room, isFocused, unread]);

  const userId = service?.userId;
  // A failed sending doesn't reject here, so callers may drop the promise. Each failure is logged,
  // but only a Refusal shows its message to the parent. Without a room there is nothing to wait
  // for and nothing is logged.
  const follow = useCallback(
    async (sending?: Promise<void>) =>
      sending?.then(
        () => ChatLogger.logMessageSendSuccess(channelUrl, { userId }),
        error => {
          ChatLogger.logMessageSendFailure(channelUrl, { userId }, error);
          if (error instanceof Refusal) dispatch(showErrorMessage(true, error.message));
        },
      ),
    [dispatch, channelUrl, userId],
  );
  const sendAgain = useCallback(
    (message: ChatMessage) => {
      const send = () => follow(room?.sendAgain(message));
      // The same ways as the first time: text goes through sendUnarchived, a file straight to the
      // room.
      if (service && !message.file) sendUnarchived(service, channelUrl, send);
      else void send();
    },
    [follow, room, service, channelUrl],
  );

  /** It goes at once: whatever waited here, perhaps about a medicine, would be lost when the app is ended. */
  function sendText(text: string) {
    // Before the first state there are no members to look for mentions among, so nothing is sent
    // or logged.
    if (!room || !service || !state) return;
    ChatLogger.logMessageSend(channelUrl, { userId });
    const mentions = mentionedIn(text, state.channel.members);
    sendUnarchived(service, channelUrl, () => follow(room.send({ text, mentions })));
  }

  /** Videos aren't sent. */
  function sendFiles(files: OutgoingFile[]) {
    // The files don't wait for one another. A video is passed over without stopping the rest: of a
    // picture, a "video/mp4" and a PDF, two are sent.
    for (const file of files) if (!file.type.includes('video')) void follow(room?.send({ file }));
  }

  // A failure outranks a state already held, so listState can be 'failed' while messages are
  // there. Staff-only messages are taken out here, before the screen works out its day headings,
  // so none hangs on a hidden message.
  return {
    channel: state?.channel,
    messages: (state?.messages ?? []).filter(({ type }) => type !== MESSAGE_CUSTOM_TYPE.STAFF_ONLY),
    hasOlder: !!state?.hasOlder,
    /** Everybody but the parent, by chat user id. */
    others: Object.fromEntries(Object.entries(state?.channel.members ?? {}).filter(([id]) => id !== userId)),
    typing: state?.typing ?? [],
    isDeleted: state?.isDeleted,
    listState: hasFailed ? ('failed' as const) : state ? ('known' as const) : ('loading' as const),
    retry: () => setAttempt(held => held + 1),
    loadOlder: () => void room?.loadOlder().catch(baseErrorCatch),
    sendText,
    sendFiles,
    sendAgain,
    setTyping: (isTyping: boolean) => room?.setTyping(isTyping),
  };
}
