import { action, type Owner } from '../../core/action';
import type { ConfigCode, Listed } from '../../core/types';
import {
  merge,
  on,
  ownerOf,
  slice,
  withResultPage,
  type Kept,
  type KeptPages,
  type Reply,
} from '../../state/slice';
import { withMonth, withoutEntry } from './calendarDays';
import type { DayMap, EventRecord, Invitation, LeaveType } from './types';

type Events = Listed<EventRecord>;

interface Paged {
  pageParams?: { page?: number };
}

export const upcomingEventsLoaded = action<Reply<'getUpcomingEvents', Events>>(
  'FETCH_UPCOMING_EVENTS',
  'upcomingEvent',
);
export const eventsLoaded = action<Reply<'getAllEvents', Events> & Paged>('FETCH_ALL_EVENT', 'fetchAllEvent');
export const eventLoaded = action<Reply<'eventById', EventRecord>>('GET_EVENT', 'event');
export const eventsWithPhotosLoaded = action<Reply<'getAllEventsHavePhoto', Events> & Paged>(
  'FETCH_ALL_EVENTS_HAVE_PHOTO',
  'fetchAllEventsHavePhoto',
);
/** Without a value, nothing is known any more. */
export const invitationLoaded = action<{ value?: Invitation }>('EVENT_RSVP_CHILD_LIST');
export const configCategoryLoaded = action<Reply<'findAllConfigByCategory', Listed<ConfigCode>>>(
  'FIND_ALL_CONFIG_BY_CATEGORY',
);

const CALENDAR = 'calendarReducer';
export const calendarEventsLoaded = action<{ payload: DayMap }>('SAVE_EVENTS', CALENDAR);
export const holidaysLoaded = action<{ payload: DayMap }>('SAVE_HOLIDAY_EVENTS', CALENDAR);
/** The leaves of one month, "YYYY-MM". */
export const leavesLoaded = action<{ payload: DayMap; month: string }>('SAVE_LEAVE_EVENTS', CALENDAR);
export const leaveCancelled = action<{ ID: number }>('CLEAR_LEAVE_DATA', CALENDAR);
export const leaveTypesLoaded = action<{ payload: LeaveType[] }>('SET_LEAVE_TYPES', CALENDAR);

interface Calendar {
  holidays: DayMap;
  leaves: DayMap;
  events: DayMap;
  leaveTypes: LeaveType[];
}

export const eventSlices = {
  upcomingEventList: slice<Kept<'getUpcomingEvents', Events>>({
    initial: {},
    on: [on(upcomingEventsLoaded, merge)],
    ofChild: true,
  }),

  fetchAllEventList: slice<KeptPages<'getAllEvents', EventRecord>>({
    initial: {},
    on: [
      on(eventsLoaded, (held, reply) => withResultPage('getAllEvents', held, reply, reply.pageParams?.page)),
    ],
    ofChild: true,
  }),

  event: slice<Kept<'eventById', EventRecord>>({
    initial: {},
    on: [on(eventLoaded, merge)],
    ofChild: true,
  }),

  eventInvitation: slice<{ data?: Invitation; owner?: Owner }>({
    initial: {},
    on: [
      on(invitationLoaded, (_, { value, request }) => (value ? { data: value, ...ownerOf(request) } : {})),
    ],
    // Names and numbers of the family's friends stay off the device.
    stored: false,
    ofChild: true,
  }),

  fetchAllEventsHavePhotoList: slice<KeptPages<'getAllEventsHavePhoto', EventRecord>>({
    initial: {},
    on: [
      on(eventsWithPhotosLoaded, (held, reply) =>
        withResultPage('getAllEventsHavePhoto', held, reply, reply.pageParams?.page),
      ),
    ],
    // The photos' addresses are long, and have run out by the next start.
    stored: false,
    ofChild: true,
  }),

  allConfigCategory: slice<KeptPages<'findAllConfigByCategory', ConfigCode>>({
    initial: {},
    on: [on(configCategoryLoaded, (_, { value }) => ({ data: value || undefined }))],
  }),

  calendar: slice<Calendar>({
    initial: { holidays: {}, leaves: {}, events: {}, leaveTypes: [] },
    on: [
      on(calendarEventsLoaded, (held, { payload }) => ({ ...held, events: { ...payload } })),
      on(holidaysLoaded, (held, { payload }) => ({ ...held, holidays: { ...payload } })),
      on(leavesLoaded, (held, { payload, month }) => ({
        ...held,
        leaves: withMonth(held.leaves, month, payload),
      })),
      on(leaveCancelled, (held, { ID }) => ({ ...held, leaves: withoutEntry(held.leaves, ID) })),
      on(leaveTypesLoaded, (held, { payload }) => ({ ...held, leaveTypes: payload })),
    ],
    stored: false,
    ofChild: ['holidays', 'leaves', 'events'],
  }),
};
