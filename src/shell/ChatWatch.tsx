import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { onNewChatToken } from '../features/chat/actions/chatDevice';
import { countUnread, registerChatPush } from '../features/chat/actions/chatPush';
import { useAppDispatch, useAppSelector } from '../state/store';

/** Keeps the chat's push messages coming to whoever is signed in, and the app's icon at the number of unread ones. */
export default function ChatWatch() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(state => state.userDetails.data?.me?.ID);
  const children = useAppSelector(state => state.childList.length);

  // What fails is tried again the next time the app comes to the front.
  const register = useEffectEvent((hasNewToken?: boolean) => {
    if (userId && children) void dispatch(registerChatPush(hasNewToken)).catch(() => {});
  });
  useEffect(() => register(), [userId, children]);
  useEffect(() => onNewChatToken(() => register(true)), []);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active') register();
      void countUnread().catch(() => {});
    });
    return () => subscription.remove();
  }, []);
  return null;
}
