import { askEitherForm, sendChange, type Outcome } from '../../../core/ask';
import { getChildClasses } from '../../../core/children';
import { getSchoolIdByConfig } from '../../../core/config';
import { extraWithEnv, ShowErrorWithLog } from '../../../core/errors';
import type { ServiceClient } from '../../../core/service';
import { getSchoolId } from '../../../core/storage';
import type { Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlEvent, gqlFetchAllEvents, gqlFetchAllEventsHavePhoto, gqlUpcomingEvents } from '../documents';
import { classOpsService, MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS, ofEvents } from '../endpoints';
import {
  transformEventByIdResponse,
  transformEvents,
  type ServiceEvent,
  type ServicePhoto,
  type ServiceRsvp,
} from '../serviceReplies';
import { eventLoaded, eventsLoaded, eventsWithPhotosLoaded, upcomingEventsLoaded } from '../slices';
import type { ChildAtEvent, EventRecord, EventsRequest, EventsWithPhotosRequest } from '../types';
import { askAllPages, askPage, askPagesUntil } from './serviceLists';

const { EVENT } = MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS;

type Events = Listed<EventRecord>;

const PER_PAGE = 20;
const PHOTOS_PER_ALBUM = 10;
const SORT = '-updated_at';
const eventPhotosSortOrder = ['index'];
/** See `classOpsService`. */
const nulls = ['rsvpDeadline', 'guestCountLimit'];

const pagination = ({ page = 1, perPage = PER_PAGE }: EventsRequest['pageParams'] = {}) => ({
  page,
  perPage,
  sort: [SORT],
});

/**
 * A child's replies to events, or without a child everybody's. The service also answers those of other children, and
 * isn't asked on once the child's are found.
 */
export async function askRsvps(
  client: ServiceClient,
  pathOf: (page: number) => string,
  events: number[],
  child?: number,
): Promise<ServiceRsvp[]> {
  if (!child) return askAllPages(client, pathOf);
  const own = (rsvps: ServiceRsvp[]) => rsvps.filter(({ event_rsvp }) => event_rsvp?.fk_child === child);
  const { entries } = await askPagesUntil<ServiceRsvp>(client, pathOf, rsvps => {
    const answered = own(rsvps).map(({ event_rsvp }) => event_rsvp?.fk_event);
    return events.every(id => answered.includes(id));
  });
  return own(entries);
}

/** The events with the child's replies. Without an answer about these the events stand all the same. */
async function withRsvps(client: ServiceClient, events: ServiceEvent[], child?: number) {
  const eventIds = events.map(({ id }) => id);
  if (!eventIds.length) return [];
  try {
    const rsvps = await askRsvps(
      client,
      page => EVENT.GET_EVENT_RSVPS_BY_EVENT_ID({ eventIds, ...(page > 1 && { page }) }),
      events.filter(event => event.parent_consent_required).map(({ id }) => id),
      child,
    );
    return transformEvents(events, { rsvps });
  } catch (e) {
    const extraData = extraWithEnv({ reqParams: { eventIds } });
    ShowErrorWithLog({ e, extraData, module: ofEvents.module }, { functionName: 'msFetchEventsRsvp' });
    return transformEvents(events, {});
  }
}

/** Whose events are asked for. */
interface Guests {
  school?: number;
  classes?: number[];
  child?: number;
}

async function guestsOf(child: number): Promise<Guests> {
  const { childClass } = await getChildClasses(child);
  return { school: (await getSchoolId()) || getSchoolIdByConfig(), classes: childClass, child };
}

/** All events to come. Resolves to nothing when they couldn't be had, and keeps those held. */
export const loadUpcomingEvents =
  ({ school, classes, child }: Guests, filter = {}): Thunk<Promise<Events | undefined>> =>
  async dispatch => {
    const request = startRequest('upcomingEventList', { child });
    const list = await askEitherForm<Events | undefined>(dispatch, {
      ...ofEvents,
      name: 'FetchUpcomingEvents',
      isServiceQuiet: true,
      mono: {
        query: gqlUpcomingEvents,
        variables: { fkSchool: school, fkClass: classes, filter, fkChild: child, eventPhotosSortOrder },
        nulls,
        read: (data: { getUpcomingEvents?: Events }) => data.getUpcomingEvents,
      },
      async ms() {
        const client = classOpsService();
        const query = { category: 'upcoming', classIds: classes, childId: child };
        const events = await askAllPages<ServiceEvent>(client, page =>
          EVENT.GET_EVENTS({ ...query, page, perPage: PER_PAGE, sort: SORT }),
        );
        return { totalCount: events.length, data: await withRsvps(client, events, child) };
      },
    });
    if (list) dispatch(upcomingEventsLoaded({ value: { data: { getUpcomingEvents: list } }, request }));
    return list ?? undefined;
  };

