import { FEATURE_FLAGS, MODULE_NAME } from '../../core/constants/app';
import { Config } from '../../core/config';
import { makeServiceClient } from '../../core/service';
import { withQuery } from '../home/endpoints';

/** A list goes as its members joined by commas; what isn't known isn't sent. */
export type Query = Record<string, string | number | (string | number)[] | null | undefined>;

const pathWith = (path: string, query: Query) =>
  withQuery(
    path,
    Object.fromEntries(
      Object.entries(query)
        .filter(([, value]) => value !== undefined && value !== null)
        .map(([name, value]) => [name, String(value)]),
    ),
  );

/** Look-ups of many events want the commas between the ids as they are. */
const plainPathWith = (path: string) => (query: Query) => decodeURIComponent(pathWith(path, query));

export const MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS = {
  EVENT: {
    GET_EVENTS: (query: Query) => pathWith('/events/', query),
    GET_EVENTS_FOR_CALENDAR: (query: Query) => pathWith('/events/calendar', query),
    GET_EVENT_PHOTOS_BY_EVENT_ID: plainPathWith('/events/photos'),
    GET_EVENT_RSVPS_BY_EVENT_ID: plainPathWith('/events/rsvps'),
    GET_EVENT_RSVPS: (event: number, page = 1) => `/events/${event}/rsvps${page > 1 ? `?page=${page}` : ''}`,
    GET_EVENT_BY_ID: (event: number) => `/events/${event}`,
    GET_EVENT_PHOTOS: (event: number) => `/events/${event}/photos`,
    ADD_EVENT_RSVP: (event: number) => `/events/${event}/rsvps`,
    REMOVE_CHILD_FROM_RSVP_LIST: (event: number, rsvp: number) => `/events/${event}/rsvps/${rsvp}`,
    REMOVE_EVENT_RSVP_GUESTS: (event: number, rsvp: number, guestIds: number[]) =>
      pathWith(`/events/${event}/rsvps/${rsvp}/guests`, { guestIds }),
  },
  RESOURCES: {
    SECTION_AND_RESOURCES_GET_URL: (query: Query) =>
      pathWith('/class-resource/sections-and-resources', query),
  },
};

/** Null closes an invitation, or keeps guests away; where the record names no deadline or limit, there is none. */
export const classOpsService = () =>
  makeServiceClient({ baseURL: Config.CLASS_OPS_MS_API_URL, nulls: ['rsvp_deadline', 'guest_count_limit'] });

/** Which backend serves the events, and what the log calls them. */
export const ofEvents = {
  flag: FEATURE_FLAGS.MS_PHASE_2D_EVENT_RESOURCES_PARENT_DISABLED,
  module: MODULE_NAME.EVENTS,
};
