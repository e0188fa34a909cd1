/*
 * Loads the active child's announcements page by page and loads them again when a push tells of a
 * new broadcast while the screen is in focus. The data stays in the store; the hook adds the
 * loading state and paging around it.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { onPush } from '../../../platform/push';
import type { PushMessageData } from '../../../platform/pushTypes';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { getMessages } from '../actions/broadcasts';

export function useMessages() {
  const dispatch = useAppDispatch();
  const child = useAppSelector(activeChild);
  const held = useAppSelector(state => state.messages);
  const messages = useLoaded({
    owner: child ? { child } : undefined,
    held,
    load: async page => (child ? dispatch(getMessages(child, page)) : undefined),
    // News may have come since the parent was here.
    isFresh: () => false,
  });
  const isFocused = useIsFocused();
  // An effect event, so the subscription lasts while `reload` may change.
  const hear = useEffectEvent(({ data }: PushMessageData) => {
    if (data?.notificationType === 'Broadcast') void messages.reload();
  });
  useEffect(() => (isFocused ? onPush(message => hear(message)) : undefined), [isFocused]);
  // When one source didn't answer, the next page is reported as failed and `loadMore` reloads the
  // list instead of going on, except while a page is loading.
  return {
    ...messages,
    ...(held.isPartial &&
      messages.nextPage !== 'loading' && { nextPage: 'failed' as const, loadMore: messages.reload }),
  };
}
