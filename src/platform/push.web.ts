import { joinLocalSocket } from './localSocket';
import type { PushMessageData } from './pushTypes';

/** A browser has no token that a push service could send to: the local backend sends its messages over the socket. */
export const registerForPush = async () => {};
export const isPushAllowed = async () => false;
export const askForPush = async () => {};
export const getPushToken = async () => '';
export const getApnsToken = async () => '';
export const forgetPushTokens = () => {};
export const onNewPushToken = (_hear: (token: string) => void) => () => {};

type Listener = (message: PushMessageData) => unknown;
type Way = 'foreground' | 'background' | 'opened';

const listeners: Record<Way, Set<Listener>> = {
  foreground: new Set(),
  background: new Set(),
  opened: new Set(),
};
let isJoined = false;

function listen(as: Way, hear: Listener): () => void {
  if (!isJoined) {
    isJoined = true;
    joinLocalSocket('push', {
      hear: ({ message, as: way }: { message: PushMessageData; as: Way }) =>
        listeners[way]?.forEach(listener => void listener(message)),
    });
  }
  listeners[as].add(hear);
  return () => void listeners[as].delete(hear);
}

export const onPush = (hear: Listener) => listen('foreground', hear);
export const onPushOpened = (open: Listener) => listen('opened', open);

export function handleBackgroundPush(handle: (message: PushMessageData) => Promise<void>) {
  listeners.background.clear();
  listen('background', handle);
}

/** `/?push=` and a message as JSON starts the app from it, as a tapped notification does on a phone. */
export async function getStartPush(): Promise<PushMessageData | null> {
  try {
    return JSON.parse(new URLSearchParams(window.location.search).get('push') ?? 'null');
  } catch {
    return null;
  }
}
