import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { settleWithin } from '../../../core/async';
import { showErrorMessage } from '../../../core/errors';
import { readId } from '../../../core/text';
import { switchChild } from '../../../frame/switchChild';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import type { ChatMessage, ChatService, Room, RoomState } from '../../../platform/chat/types';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { connectUserToSendbird } from '../actions/connect';
import { isStartedByStaff, MESSAGE_CUSTOM_TYPE, SHOWN_TYPES } from '../channels';
import { baseErrorCatch, ChatLogger } from '../chatLog';
import { mentionedIn } from '../messageText';
import type { OutgoingFile } from '../services';
import { useDataLogger } from '../useDataLogger';

/** A message waits no longer for its chat to be taken out of the archive. */
const PATIENCE = 3000;
/** What is written to a photo comes after it, unless the photo takes longer than this. */
const PATIENCE_WITH_FILES = 10_000;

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
  const [attempt, setAttempt] = useState(0);
  const [latest, setOpened] = useState<Opened>({ url: channelUrl });
  const { service, room, state, hasFailed }: Opened =
    latest.url === channelUrl ? latest : { url: channelUrl };

  useEffect(() => {
    let isOver = false;
    let opened: Room | undefined;
    const add = (more: Partial<Opened>) =>
      isOver || setOpened(held => ({ ...(held.url === channelUrl && held), url: channelUrl, ...more }));

    async function open() {
      ChatLogger.logData(me, 'useGetGroupChannelByUrl: Connecting user...');
      const chat = await dispatch(connectUserToSendbird());
      if (!chat || !channelUrl) throw new Error('No connection to the chat');
      if (isOver) return;
      opened = await chat.open(channelUrl, SHOWN_TYPES, next => add({ state: next }));
      ChatLogger.logData(channelUrl, 'useGetGroupChannelByUrl: channel');
      if (isOver) return opened.close();
      add({ service: chat, room: opened });
    }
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
  const showChild = useEffectEvent(() => {
    if (childId && isOwn && childId !== activeId) void dispatch(switchChild(childId));
  });
  useEffect(() => {
    if (isFocused) showChild();
  }, [isFocused, childId, isOwn]);

  useDataLogger(ChatLogger.logData, state?.channel.metadata.initiatedByStaff, 'initiatedByStaff data');
  const isStaffs = !!state && isStartedByStaff(state.channel);
  useEffect(() => {
    if (!service || !isStaffs) return;
    service.setMetadata(channelUrl, { readDefaultMessage: '1' }).catch(baseErrorCatch);
  }, [service, isStaffs, channelUrl]);

  const unread = state?.channel.unreadCount;
  useEffect(() => {
    const read = () => {
      if (isFocused && unread && AppState.currentState !== 'background') room?.markRead();
    };
    read();
    const subscription = AppState.addEventListener('change', read);
    return () => subscription.remove();
  }, [room, isFocused, unread]);

  // They stand in the chat while it is taken out of the archive.
  const [waiting, setWaiting] = useState<{ url: string; message: ChatMessage }[]>([]);
  const lastSent = useRef<Promise<unknown>>(Promise.resolve());
  const lastFiles = useRef<Promise<unknown>>(Promise.resolve());
  const count = useRef(0);

  async function follow(sending?: Promise<void>) {
    const details = { userId: service?.userId };
    await sending?.then(
      () => ChatLogger.logMessageSendSuccess(channelUrl, details),
      error => ChatLogger.logMessageSendFailure(channelUrl, details, error),
    );
  }

  function sendText(text: string) {
    if (!room || !service || !state) return;
    const id = `waiting-${++count.current}`;
    const message: ChatMessage = {
      id,
      from: service.userId,
      isOwn: true,
      text,
      type: '',
      at: Date.now(),
      status: 'sending',
    };
    setWaiting(held => [...held, { url: channelUrl, message }]);
    const mentions = mentionedIn(text, state.channel.members);
    lastSent.current = lastSent.current.then(async () => {
      ChatLogger.logData(channelUrl, 'UnarchiveChannel: ');
      const unarchived = service.setMetadata(channelUrl, { archived: '0' }).catch(baseErrorCatch);
      await Promise.all([lastFiles.current, settleWithin(PATIENCE, unarchived)]);
      ChatLogger.logMessageSend(channelUrl, { userId: service.userId });
      void follow(room.send({ text, mentions }));
      setWaiting(held => held.filter(each => each.message.id !== id));
    });
  }

  /** Videos aren't sent. What was written before the files goes before them. */
  function sendFiles(files: OutgoingFile[]) {
    lastSent.current = lastSent.current.then(() => {
      const sent = files
        .filter(({ type }) => !type.includes('video'))
        .map(file => follow(room?.send({ file })));
      lastFiles.current = settleWithin(PATIENCE_WITH_FILES, Promise.all(sent));
    });
  }

  return {
    channel: state?.channel,
    messages: [
      ...(state?.messages ?? []),
      ...waiting.filter(({ url }) => url === channelUrl).map(({ message }) => message),
    ].filter(({ type }) => type !== MESSAGE_CUSTOM_TYPE.STAFF_ONLY),
    hasOlder: !!state?.hasOlder,
    /** Everybody but the parent, by chat user id. */
    others: Object.fromEntries(
      Object.entries(state?.channel.members ?? {}).filter(([id]) => id !== service?.userId),
    ),
    typing: state?.typing ?? [],
    isDeleted: state?.isDeleted,
    listState: hasFailed ? ('failed' as const) : state ? ('known' as const) : ('loading' as const),
    retry: () => setAttempt(held => held + 1),
    loadOlder: () => void room?.loadOlder().catch(baseErrorCatch),
    sendText,
    sendFiles,
    sendAgain: (message: ChatMessage) => void follow(room?.sendAgain(message)),
    setTyping: (isTyping: boolean) => room?.setTyping(isTyping),
  };
}
