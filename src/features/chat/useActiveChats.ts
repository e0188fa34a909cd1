import { useEffect, useEffectEvent, useState } from 'react';
import { activeChild } from '../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../state/store';
import { useLoaded } from '../../state/useLoaded';
import { activeChatsOwner, getActiveChats } from './actions/activeChats';
import { connectUserToSendbird } from './actions/connect';
import { urlsOf } from './channels';
import { ChatLogger } from './chatLog';
import { useDataLogger } from './useDataLogger';

/** Several things happen at once when a message comes. */
const PAUSE = 300;

/**
 * The active child's chats in the categories that open a chat at the centre now, kept up to date while the screen is
 * there. Nothing is asked before these names are known.
 */
export function useActiveChats(highTouchNames: string[] | undefined, search = '') {
  const dispatch = useAppDispatch();
  const child = useAppSelector(activeChild);
  const hasChats = !!highTouchNames?.length;
  const list = useLoaded({
    owner: child && hasChats ? activeChatsOwner(child, search) : undefined,
    held: useAppSelector(state => state.activeChats),
    load: async () => (child ? dispatch(getActiveChats(child, search)) : undefined),
    // Messages came while another screen was open.
    isFresh: () => false,
  });

  const active = list.data?.filter(({ name }) => highTouchNames?.includes(name));
  const [chatUser, setChatUser] = useState<string>();
  useDataLogger(ChatLogger.logData, chatUser, 'Current user');
  useDataLogger(ChatLogger.logData, active && urlsOf(active), 'Active channels');

  const reload = useEffectEvent(list.reload);
  useEffect(() => {
    if (!hasChats) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const soon = () => {
      clearTimeout(timer);
      timer = setTimeout(() => void reload(), PAUSE);
    };
    const stops = [() => clearTimeout(timer)];
    void dispatch(connectUserToSendbird()).then(service => {
      if (!service || isOver) return;
      setChatUser(service.userId);
      stops.push(service.onChange(soon));
    });
    return () => {
      isOver = true;
      stops.forEach(stop => stop());
    };
  }, [dispatch, hasChats]);

  return {
    ...list,
    state: highTouchNames && !hasChats ? ('known' as const) : list.state,
    data: active,
  };
}
