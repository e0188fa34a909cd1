/*
 * Tests the pure functions that turn channels into what the app shows, finds and keeps. A channel
 * made by `getChannelMetaAndParams` is fed back to `existingChannel`, so the two have to agree on
 * the metadata and on the exact JSON in `data`. The other tests cover the list preview, the staff
 * text, the search and the reuse of unchanged objects.
 */
import type { ChatChannel, RoomState } from '../../platform/chat/types';
import {
  existingChannel,
  getChannelMetaAndParams,
  getChannelPreviewData,
  isFound,
  keepUnchanged,
  staffOnlyText,
} from './channels';

const channel = (given: Partial<ChatChannel>): ChatChannel => ({
  url: 'c1',
  name: 'Chat with Class Teachers',
  data: '',
  metadata: {},
  members: {},
  unreadCount: 0,
  ...given,
});

/**
 * A date text without a zone is read as local time, so 21:05 comes out as 09:05PM wherever the
 * test runs.
 */
const at = (text: string) => ({ text: 'Hi', type: '', at: new Date(text).getTime() });

// Each row gives the fields that differ from the default channel and the part of the preview they
// decide. With three unread and the staff's first message not yet read, 3 - 1 gives 2; with none
// unread, the count stops at 0 instead of -1.
test.each<[Partial<ChatChannel>, object]>([
  [{ metadata: { categoryName: 'Food Allergies' } }, { name: 'Food Allergies' }],
  [{ metadata: { categoryName: '' } }, { name: 'Chat with Class Teachers' }],
  [{ metadata: { childName: 'Ana', className: 'K2' } }, { childClassName: 'Ana, K2' }],
  [{ metadata: { className: 'K2' } }, { childClassName: 'K2' }],
  [{ lastMessage: at('2026-03-05T21:05:00') }, { messageDate: '09:05PM', lastMessage: 'Hi' }],
  [{ lastMessage: at('2025-03-05T21:05:00') }, { messageDate: '05/03/25' }],
  [{}, { messageDate: '', lastMessage: '...' }],
  [{ lastMessage: { text: 'Category: …', type: 'staffOnly', at: 1 } }, { lastMessage: '...' }],
  [
    { unreadCount: 3, metadata: { initiatedByStaff: '1', readDefaultMessage: '0' } },
    { unreadMessageCount: 2 },
  ],
  [
    { unreadCount: 3, metadata: { initiatedByStaff: '1', readDefaultMessage: '1' } },
    { unreadMessageCount: 3 },
  ],
  [
    { unreadCount: 0, metadata: { initiatedByStaff: '1', readDefaultMessage: '0' } },
    { unreadMessageCount: 0 },
  ],
])('the list tells of %j: %j', (given, told) => {
  expect(getChannelPreviewData(channel(given), '2026-03-05')).toMatchObject(told);
});

const chat = {
  childId: 2,
  childName: 'Ben Tan',
  childClass: 'Bluebell',
  centreId: 12,
  category: { id: 1205, name: 'Chat with Class Teachers' },
};
/**
 * The second user has no chat id and must drop out of the invited ones.
 */
const people = {
  classId: null,
  users: [{ sendbirdID: 'p1' }, { sendbirdID: '' }],
  staff: [{ sendbirdID: 's1' }],
};

test('a new channel is known again by what was noted about it, and without that by how it was made', () => {
  const { channelMetadata, channelParams } = getChannelMetaAndParams(chat, people);
  // Metadata holds texts only: 2 becomes '2', null becomes '' and false becomes 'false'.
  expect(channelMetadata).toMatchObject({ childId: '2', classId: '', theFirstMessageIsSent: 'false' });
  expect(channelParams).toMatchObject({ invitedUserIds: ['p1', 's1'], operatorUserIds: ['s1'] });
  const noted = channel({ url: 'noted', metadata: channelMetadata });
  // Has no metadata, so it can match only by its name, which is the default one above, and by
  // `data`.
  const bare = channel({ url: 'bare', data: channelParams.data });
  const ofAnn = channel({ metadata: { ...channelMetadata, childId: '1' } });
  // `noted` comes last and still wins, because the metadata of the whole list is searched before
  // the fallback starts.
  expect(existingChannel([ofAnn, bare, noted], chat)).toBe(noted);
  expect(existingChannel([ofAnn, bare], chat)).toBe(bare);
  // Ann's channel has a `childId`, which keeps it out of the fallback as well.
  expect(existingChannel([ofAnn], chat)).toBeUndefined();
});

test('the staff read who writes; a missing person is a blank', () => {
  // No second applicant is given, so both names are '' and the space between them remains: the
  // spouse's line ends in two spaces.
  const ties = [{ type: 'applicant', user: { firstname: 'Mei', lastname: 'Tan' } }];
  expect(staffOnlyText(chat, ties).split('\n')).toEqual([
    'Category: Chat with Class Teachers',
    'Name of Primary Applicant: Mei Tan',
    'Name Of Spouse:  ',
    'Child Name: Ben Tan',
    'Child Class: Bluebell',
  ]);
});

test('a search looks at the child, the class, the category and everybody in the chat', () => {
  // There is no `categoryName`, so "teachers" is found through the channel's name and "miss l"
  // through its members.
  const found = channel({ metadata: { childName: 'Annabel Tan' }, members: { a: 'Miss Lim' } });
  expect(['ANN', 'miss l', 'teachers', 'zebra'].map(text => isFound(found, text))).toEqual([
    true,
    true,
    true,
    false,
  ]);
});

test('a message that has stayed as it was stays the same object', () => {
  // Each call builds separate objects, so identity between `held` and `next` can come only from
  // `keepUnchanged`.
  const state = (status: string, typing: string[] = []) =>
    structuredClone({
      channel: { members: { a: 'Ann' } },
      messages: [{ id: '1' }, { id: '2', status }],
      typing,
    }) as never as RoomState;
  const held = state('sent');
  const next = keepUnchanged(held, state('read', ['Miss Lim']));
  expect(next).toEqual(state('read', ['Miss Lim']));
  expect([next.messages[0] === held.messages[0], next.channel.members === held.channel.members]).toEqual([
    true,
    true,
  ]);
});
