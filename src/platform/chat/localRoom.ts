/*
 * Draws one channel of the local backend from whole answers, not from patches: when the outbox or
 * `onChange` reports something, the room asks again, and the new answer replaces the last one. A
 * drawing joins the backend's messages with those the outbox still holds for this url. The first
 * answer has to be in before the listeners are added, because drawing reads it.
 */
import type { Outbox } from './localOutbox';
import type { AskLocally } from './localService';
import type { ChatChannel, ChatFile, ChatMessage, MessageStatus, Room, RoomState } from './types';

const PAGE = 30;
const TYPING_ENDS_AFTER = 5_000;

interface Held {
  id: string;
  from: string;
  text: string;
  type?: string;
  at: number;
  file?: ChatFile;
  reqId?: string;
}

interface Answer {
  channel: ChatChannel;
  messages: Held[];
  hasOlder: boolean;
  typing: string[];
  /** Up to when each member has read, or received. */
  read: Record<string, number>;
  delivered: Record<string, number>;
}

interface Surroundings {
  userId: string;
  url: string;
  types: string[];
  show: (state: RoomState) => void;
  ask: AskLocally;
  outbox: Outbox;
  onChange: (listen: (url?: string) => void) => () => void;
}

/**
 * A member without a mark counts as not having the message, since undefined >= at is false. Take a
 * message at 100, other members A and B, read {A: 120} and delivered {B: 110}: `have(read)` fails
 * on B, but the two marks together cover both, which gives 'delivered'. With no other member it
 * stays 'sent'.
 */
function statusOf(message: Held, { channel, read, delivered }: Answer): MessageStatus {
  const others = Object.keys(channel.members).filter(id => id !== message.from);
  const have = (...marks: Record<string, number>[]) =>
    others.length > 0 && others.every(id => marks.some(mark => mark[id] >= message.at));
  if (have(read)) return 'read';
  return have(read, delivered) ? 'delivered' : 'sent';
}

/** One channel of the local backend. At each change it asks for all that it shows. */
export async function openLocalRoom({ userId, url, types, show, ask, outbox, onChange }: Surroundings) {
  const path = `/channels/${url}`;
  let answer: Answer;
  let limit = PAGE;
  let asked = 0;
  let isClosed = false;
  let isTyping = false;
  let quiet: ReturnType<typeof setTimeout> | undefined;

  function draw(isDeleted = false) {
    if (isClosed) return;
    const known = answer.messages.map((message): ChatMessage => ({
      id: message.reqId ?? message.id,
      from: message.from,
      isOwn: message.from === userId,
      text: message.text,
      type: message.type ?? '',
      at: message.at,
      status: statusOf(message, answer),
      file: message.file,
    }));
    // Has to come before `outbox.of` below, or a message that has arrived would show twice.
    for (const { id } of known) outbox.arrived(id);
    show({
      channel: answer.channel,
      messages: [...known, ...outbox.of(url)],
      hasOlder: answer.hasOlder,
      typing: answer.typing.map(id => answer.channel.members[id] ?? ''),
      isDeleted,
    });
  }

  async function refresh() {
    const turn = ++asked;
    const next = await ask<Answer>(`${path}?limit=${limit}&types=${types.join(',')}`);
    // A later request has gone out meanwhile, so this older reply must not take its place.
    if (turn !== asked) return;
    answer = next;
    draw();
  }

  const tell = (what: string, body: object) =>
    void ask(`${path}/${what}`, { method: 'PUT', body }).catch(() => {});

  function setTyping(next: boolean) {
    clearTimeout(quiet);
    // Stands before the comparison, so that each further call with true puts off the end, though
    // the backend is told of changes alone.
    if (next) quiet = setTimeout(setTyping, TYPING_ENDS_AFTER, false);
    if (next === isTyping) return;
    isTyping = next;
    tell('typing', { isTyping });
  }

  await refresh();
  const stops = [
    outbox.onChange(isOver => {
      draw();
      if (isOver) refresh().catch(() => {});
    }),
    onChange(changed => {
      if (changed && changed !== url) return;
      refresh().catch(error => /404$/.test(error.message) && draw(true));
    }),
  ];

  const room: Room = {
    async loadOlder() {
      if (!answer.hasOlder) return;
      // The whole window is asked for anew: with 30 messages held, the limit becomes 60.
      limit = answer.messages.length + PAGE;
      await refresh();
    },
    send(draft) {
      setTyping(false);
      return outbox.add(url, draft);
    },
    sendAgain: ({ id }) => outbox.again(id),
    setTyping,
    markRead: () => tell('read', {}),
    close() {
      setTyping(false);
      isClosed = true;
      stops.forEach(stop => stop());
    },
  };
  return room;
}
