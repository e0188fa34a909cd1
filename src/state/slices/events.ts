/*
 * Holds event lists and calendar entries, which go when another child is chosen, while the leave
 * types stay. A paged reply sets `loading` to false in the same step as it brings its entries, so
 * no reader sees the new list still marked as loading. The calendar isn't stored on the device.
 */
import { merge, pagedResult, put, type Loose, type Slice } from './slice';

/**
 * Copies the action's own `loading` flag, not its value.
 */
const setLoading = put('loading', 'loading');

/** Events, and the calendar's entries by day ("YYYY-MM-DD"). */
export const events = {
  upcomingEventList: { initial: {}, on: { FETCH_UPCOMING_EVENTS: merge() }, ofChild: true } as Slice<Loose>,

  fetchAllEventList: {
    initial: {},
    on: {
      FETCH_ALL_EVENT: pagedResult('getAllEvents', 'pageParams.page', { loading: false }),
      FETCH_ALL_EVENT_LOADER: setLoading,
    },
    ofChild: true,
  } as Slice<Loose>,

  event: { initial: {}, on: { GET_EVENT: merge() }, ofChild: true } as Slice<Loose>,

  fetchAllEventsHavePhotoList: {
    initial: {},
    on: {
      FETCH_ALL_EVENTS_HAVE_PHOTO: pagedResult('getAllEventsHavePhoto', 'pageParams.page', {
        loading: false,
      }),
      FETCH_ALL_EVENTS_HAVE_PHOTO_LOADER: setLoading,
    },
    ofChild: true,
  } as Slice<Loose>,

  calendar: {
    initial: { holidays: {}, leaves: {}, events: {}, leaveTypes: [] },
    on: {
      SAVE_EVENTS: (held, { payload }) => ({ ...held, events: { ...payload } }),
      SAVE_HOLIDAY_EVENTS: (held, { payload }) => ({ ...held, holidays: { ...payload } }),
      // Leaves add up by day, unlike events and holidays, which are replaced whole. A day that
      // comes again replaces its former entries: held days 5 and 6 with a payload for 6 and 7 give
      // 5, 6 and 7, with the new 6.
      SAVE_LEAVE_EVENTS: (held, { payload }) => ({ ...held, leaves: { ...held.leaves, ...payload } }),
      // Saving only adds or replaces days, so a day that no longer has leave goes only when the
      // record is emptied.
      CLEAR_LEAVE_DATA: held => ({ ...held, leaves: {} }),
      SET_LEAVE_TYPES: put('leaveTypes', 'payload'),
    },
    stored: false,
    ofChild: ['holidays', 'leaves', 'events'],
  } as Slice<{
    holidays: Record<string, any[]>;
    leaves: Record<string, any[]>;
    events: Record<string, any[]>;
    leaveTypes: any[];
  }>,
};
