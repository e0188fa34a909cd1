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
  reqParam?: { page?: number };
}>('LIST_MESSAGE', 'messages');
export const broadcastRead = action<{ value: BroadcastRecord['ID'] }>('MARK_BROADCAST_AS_READ');
export const announcementLoaded = action<Reply<'getCurrentSystemAnnouncementV2', SystemAnnouncementRecord>>(
  'FETCH_CURRENT_SYSTEM_ANNOUNCEMENT',
);

/** A new broadcast moves the others on to the next page. */
const join = (held: BroadcastRecord[], more: BroadcastRecord[]) =>
  firstOfEach([...held, ...more], ({ ID }) => ID);

export const messageSlices = {
  messages: slice<List<BroadcastRecord> & { next?: NextPage }>({
    initial: {},
    on: [
      on(messagesLoaded, (held, { value, next, reqParam, request }) => ({
        ...withPage(held, { entries: value, page: reqParam?.page, request }, join),
        next,
      })),
      on(broadcastRead, (held, { value }) => ({
        ...held,
        data: held.data?.map(entry => (entry.ID === value ? { ...entry, isRead: true } : entry)),
      })),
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