export const fetchUpcomingEvents =
  (child: number): Thunk<Promise<Events | undefined>> =>
  async dispatch =>
    dispatch(loadUpcomingEvents(await guestsOf(child)));

type AllEvents = Omit<EventsWithPhotosRequest, 'childId' | 'hasAllPhotos'>;

/** One page of all events, or with an `eventID` that event alone, which only the GraphQL backend knows to find. */
export const askAllEvents =
  (
    { school, classes, child }: Guests,
    { pageParams, eventID, imageFilter }: AllEvents,
  ): Thunk<Promise<Events | undefined>> =>
  async dispatch => {
    const list = await askEitherForm<Events | undefined>(dispatch, {
      ...ofEvents,
      name: 'FetchAllEvent',
      isServiceQuiet: true,
      mono: {
        query: gqlFetchAllEvents,
        variables: {
          IDSchool: school,
          fkClass: classes,
          ...(eventID && { eventID }),
          pagination: pagination(pageParams),
          filterPage: imageFilter?.page || 1,
          filterPerPage: imageFilter?.perPage || PER_PAGE,
          fkChild: child,
          eventPhotosSortOrder,
        },
        nulls,
        read: (data: { getAllEvents?: Events }) => data.getAllEvents,
      },
      async ms() {
        const client = classOpsService();
        const query = { category: 'past', classIds: classes, childId: child, ...pagination(pageParams) };
        const { totalCount, data } = await askPage<ServiceEvent>(client, EVENT.GET_EVENTS(query));
        return { totalCount, data: await withRsvps(client, data, child) };
      },
    });
    return list ?? undefined;
  };

/** The same, into the store. */
export const loadAllEvents =
  (guests: Guests, asked: AllEvents): Thunk<Promise<Events | undefined>> =>
  async dispatch => {
    const { pageParams } = asked;
    const request = startRequest('fetchAllEventList', { child: guests.child }, pageParams?.page);
    const list = await dispatch(askAllEvents(guests, asked));
    if (list) dispatch(eventsLoaded({ value: { data: { getAllEvents: list } }, pageParams, request }));
    return list;
  };

export const fetchAllEvent =
  ({ childId, pageParams }: EventsRequest): Thunk<Promise<Events | undefined>> =>
  async dispatch =>
    dispatch(loadAllEvents(await guestsOf(childId), { pageParams }));

const photosPath = (eventIds: number[], page: number) =>
  EVENT.GET_EVENT_PHOTOS_BY_EVENT_ID({ page, sort: 'index', eventIds });

/** Photos of the events, by their place in the event, until there is one of each. */
async function somePhotosOf(client: ServiceClient, eventIds: number[], from = 1) {
  if (!eventIds.length) return { entries: [], isWhole: true };
  return askPagesUntil<ServicePhoto>(
    client,
    page => photosPath(eventIds, page),
    photos => {
      const shown = new Set(photos.map(({ fk_event }) => fk_event));
      return eventIds.every(id => shown.has(id));
    },
    from,
  );
}

