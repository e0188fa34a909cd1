/*
 * Joins the events domain together: the GraphQL schema, its resolvers, the JSON routes and the
 * sample data. Resolvers hold little logic of their own; they turn arguments into one request
 * shape, let answers select or change the records, and wrap the result. Photos and replies of an
 * event are worked out by field resolvers, so they cost nothing unless a query asks for them.
 * Changes act directly on the stored replies, so a later query sees them at once.
 */
import { listOf, paged } from '../../core/query';
import type { Caller, Domain } from '../../core/types';
import {
  attend,
  decline,
  eventFor,
  eventOf,
  eventsFor,
  photoOf,
  removeGuests,
  rsvpsFor,
  type EventsRequest,
} from './answers';
import { makeEvents, makeRsvps, type Rsvp } from './records';
import { eventServices } from './services';

/**
 * Child, Datetime, Pagination and FilterOnField are used here but not declared, so this text has
 * to be joined with the type definitions that declare them.
 */
const typeDefs = `
  type EventPhoto { ID: Int!, fileKey: String, active: Boolean, status: String, index: Int,
    eventPhotoPreSignedURL: String }
  type EventPhotoList { totalCount: Int, data: [EventPhoto!] }
  type EventRsvpGuest { ID: Int!, name: String, mobilePhone: String, fkRelation: Int, fkEventRsvp: Int }
  type EventRsvpGuestList { totalCount: Int, data: [EventRsvpGuest!] }
  type EventRsvp { ID: Int!, status: String, child: Child, eventRsvpGuests: EventRsvpGuestList }
  type EventRsvpList { totalCount: Int, data: [EventRsvp!] }
  type EventCode { ID: Int!, label: String, description: String }
  type Event {
    ID: Int!, title: String, description: String, eventType: String, status: String
    from: Datetime, to: Datetime, publishDate: Datetime, createdAt: Datetime, rsvpDeadline: Datetime
    cancellationDate: Datetime
    location: String, guestEventFee: Float, childEventFee: Float, code: EventCode
    eventImageKey: String, eventImageKeyPresignedURL: String
    guestsAllowed: Boolean, guestCountLimit: Int, guestsDetailsRequired: Boolean
    parentConsentRequired: Boolean, termsAndConditions: String
    eventPhotos(pagination: Pagination): EventPhotoList
    eventRsvps(filter: EventRsvpFilter): EventRsvpList
  }
  type EventList { totalCount: Int, data: [Event!] }
  input EventFilter { ID: FilterOnField, from: FilterOnField, to: FilterOnField, status: FilterOnField }
  input EventRsvpFilter { fkChild: FilterOnField }
  input EventRsvpGuestCreate { name: String!, mobilePhone: String!, fkRelation: Int, fkEventRsvp: Int! }
  type Query {
    getUpcomingEvents(IDSchool: Int!, filter: EventFilter, fkClass: [Int!]): EventList
    getAllEvents(IDSchool: Int!, filter: EventFilter, fkClass: [Int!], pagination: Pagination): EventList
    getAllEventsHavePhoto(childId: Int!, filter: EventFilter, pagination: Pagination): EventList
    getAllEventsForCalendar(IDSchool: Int!, fkCentre: [Int!], fkClass: [Int!], filter: EventFilter): EventList
    eventById(IDEvent: Int!): Event
    getEventRsvpChildList(IDEvent: Int!, filter: EventRsvpFilter): EventRsvpList
  }
  type Mutation {
    addChildIntoRsvpList(IDEvent: Int!, IDChild: Int!, eventGuestCreate: [EventRsvpGuestCreate!]): Boolean
    removeChildFromRsvpList(IDEvent: Int!, IDChild: Int!): Boolean
    removeEventRsvpGuestsByEventRsvp(IDEvent: Int!, IDEventRsvp: Int!, IDEventRsvpGuests: [Int]!): Boolean
  }
`;

/**
 * Only the events on the asked page are shaped, while totalCount is passed on as eventsFor gave
 * it.
 */
const answer = (caller: Caller, request: EventsRequest) => {
  const { totalCount, data } = eventsFor(caller, request);
  return { totalCount, data: data.map(event => eventOf(caller, event)) };
};

/**
 * Reads one bound from a filter given as a single condition, a list of conditions or nothing. With
 * [{ gte: a }, { lte: b }] and 'lte' it gives b; without a match it gives undefined, which
 * eventsFor takes as no bound.
 */
