import { action } from '../../core/action';
import { on, slice, type Reply } from '../../state/slice';
import type { BroadcastRecord, SystemAnnouncementRecord } from './types';

export const messagesLoaded = action<{ value?: BroadcastRecord[]; reqParam?: object; reset?: boolean }>(
  'LIST_MESSAGE',
  'messages',
);
export const messagesLoading = action<{ loading?: boolean; done?: boolean }>('LIST_MESSAGE_LOADER');
export const messagesChanged = action<{ value: BroadcastRecord[] }>('MARK_BROADCAST_AS_READ');
export const announcementLoaded = action<Reply<'getCurrentSystemAnnouncementV2', SystemAnnouncementRecord>>(
  'FETCH_CURRENT_SYSTEM_ANNOUNCEMENT',
);

export const messageSlices = {
  messages: slice<{ data?: BroadcastRecord[]; loading?: boolean; done?: boolean }>({
    initial: {},
    on: [
      on(messagesLoaded, (held, { value = [], reset }) =>
        reset
          ? { data: value, done: true }
          : { ...held, data: [...(held.data ?? []), ...value], loading: false, done: true },
      ),
      on(messagesLoading, (held, { loading, done }) => ({ ...held, loading, done })),
      on(messagesChanged, (held, { value }) => ({ ...held, data: value })),
    ],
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