async function msFetchAllEventsHavePhoto({
  childId,
  pageParams,
  eventID,
  imageFilter,
  hasAllPhotos,
}: EventsWithPhotosRequest): Promise<Events> {
  const client = classOpsService();
  if (eventID) {
    const [event, photos] = await Promise.all([
      client.get<ServiceEvent>(EVENT.GET_EVENT_BY_ID(eventID)),
      askPage<ServicePhoto>(
        client,
        EVENT.GET_EVENT_PHOTOS_BY_EVENT_ID({
          page: imageFilter?.page || 1,
          sort: 'index',
          perPage: imageFilter?.perPage || PHOTOS_PER_ALBUM,
          eventIds: [eventID],
        }),
      ),
    ]);
    const [record] = transformEvents([event.data], { photos: photos.data });
    const eventPhotos = record.eventPhotos && { ...record.eventPhotos, totalCount: photos.totalCount };
    return { totalCount: 1, data: [{ ...record, eventPhotos }] };
  }
  const { page, perPage } = pagination(pageParams);
  const classIds = childId && (await getChildClasses(childId)).childClass;
  const query = { page, perPage, sort: SORT, category: 'have_photos', childId, classIds };
  const { totalCount, data } = await askPage<ServiceEvent>(client, EVENT.GET_EVENTS(query));
  const ids = data.map(({ id }) => id);
  if (hasAllPhotos && ids.length) {
    const photos = await askAllPages<ServicePhoto>(client, photoPage => photosPath(ids, photoPage));
    return { totalCount, data: transformEvents(data, { photos }) };
  }
  const { entries: photos, isWhole } = await somePhotosOf(client, ids, imageFilter?.page);
  const events = transformEvents(data, { photos });
  return { totalCount, data: isWhole ? events : events.map(event => ({ ...event, hasMorePhotos: true })) };
}

/** One page of a child's events that have photos, or with an `eventID` that event alone. */
export const askEventsWithPhotos =
  (reqData: EventsWithPhotosRequest): Thunk<Promise<Events | undefined>> =>
  async dispatch => {
    const { childId, pageParams, eventID, imageFilter } = reqData;
    const list = await askEitherForm<Events | undefined>(dispatch, {
      ...ofEvents,
      name: 'FetchAllEventsHavePhoto',
      isServiceQuiet: true,
      mono: {
        query: gqlFetchAllEventsHavePhoto,
        variables: {
          childId,
          ...(eventID && { eventID }),
          pagination: pagination(pageParams),
          filterPage: imageFilter?.page || 1,
          filterPerPage: imageFilter?.perPage || PER_PAGE,
          eventPhotosSortOrder,
        },
        nulls,
        read: (data: { getAllEventsHavePhoto?: Events }) => data.getAllEventsHavePhoto,
      },
      ms: () => msFetchAllEventsHavePhoto(reqData),
    });
    return list ?? undefined;
  };

/** The same, into the store, which keeps what it holds when they couldn't be had. */
export const fetchAllEventsHavePhoto =
  (reqData: EventsWithPhotosRequest): Thunk<Promise<Events | undefined>> =>
  async dispatch => {
    const { childId: child, pageParams } = reqData;
    const request = startRequest('fetchAllEventsHavePhotoList', { child }, pageParams?.page);
    const list = await dispatch(askEventsWithPhotos(reqData));
    if (list) {
      const value = { data: { getAllEventsHavePhoto: list } };
      dispatch(eventsWithPhotosLoaded({ value, pageParams, request }));
    }
    return list;
  };

/**
 * One event with its photos and the child's reply, into the store. It is refused when the backend doesn't know it, or
 * not for this parent.
 */
export const loadEvent =
  (owner: Pick<ChildAtEvent, 'event'> & Partial<ChildAtEvent>): Thunk<Promise<Outcome<EventRecord>>> =>
  async dispatch => {
    const { event, child } = owner;
    const request = startRequest('event', { ...owner });
    const isAsked = (record?: EventRecord) => record?.ID === event && record;
    const outcome = await sendChange<EventRecord>(dispatch, {
      ...ofEvents,
      name: 'GetEventById',
      isServiceQuiet: true,
      mono: {
        query: gqlEvent,
        variables: { IDEvent: event, fkChild: child, eventPhotosSortOrder },
        nulls,
        read: (data: { eventById?: EventRecord }) => isAsked(data.eventById),
      },
      async ms() {
        const client = classOpsService();
        const [found, photos, rsvps] = await Promise.all([
          client.get<ServiceEvent>(EVENT.GET_EVENT_BY_ID(event)),
          client.get<Listed<ServicePhoto>>(EVENT.GET_EVENT_PHOTOS(event)),
          askRsvps(client, page => EVENT.GET_EVENT_RSVPS(event, page), [event], child),
        ]);
        return isAsked(transformEventByIdResponse(found.data, photos.data, rsvps));
      },
    });
    if (outcome.done) dispatch(eventLoaded({ value: { data: { eventById: outcome.done } }, request }));
    return outcome;
  };

export const getEvent =
  (owner: Parameters<typeof loadEvent>[0]): Thunk<Promise<EventRecord | undefined>> =>
  async dispatch =>
    (await dispatch(loadEvent(owner))).done;
