import type { ConnectChat } from './types';

/** Of builds that have no application at the chat service. */
const isNone = (appId: string) => /^[0-]*$/.test(appId);

/** Signs one user in to the chat. The client weighs as much as half the app, and loads with the first chat. */
export const connectChat: ConnectChat = async (appId, user) => {
  const connect = isNone(appId)
    ? (await import('./localService')).connectLocalChat
    : (await import('./sendbirdService')).connectSendbird;
  return connect(appId, user);
};
