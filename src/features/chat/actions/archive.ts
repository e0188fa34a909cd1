import { removeItemValue, retrieveAsyncStorage, storeAsyncStorage } from '../../../core/storage';
import type { ChatService } from '../../../platform/chat/types';
import { baseErrorCatch, ChatLogger } from '../chatLog';

/** The chats that may still lie in the staff's archive though the parent has written there. */
const KEY = 'chatsToUnarchive';

const waiting = async (): Promise<string[]> => JSON.parse((await retrieveAsyncStorage(KEY)) || '[]');
const keep = async (urls: string[]) =>
  void (await (urls.length ? storeAsyncStorage(KEY, JSON.stringify(urls)) : removeItemValue(KEY)));
const forget = async (url: string) => keep((await waiting()).filter(each => each !== url));

function unarchive(service: ChatService, url: string) {
  ChatLogger.logData(url, 'UnarchiveChannel: ');
  return service.setMetadata(url, { archived: '0' });
}

/**
 * Sends a text, and takes its chat out of the archive, where nobody would read it: at once, else when the text has gone.
 * The text waits for nothing: when the app is ended, it would be lost.
 */
export function sendUnarchived(service: ChatService, url: string, send: () => Promise<unknown>): void {
  const first = unarchive(service, url);
  const sent = send();
  const done = first.catch(() => sent.then(() => unarchive(service, url)));
  waiting()
    .then(urls => keep([...new Set([...urls, url])]))
    .then(() => done)
    .then(() => forget(url))
    .catch(baseErrorCatch);
}

/** For what the chat service's client sends by itself, after the app had ended. */
export async function unarchiveWaiting(service: ChatService): Promise<void> {
  for (const url of await waiting()) {
    await unarchive(service, url);
    await forget(url);
  }
}