const limit = (conditions: any, name: 'gte' | 'lte') =>
  [conditions ?? []].flat().find(condition => condition?.[name])?.[name];

/**
 * Guests don't store which reply they belong to, so fkEventRsvp is filled in here from the reply
 * that holds them.
 */
const rsvpOf = ({ data }: Caller, { guests, ...rsvp }: Rsvp) => ({
  ...rsvp,
  child: data.children[rsvp.fkChild],
  eventRsvpGuests: listOf(guests.map(guest => ({ ...guest, fkEventRsvp: rsvp.ID }))),
});

/**
 * Shared by the query for one event and by the eventRsvps field, so both give the same replies
 * under the same filter.
 */
const rsvps = (caller: Caller, event: number, filter: any) =>
  listOf(rsvpsFor(caller, [event], filter?.fkChild).map(rsvp => rsvpOf(caller, rsvp)));

const domain: Domain = {
  typeDefs,
  resolvers: {
    Query: {
      getUpcomingEvents: (_: unknown, { fkClass }: any, caller: Caller) =>
        answer(caller, { classes: fkClass, category: 'upcoming' }),
      // Spreading an absent pagination adds nothing, so the request then has no page.
      getAllEvents: (_: unknown, { fkClass, filter, pagination }: any, caller: Caller) =>
        answer(caller, { classes: fkClass, ID: filter?.ID, ...pagination }),
      getAllEventsHavePhoto: (_: unknown, { childId, filter, pagination }: any, caller: Caller) =>
        answer(caller, { child: childId, category: 'have_photos', ID: filter?.ID, ...pagination }),
      // Both bounds apply to the whole event: it must start at or after the first and end by the
      // second, so one that reaches over an edge is left out.
      getAllEventsForCalendar: (_: unknown, { fkClass, filter }: any, caller: Caller) =>
        answer(caller, {
          classes: fkClass,
          from: limit(filter?.from, 'gte'),
          to: limit(filter?.to, 'lte'),
        }),
      // An event that isn't found is thrown as an error by eventFor, not answered as a bare null.
      eventById: (_: unknown, { IDEvent }: any, caller: Caller) => eventOf(caller, eventFor(caller, IDEvent)),
      getEventRsvpChildList: (_: unknown, { IDEvent, filter }: any, caller: Caller) =>
        rsvps(caller, IDEvent, filter),
    },
    Mutation: {
      // A client may send null for the guests, which the default value in attend wouldn't catch;
      // hence the empty list here.
      addChildIntoRsvpList: (_: unknown, { IDEvent, IDChild, eventGuestCreate }: any, caller: Caller) =>
        attend(caller, IDEvent, IDChild, eventGuestCreate ?? []),
      removeChildFromRsvpList: (_: unknown, { IDEvent, IDChild }: any, caller: Caller) =>
        decline(caller, IDEvent, IDChild),
      // An empty list of guests takes off all of them.
      removeEventRsvpGuestsByEventRsvp: (_: unknown, args: any, caller: Caller) =>
        removeGuests(caller, args.IDEvent, args.IDEventRsvp, args.IDEventRsvpGuests),
    },
    Event: {
      // Relies on eventOf keeping the stored photos in its answer. They are paged first, so
      // addresses are presigned only for the photos on the page.
      eventPhotos: ({ photos }: any, { pagination }: any, caller: Caller) => {
        const { totalCount, data } = paged<any>(photos, pagination ?? {});
        return { totalCount, data: data.map(photo => photoOf(caller, photo)) };
      },
      eventRsvps: ({ ID }: any, { filter }: any, caller: Caller) => rsvps(caller, ID, filter),
    },
  },
  routes: eventServices,
  seed(data) {
    // The same events are used for both stores, because the replies are derived from the
    // invitations in them.
    const events = makeEvents();
    data.events = Object.fromEntries(events.map(event => [event.ID, event]));
    data.rsvps = Object.fromEntries(makeRsvps(events).map(rsvp => [rsvp.ID, rsvp]));
    // The key grandparent is also named in records, where a sample guest refers to it; rename both
    // together.
    data.categories.event_guest_relation = {
      grandparent: 'Grandparent',
      sibling: 'Sibling',
      friend: 'Friend of the family',
    };
  },
};
export default domain;
