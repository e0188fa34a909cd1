/*
 * Declares the actions that carry loaded events, invitations, leaves and calendar days, and the
 * slices that keep them in the store. Thunks dispatch an action with a backend's reply or with
 * days already grouped, and the slice that lists the action works out its next state. Single
 * replies are merged into what is held, paged ones go through withResultPage, and calendar days
 * through withPeriod, one period at a time. The calendar slice gathers several such loads in one
 * object, so each of its reducers but the clearing one spreads the held state first.
 */
import { action, type Owner } from '../../core/action';
import type { ConfigCode, GraphQLResult, Listed } from '../../core/types';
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
import { withoutEntry, withPeriod } from './calendarDays';
import type { AppliedLeave, DayMap, EventRecord, Invitation, LeaveType } from './types';

type Events = Listed<EventRecord>;

interface Paged {
  pageParams?: { page?: number };
}

export const upcomingEventsLoaded = action<Reply<'getUpcomingEvents', Events>>(
  'FETCH_UPCOMING_EVENTS',
  'upcomingEvent',
);
/**
 * The page travels with the reply because the reducer hands it to withResultPage along with the
 * held pages.
 */
export const eventsLoaded = action<Reply<'getAllEvents', Events> & Paged>('FETCH_ALL_EVENT', 'fetchAllEvent');
export const eventLoaded = action<Reply<'eventById', EventRecord>>('GET_EVENT', 'event');
export const eventsWithPhotosLoaded = action<Reply<'getAllEventsHavePhoto', Events> & Paged>(
  'FETCH_ALL_EVENTS_HAVE_PHOTO',
  'fetchAllEventsHavePhoto',
);
/** Without a value, nothing is known any more. */
export const invitationLoaded = action<{ value?: Invitation }>('EVENT_RSVP_CHILD_LIST');
/**
 * The reducer ignores what it held, so loading a second category replaces the first. A reply
 * without a value leaves data undefined.
 */
export const configCategoryLoaded = action<Reply<'findAllConfigByCategory', Listed<ConfigCode>>>(
  'FIND_ALL_CONFIG_BY_CATEGORY',
);

/**
 * Shared by the calendar's actions except leaveDatesValidated, which passes a name of its own
 * although the same slice handles it.
 */
const CALENDAR = 'calendarReducer';

/**
 * The reducers pass both members to withPeriod with the days held so far. A payload has to be
 * complete for its period: for "2024" all entries of that year, not those of one month.
 */
interface Loaded {
  payload: DayMap;
  /** All of whose entries these are: a year, "YYYY", or for leaves a month, "YYYY-MM". */
  period: string;
}
export const calendarEventsLoaded = action<Loaded>('SAVE_EVENTS', CALENDAR);
export const holidaysLoaded = action<Loaded>('SAVE_HOLIDAY_EVENTS', CALENDAR);
export const leavesLoaded = action<Loaded>('SAVE_LEAVE_EVENTS', CALENDAR);
/** One leave, or without an id all of them. */
export const leavesCleared = action<{ ID?: number }>('CLEAR_LEAVE_DATA', CALENDAR);
/**
 * Replaces the calendar's own list of types. The allLeaveType slice keeps a backend's whole answer
 * apart from it, filled by allLeaveTypesLoaded.
 */
export const leaveTypesLoaded = action<{ payload: LeaveType[] }>('SET_LEAVE_TYPES', CALENDAR);
/**
 * Each payload replaces the days of the previous check, so an empty array clears them.
 */
export const leaveDatesValidated = action<{ payload: string[] }>(
  'VALIDATE_LEAVE_DATES',
  'validateLeaveDates',
);
/**
 * Drops leaveTypes and validateLeaveDates together with the days, so they have to be loaded again
 * afterwards.
 */
export const agendaCleared = action('CLEAR_AGENDA', CALENDAR);

/** A backend's whole answer. */
interface Answer<Query extends string, Data> {
  /**
   * Query is one literal name, so the mapped type has one optional member: for LeaveTypes that is
   * findAllLeaveType.
   */
  data?: GraphQLResult<{ [Name in Query]?: Data }>;
  error?: null;
}
type LeaveTypes = Answer<'findAllLeaveType', Listed<LeaveType>>;
type Application = Answer<'applyChildLeave', AppliedLeave>;
type Cancellation = Answer<'cancelAndSliceLeaves', { totalCount?: number }>;

/**
 * In this action and the next two, value is the answer with data and error together, not just the
 * query's result.
 */
export const allLeaveTypesLoaded = action<{ value: LeaveTypes }>('FIND_ALL_LEAVE_TYPE');
export const childLeaveApplied = action<{ value: Application }>('APPLY_CHILD_LEAVE');
export const childLeaveCancelled = action<{ value: Cancellation }>('CANCEL_CHILD_LEAVE');

interface Calendar {
  holidays: DayMap;
  leaves: DayMap;
  events: DayMap;
  leaveTypes: LeaveType[];
  /** Days on which a leave can't be taken, of those last asked about. */
  validateLeaveDates: string[];
}

/**
 * This very object is both the initial state and what agendaCleared returns, so no reducer may
 * write into the state it is given.
 */
const noAgenda: Calendar = { holidays: {}, leaves: {}, events: {}, leaveTypes: [], validateLeaveDates: [] };

/**
 * Two actions here clear by omission. invitationLoaded without a value gives {}, which drops the
 * owner along with the data. leavesCleared with ID 5 takes out that one leave, but without an ID,
 * or with 0, it empties all leaves.
 */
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

  allLeaveType: slice<LeaveTypes>({ initial: {}, on: [on(allLeaveTypesLoaded, merge)] }),
  applyChildLeave: slice<Application>({ initial: {}, on: [on(childLeaveApplied, merge)] }),
  cancelChildLeave: slice<Cancellation>({ initial: {}, on: [on(childLeaveCancelled, merge)] }),

  calendar: slice<Calendar>({
    initial: noAgenda,
    on: [
      on(calendarEventsLoaded, (held, { payload, period }) => ({
        ...held,
        events: withPeriod(held.events, period, payload),
      })),
      on(holidaysLoaded, (held, { payload, period }) => ({
        ...held,
        holidays: withPeriod(held.holidays, period, payload),
      })),
      on(leavesLoaded, (held, { payload, period }) => ({
        ...held,
        leaves: withPeriod(held.leaves, period, payload),
      })),
      on(leavesCleared, (held, { ID }) => ({ ...held, leaves: ID ? withoutEntry(held.leaves, ID) : {} })),
      on(leaveTypesLoaded, (held, { payload }) => ({ ...held, leaveTypes: payload })),
      on(leaveDatesValidated, (held, { payload }) => ({ ...held, validateLeaveDates: payload })),
      on(agendaCleared, () => noAgenda),
    ],
    stored: false,
    // Holidays and leaves are those of all the parent's children.
    ofChild: ['events'],
  }),
};
