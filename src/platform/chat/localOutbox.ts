import { putFile } from '../upload';
import type { AskLocally } from './localService';
import type { ChatMessage, MessageDraft } from './types';

interface Unsent {
  url: string;
  draft: MessageDraft;
  message: ChatMessage;
}

let count = 0;

/** The messages that the local backend doesn't have yet. They outlive the screen on which they were written. */
export function makeOutbox(userId: string, ask: AskLocally) {
  const unsent = new Map<string, Unsent>();
  const listeners = new Set<(isOver: boolean) => void>();
  const tell = (isOver: boolean) => listeners.forEach(listen => listen(isOver));

  const mark = (id: string, status: ChatMessage['status']) => {
    const held = unsent.get(id);
    if (held) unsent.set(id, { ...held, message: { ...held.message, status } });
    tell(status === 'failed');
  };

  async function upload({ content, name, type, size }: Extract<MessageDraft, { file: object }>['file']) {
    const place = await ask('/files', { method: 'POST', body: { name } });
    const status = await putFile(place.Url, content, type);
    if (status !== 200) throw new Error(`The file storage answered ${status}`);
    return { key: place.Key, name, type, size };
  }

  async function deliver(id: string, { url, draft }: Unsent) {
    try {
      const body = 'file' in draft ? { text: '', file: await upload(draft.file) } : draft;
      await ask(`/channels/${url}/messages`, { method: 'POST', body: { ...body, reqId: id } });
      tell(true);
    } catch (error) {
      mark(id, 'failed');
      throw error;
    }
  }

  /** Texts arrive in the order in which they were written, and so do files; as at the chat service, a text overtakes a file. */
  const last: Record<string, Promise<unknown>> = {};
  function post(id: string): Promise<void> {
    const held = unsent.get(id)!;
    mark(id, 'sending');
    const queue = `${held.url} ${'file' in held.draft}`;
    const sent = Promise.resolve(last[queue]).then(() => deliver(id, held));
    last[queue] = sent.catch(() => {});
    return sent;
  }

  return {
    of: (url: string) => [...unsent.values()].filter(each => each.url === url).map(({ message }) => message),
    add(url: string, draft: MessageDraft): Promise<void> {
      const id = `${userId}-${Date.now()}-${++count}`;
      const file = 'file' in draft ? draft.file : undefined;
      const message: ChatMessage = {
        id,
        from: userId,
        isOwn: true,
        text: 'text' in draft ? draft.text : '',
        type: '',
        at: Date.now(),
        status: 'sending',
        ...(file && { file: { ...file, url: typeof file.content === 'string' ? file.content : '' } }),
      };
      unsent.set(id, { url, draft, message });
      return post(id);
    },
    /** The backend takes one message once, however often it comes. */
    again: async (id: string) => (unsent.get(id)?.message.status === 'failed' ? post(id) : undefined),
    arrived: (id: string) => void unsent.delete(id),
    /** `isOver`: an attempt has ended, and the backend may have the message whatever became of the reply. */
    onChange(listen: (isOver: boolean) => void) {
      listeners.add(listen);
      return () => void listeners.delete(listen);
    },
  };
}

export type Outbox = ReturnType<typeof makeOutbox>;
