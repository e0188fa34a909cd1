import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { onPush } from '../../../platform/push';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { getMessages } from '../actions/broadcasts';

export function useMessages() {
  const dispatch = useAppDispatch();
  const child = useAppSelector(state => state.activeChildId.childId?.data);
  const held = useAppSelector(state => state.messages);
  const messages = useLoaded({
    owner: child ? { child } : undefined,
    held,
    // No page is known to be the last.
    load: async page => (child ? dispatch(getMessages(child, page)) : undefined),
    // News may have come since the parent was here.
    isFresh: () => false,
  });
  const reload = useEffectEvent(() => void messages.reload());
  useFocusEffect(
    useCallback(() => onPush(({ data }) => void (data?.notificationType === 'Broadcast' && reload())), []),
  );
  return messages;
}
