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
 * Sends a text, and takes its chat out of the archive, where nobody would read it. The text waits for nothing: when the
 * app is ended, it would be lost.
 */
export function sendUnarchived(service: ChatService, url: string, send: () => Promise<unknown>): void {
  const done = unarchive(service, url);
  void send();
  waiting()
    .then(urls => keep([...new Set([...urls, url])]))
    .then(() => done)
    .then(() => forget(url))
    .catch(baseErrorCatch);
}

async function unarchiveWaiting(service: ChatService) {
  for (const url of await waiting()) {
    await unarchive(service, url).then(() => forget(url), baseErrorCatch);
  }
}

/**
 * Without a network a chat stays in the archive. The chat service's client sends the text by itself later, even after the
 * app had ended, and tells only that something has changed.
 */
export function keepUnarchived(service: ChatService): void {
  const catchUp = () => void unarchiveWaiting(service).catch(baseErrorCatch);
  service.onChange(catchUp);
  catchUp();
}
