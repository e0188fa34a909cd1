/*
 * Loads upcoming events, all events or a single one, from either the GraphQL backend (`mono`) or
 * the class service (`ms`), and puts them into the store. GraphQL answers a question in one go;
 * the service needs separate ones for events, replies and photos, which are joined here into the
 * same `EventRecord`s. Lists from the service are therefore shown twice, first with the replies
 * already held and then with the new ones. Each load calls `startRequest` before it asks and
 * passes the result along with what it dispatches.
 */
import { askEitherForm, sendChange, type Outcome } from '../../../core/ask';
import { getSchoolIdByConfig } from '../../../core/config';
import { extraWithEnv, ShowErrorWithLog } from '../../../core/errors';
import type { ServiceClient } from '../../../core/service';
import { getSchoolId } from '../../../core/storage';
import type { Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlEvent, gqlFetchAllEvents, gqlUpcomingEvents } from '../documents';
import { classOpsService, MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS, ofEvents } from '../endpoints';
import {
  summaryFor,
  transformEventByIdResponse,
  transformEvents,
  type ServiceEvent,
  type ServicePhoto,
  type ServiceRsvp,
} from '../serviceReplies';
import { eventLoaded, eventsLoaded, upcomingEventsLoaded } from '../slices';
import type { ChildAtEvent, EventRecord, EventsRequest, EventsWithPhotosRequest } from '../types';
import { askPage, askPages } from './serviceLists';

const { EVENT } = MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS;

export type Events = Listed<EventRecord>;

export const PER_PAGE = 20;
export const SORT = '-updated_at';
export const eventPhotosSortOrder = ['index'];
/** See `classOpsService`. */
export const nulls = ['rsvpDeadline', 'guestCountLimit'];

/**
 * `pagination({ page: 3 })` gives page 3 with 20 entries, sorted by '-updated_at'; without an
 * argument it is page 1.
 */
export const pagination = ({ page = 1, perPage = PER_PAGE }: EventsRequest['pageParams'] = {}) => ({
  page,
  perPage,
  sort: [SORT],
});

/**
 * A child's replies to events, or without a child everybody's. The service also answers those of other children, and
 * isn't asked on once the child's are found. For `isSure` see `askPage`.
 */
export async function askRsvps(
  client: ServiceClient,
  pathOf: (page: number) => string,
  events: number[],
  child?: number,
  isSure = false,
): Promise<ServiceRsvp[]> {
  // Without a child the filter lets every reply through.
  const own = (rsvps: ServiceRsvp[]) =>
    rsvps.filter(({ event_rsvp }) => !child || event_rsvp?.fk_child === child);
  // For events 1 and 2, a reply to event 1 alone isn't enough. With no events to wait for this is
  // true at once.
  const areAllFound = (rsvps: ServiceRsvp[]) => {
    const answered = own(rsvps).map(({ event_rsvp }) => event_rsvp?.fk_event);
    return events.every(id => answered.includes(id));
  };
  const ask = (page: number) => askPage<ServiceRsvp>(client, pathOf(page), isSure);
  // Filtered again at the end, because the pages come with other children's replies. Without a
  // child there is no early stop, as nobody can tell when everybody has answered.
  return own((await askPages(ask, child ? areAllFound : undefined)).entries);
}

/**
 * The events with the child's replies, which can take many more questions: until then they are shown with those that are
 * `held`. Without an answer the events stand all the same.
 */
