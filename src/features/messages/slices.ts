import { action } from '../../core/action';
import { firstOfEach, on, slice, withPage, type List, type Reply } from '../../state/slice';
import type { BroadcastRecord, SystemAnnouncementRecord } from './types';

/** The service's pages come first, then the backend's. */
export interface NextPage {
  of: 'service' | 'backend';
  page: number;
}

export const messagesLoaded = action<{
  value?: BroadcastRecord[];
  next?: NextPage;
  /** The page starts the list anew; otherwise it follows what is there. */
  reset?: boolean;
  /** One of the two didn't answer: the list may lack some of its news. */
  isPartial?: boolean;
}>('LIST_MESSAGE', 'messages');
/** Brings the whole list. */
export const broadcastsMarked = action<{ value: BroadcastRecord[] }>('MARK_BROADCAST_AS_READ');
export const announcementLoaded = action<Reply<'getCurrentSystemAnnouncementV2', SystemAnnouncementRecord>>(
  'FETCH_CURRENT_SYSTEM_ANNOUNCEMENT',
);

/** A new broadcast moves the others on to the next page. */
const join = (held: BroadcastRecord[], more: BroadcastRecord[]) =>
  firstOfEach([...held, ...more], ({ ID }) => ID);

export const messageSlices = {
  messages: slice<List<BroadcastRecord> & { next?: NextPage; isPartial?: boolean }>({
    initial: {},
    on: [
      on(messagesLoaded, (held, { value, next, reset, isPartial, request }) => ({
        ...withPage(held, { entries: value, page: reset ? 1 : 2, request }, join),
        next,
        isPartial,
      })),
      on(broadcastsMarked, (held, { value }) => ({ ...held, data: value })),
    ],
    ofChild: true,
  }),

  fetchCurrentAnnouncement: slice<{ data?: SystemAnnouncementRecord }>({
    initial: {},
    on: [
      on(announcementLoaded, (_, { value }) => ({
        data: (value && value.data?.getCurrentSystemAnnouncementV2) || {},
      })),
    ],
  }),
};
