import { DATE_FORMAT_IS } from '../../core/constants/app';
import { readDate } from '../../core/dates';
import type { ChatChannel, ChannelParams, RoomState } from '../../platform/chat/types';
import type { ChatParticipant, ChatParticipants } from './types';

export const MESSAGE_CUSTOM_TYPE = { STAFF_ONLY: 'staffOnly' } as const;

/** What a parent's chat shows: messages for everybody, and those for parents. */
export const SHOWN_TYPES = ['', 'parentOnly'];

export interface NewChannel {
  childId: number;
  childName: string;
  childClass: string;
  /** The centre of the child's level. */
  centreId?: number;
  category: { id: number; name: string };
}

const chatIds = (people: ChatParticipant[]) => people.flatMap(({ sendbirdID }) => sendbirdID || []);

/** What a new channel is made of, and what is noted about it; the service keeps texts only. */
export function getChannelMetaAndParams(
  { childId, childName, childClass, centreId, category }: NewChannel,
  { classId, users, staff }: ChatParticipants,
): { channelMetadata: Record<string, string>; channelParams: ChannelParams } {
  const metadata = {
    childId,
    categoryCentreId: category.id,
    categoryName: category.name,
    classId,
    archived: '0',
    className: childClass,
    childName,
    centreId,
    theFirstMessageIsSent: false,
    initiatedByStaff: '0',
    readDefaultMessage: '0',
    inactiveChild: '0',
  };
  return {
    channelMetadata: Object.fromEntries(
      Object.entries(metadata).map(([key, value]) => [key, String(value ?? '')]),
    ),
    channelParams: {
      invitedUserIds: chatIds([...users, ...staff]),
      operatorUserIds: chatIds(staff),
      name: category.name,
      data: JSON.stringify({ childName, childClass }),
      isStrict: true,
    },
  };
}

export const urlsOf = (channels: ChatChannel[]) => channels.map(({ url }) => url);

/**
 * The chat of a child and a category among the parent's channels; else one whose making broke off before anything was
 * noted about it.
 */
export function existingChannel(channels: ChatChannel[], chat: NewChannel): ChatChannel | undefined {
  const data = JSON.stringify({ childName: chat.childName, childClass: chat.childClass });
  return (
    channels.find(
      ({ metadata }) =>
        metadata.childId === String(chat.childId) && metadata.categoryCentreId === String(chat.category.id),
    ) ??
    channels.find(
      channel => !channel.metadata.childId && channel.name === chat.category.name && channel.data === data,
    )
  );
}

const keep = <Part>(held: Part | undefined, next: Part): Part =>
  held && JSON.stringify(held) === JSON.stringify(next) ? held : next;

/** Whatever stirs in a chat leaves most of it as it was: those parts stay the same objects, and aren't drawn again. */
export function keepUnchanged(held: RoomState | undefined, next: RoomState): RoomState {
  const known = new Map(held?.messages.map(message => [message.id, message]));
  return {
    ...next,
    channel: { ...next.channel, members: keep(held?.channel.members, next.channel.members) },
    messages: next.messages.map(message => keep(known.get(message.id), message)),
  };
}

/** What a screen reader says by itself of a change in an open chat, its oldest part first. */
export function newsOf(held: RoomState, next: RoomState): string[] {
  const known = new Map(held.messages.map(({ id, status }) => [id, status]));
  const newest = Math.max(0, ...held.messages.map(({ at }) => at));
  return next.messages.flatMap(({ id, status, isOwn, type, from, file, at, ...message }) => {
    const text = file?.name ?? message.text;
    if (isOwn && known.get(id) === 'sending' && status !== 'sending')
      return status === 'failed' ? `Not sent: ${text}` : 'Sent';
    const isNews = !isOwn && !known.has(id) && at >= newest && type !== MESSAGE_CUSTOM_TYPE.STAFF_ONLY;
    return isNews ? `${next.channel.members[from] ?? ''}: ${text}` : [];
  });
}

export interface Tie {
  type?: string;
  user?: { firstname?: string; lastname?: string };
}

/** Tells the staff who begins to write, and about whom. */
export function staffOnlyText(
  { category, childName, childClass }: NewChannel,
  relations: Tie[] = [],
): string {
  const nameOf = (type: string) => {
    const { firstname = '', lastname = '' } = relations.find(tie => tie.type === type)?.user ?? {};
    return `${firstname} ${lastname}`;
  };
  return [
    `Category: ${category.name}`,
    `Name of Primary Applicant: ${nameOf('applicant')}`,
    `Name Of Spouse: ${nameOf('second_applicant')}`,
    `Child Name: ${childName}`,
    `Child Class: ${childClass}`,
  ].join('\n');
}

export const isOfChild = ({ metadata }: ChatChannel, child: unknown) => metadata.childId === String(child);

/** Whether a search finds the channel by what it is about and who is in it. */
export function isFound({ name, metadata, members }: ChatChannel, search: string): boolean {
  const { className, childName, categoryName } = metadata;
  const texts = [className, childName, categoryName, name, Object.values(members).join(',')];
  return texts.some(text => text?.toLowerCase().includes(search.toLowerCase()));
}

const isSet = (flag = '0') => Boolean(parseInt(flag, 10));

export const isStartedByStaff = ({ metadata }: ChatChannel) => isSet(metadata.initiatedByStaff);

/** Whom and what a channel is about: the heading and the line below it. */
export const channelTitle = ({ name, metadata }: ChatChannel) => ({
  name: metadata.categoryName || name,
  childClassName: [metadata.childName, metadata.className].filter(Boolean).join(', '),
});

export type ChannelPreview = ReturnType<typeof getChannelPreviewData>;

/** What the list tells of a channel. */
export function getChannelPreviewData(channel: ChatChannel, today: string) {
  const { lastMessage, metadata } = channel;
  const written = readDate(lastMessage?.at);
  const isOfToday = written.format(DATE_FORMAT_IS) === today;
  // What the staff began with doesn't count until the parent has opened the channel.
  const isUncounted = isStartedByStaff(channel) && !isSet(metadata.readDefaultMessage ?? '1');
  const isForStaff = lastMessage?.type === MESSAGE_CUSTOM_TYPE.STAFF_ONLY;
  return {
    ...channelTitle(channel),
    imageUrl: channel.coverUrl ?? '',
    lastMessage: (!isForStaff && lastMessage?.text) || '...',
    unreadMessageCount: Math.max(0, channel.unreadCount - (isUncounted ? 1 : 0)),
    url: channel.url,
    messageDate: lastMessage ? written.format(isOfToday ? 'hh:mmA' : 'DD/MM/YY') : '',
  };
}