async function withRsvps(
  client: ServiceClient,
  found: ServiceEvent[],
  {
    child,
    held = [],
    show,
  }: { child?: number; held?: EventRecord[]; show?: (events: EventRecord[]) => void },
): Promise<EventRecord[]> {
  // Reply summaries by event ID. An event that wasn't held before gets undefined, and so stands
  // there without a reply at first.
  const former = new Map(held.map(({ ID, eventRsvps }) => [ID, eventRsvps]));
  const events = transformEvents(found, {}).map(event => ({ ...event, eventRsvps: former.get(event.ID) }));
  const eventIds = events.map(({ ID }) => ID);
  // No events, no question: the path would have no IDs to name. `show` isn't called either, and
  // the caller gets the empty list as the result.
  if (!eventIds.length) return events;
  show?.(events);
  try {
    // The path names all the events, but only those that need a parent's consent are waited for.
    // Otherwise an event that nobody has to answer would keep the paging going to the end.
    const rsvps = await askRsvps(
      client,
      page => EVENT.GET_EVENT_RSVPS_BY_EVENT_ID({ eventIds, ...(page > 1 && { page }) }),
      events.filter(event => event.parentConsentRequired).map(({ ID }) => ID),
      child,
    );
    // The new summaries replace the former ones altogether, also where the child's reply is no
    // longer found.
    return events.map(event => ({ ...event, eventRsvps: summaryFor(event.ID, rsvps) }));
  } catch (e) {
    // The error is logged and goes no further, so the events are returned with the replies held
    // from before.
    const extraData = extraWithEnv({ reqParams: { eventIds } });
    ShowErrorWithLog({ e, extraData, module: ofEvents.module }, { functionName: 'msFetchEventsRsvp' });
    return events;
  }
}

/** Whose events are asked for. */
interface Guests {
  school?: number;
  classes?: number[];
  child?: number;
}

/** Whose events a screen shows: another class has others. */
export interface ChildInClass {
  child: number;
  classes: number[];
}

const guestsOf = async (owner: ChildInClass): Promise<Guests> => ({
  school: (await getSchoolId()) || getSchoolIdByConfig(),
  ...owner,
});

/**
 * Leaves out the school, so that a request's owner has the same two fields whether or not the
 * child is in a class.
 */
const ownerOf = ({ child, classes }: Guests) => ({ child, classes });

/** Without a class the backends answer what other children are invited to: a child who is in none isn't asked for. */
const NOTHING: Events = { totalCount: 0, data: [] };

/** All events to come. Resolves to nothing when they couldn't be had, and keeps those held. */
export const loadUpcomingEvents =
  (guests: Guests, filter = {}): Thunk<Promise<Events | undefined>> =>
  async (dispatch, getState) => {
    const { school, classes, child } = guests;
    // Started before anything is asked. The early showing and the final one both carry this same
    // request.
    const request = startRequest('upcomingEventList', ownerOf(guests));
    const show = (getUpcomingEvents: Events) =>
      dispatch(upcomingEventsLoaded({ value: { data: { getUpcomingEvents } }, request }));
    const { data, owner } = getState().upcomingEventList;
    // Replies belong to one child: if the store holds child 1's list and child 2 is asked for,
    // nothing is taken over, and the events stand there without replies until child 2's are known.
    const held = owner?.child === child ? data?.getUpcomingEvents?.data : undefined;
    const list = await askEitherForm<Events | undefined>(dispatch, {
      ...ofEvents,
      name: 'FetchUpcomingEvents',
      isServiceQuiet: true,
      mono: {
        query: gqlUpcomingEvents,
        variables: { fkSchool: school, fkClass: classes, filter, fkChild: child, eventPhotosSortOrder },
        nulls,
        read: (reply: { getUpcomingEvents?: Events }) => reply.getUpcomingEvents,
      },
      async ms() {
        const client = classOpsService();
        const query = { category: 'upcoming', classIds: classes, childId: child };
        const { entries } = await askPages(page =>
          askPage<ServiceEvent>(client, EVENT.GET_EVENTS({ ...query, page, perPage: PER_PAGE, sort: SORT })),
        );
        // All pages have been joined into one list by now, so the total is simply its length.
        const listOf = (events: EventRecord[]) => ({ totalCount: events.length, data: events });
        return listOf(
          await withRsvps(client, entries, { child, held, show: events => show(listOf(events)) }),
        );
      },
    });
    // For the service this is the second showing, now with the replies; GraphQL's answer is shown
    // only here.
    if (list) show(list);
    return list ?? undefined;
  };

export const fetchUpcomingEvents =
  (owner: ChildInClass): Thunk<Promise<Events | undefined>> =>
  async dispatch => {
    if (owner.classes.length) return dispatch(loadUpcomingEvents(await guestsOf(owner)));
    // Nothing is asked, yet the empty list goes into the store as a request of its own for this
    // child. Returning alone would leave the store with the list from before.
    const request = startRequest('upcomingEventList', { ...owner });
    dispatch(upcomingEventsLoaded({ value: { data: { getUpcomingEvents: NOTHING } }, request }));
    return NOTHING;
  };

type AllEvents = Omit<EventsWithPhotosRequest, 'childId' | 'hasAllPhotos'>;

/** One page of all events, or with an `eventID` that event alone, which only the GraphQL backend knows to find. */
export const askAllEvents =
  (
    { school, classes, child }: Guests,
    { pageParams, eventID, imageFilter }: AllEvents,
    before?: { held?: EventRecord[]; show?: (list: Events) => void },
  ): Thunk<Promise<Events | undefined>> =>
  async dispatch => {
    // Doesn't touch the store itself: what is to be shown early goes through `before`, and the
    // rest is the result. Thus it also serves a caller who wants the page for itself.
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
        // `imageFilter` and `eventID` have no place in this question; they reach GraphQL only.
        const query = { category: 'past', classIds: classes, childId: child, ...pagination(pageParams) };
        const { totalCount, data } = await askPage<ServiceEvent>(client, EVENT.GET_EVENTS(query));
        // Here the total is the service's own, not the length of the page: of 45 events, page 1
        // has 20 rows and a `totalCount` of 45.
        const show = (events: EventRecord[]) => before?.show?.({ totalCount, data: events });
        return { totalCount, data: await withRsvps(client, data, { child, held: before?.held, show }) };
      },
    });
    return list ?? undefined;
  };

/** The same, into the store. */
export const loadAllEvents =
  (guests: Guests, asked: AllEvents): Thunk<Promise<Events | undefined>> =>
  async (dispatch, getState) => {
    const { pageParams } = asked;
    const request = startRequest('fetchAllEventList', ownerOf(guests), pageParams?.page);
    const show = (getAllEvents: Events) =>
      dispatch(eventsLoaded({ value: { data: { getAllEvents } }, pageParams, request }));
    const { data, owner } = getState().fetchAllEventList;
    // The reply lies one `data` deeper in this slice than in `upcomingEventList`. As there,
    // another child's replies are not taken over.
    const held = owner?.child === guests.child ? data?.data?.getAllEvents?.data : undefined;
    // A later page would stand there twice.
    const isFirst = (pageParams?.page ?? 1) === 1;
    const list = await dispatch(askAllEvents(guests, asked, { held, show: isFirst ? show : undefined }));
    // A later page reaches the store only here, once its replies have been asked for; the first
    // page replaces its early showing.
    if (list) show(list);
    return list;
  };

export const fetchAllEvent =
  (owner: ChildInClass, pageParams?: AllEvents['pageParams']): Thunk<Promise<Events | undefined>> =>
  async dispatch => {
    if (owner.classes.length) return dispatch(loadAllEvents(await guestsOf(owner), { pageParams }));
    const request = startRequest('fetchAllEventList', { ...owner });
    // Goes without `pageParams`, whichever page was asked for, since there is just the one empty
    // list.
    dispatch(eventsLoaded({ value: { data: { getAllEvents: NOTHING } }, request }));
    return NOTHING;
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
    // Gives the record only if it is the event asked for: for event 7, a record with ID 8 or none
    // at all gives false, and so doesn't count as found.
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
        // All three are asked at once, and if one of them fails, the event isn't loaded. That is
        // stricter than `withRsvps`, where events do without their replies. With a child, the
        // paging of replies can stop at the child's first one, as there is a single event to wait
        // for.
        const [found, photos, rsvps] = await Promise.all([
          client.get<ServiceEvent>(EVENT.GET_EVENT_BY_ID(event)),
          client.get<Listed<ServicePhoto>>(EVENT.GET_EVENT_PHOTOS(event)),
          askRsvps(client, page => EVENT.GET_EVENT_RSVPS(event, page), [event], child),
        ]);
        return isAsked(transformEventByIdResponse(found.data, photos.data, rsvps));
      },
    });
    // Only a found event is dispatched; after a refusal or a failure this leaves the store's event
    // as it was.
    if (outcome.done) dispatch(eventLoaded({ value: { data: { eventById: outcome.done } }, request }));
    // A busy backend has said nothing about the event, so callers get an outcome with neither
    // `done` nor `refused`, and don't take it for a refusal.
    return outcome.isBusy ? { isUnanswered: true } : outcome;
  };
