/*
 * Decides which events and replies a caller may see, and changes those replies. Everything starts
 * from the caller's children: their classes select the events, and their IDs select the replies.
 * Each change passes through one shared check before it touches the stored reply, so a refused
 * request leaves it as it was. Refusals are thrown as GraphQL errors, for the JSON routes too. The
 * last functions shape stored events and photos for answering.
 */
import { GraphQLError } from 'graphql';
import { presignedURL } from '../../core/presign';
import { nextId, paged, passes } from '../../core/query';
import { present, timeText } from '../../core/time';
import type { Caller } from '../../core/types';
import { childrenOf } from '../children/relations';
import type { Guest, Rsvp, SchoolEvent } from './records';

const refuse = (message: string) => new GraphQLError(message, { extensions: { errorCode: 'invalid' } });

export interface EventsRequest {
  statuses?: string[];
  ID?: unknown;
  classes?: number[] | null;
  child?: number;
  category?: string;
  from?: string | null;
  to?: string | null;
  page?: unknown;
  perPage?: unknown;
}

/**
 * An event still going on counts as upcoming, because its end decides and not its start. Times are
 * compared as text, which needs a format that sorts by time.
 */
const inCategory: Record<string, (event: SchoolEvent, now: string) => boolean> = {
  upcoming: ({ to }, now) => to >= now,
  past: ({ to }, now) => to < now,
  have_photos: ({ photos }) => photos.length > 0,
};

/** Published events of the classes of the caller's children, the last changed first. */
export function eventsFor(caller: Caller, request: EventsRequest = {}) {
  const now = timeText(present());
  // A child of 0, NaN or undefined means no choice, so all the caller's children count.
  const children = childrenOf(caller).filter(({ ID }) => !request.child || ID === request.child);
  const classes = children.flatMap(({ fkClass }) => fkClass ?? []);
  // An empty or absent list of classes sets no limit. A class asked for that none of the children
  // attends is dropped, so asking can't widen the view.
  const wanted = classes.filter(ID => !request.classes?.length || request.classes.includes(ID));
  const found = Object.values(caller.data.events).filter(
    event =>
      (request.statuses ?? ['published']).includes(event.status) &&
      event.classes.some(ID => wanted.includes(ID)) &&
      passes(event.ID, request.ID) &&
      (!request.category || inCategory[request.category]?.(event, now)) &&
      (!request.from || event.from >= request.from) &&
      (!request.to || event.to <= request.to),
  );
  // Equal times fall back to the higher ID, which keeps the order fixed from page to page.
  found.sort((a, b) => b.updatedAt.localeCompare(a.updatedAt) || b.ID - a.ID);
  return paged(found, request);
}

/** Also one that the school has cancelled: only lists leave that out. */
export function eventFor(caller: Caller, ID: number): SchoolEvent {
  // An event of a class that none of the caller's children attends gives the same refusal as an ID
  // that doesn't exist.
  const [event] = eventsFor(caller, { ID, statuses: ['published', 'cancelled'] }).data;
  if (!event) throw refuse('Event not found');
  return event;
}

/** The replies of the caller's own children. */
export function rsvpsFor(caller: Caller, events: number[], child?: unknown): Rsvp[] {
  const mine = childrenOf(caller).map(({ ID }) => ID);
  return Object.values(caller.data.rsvps).filter(
    rsvp => mine.includes(rsvp.fkChild) && events.includes(rsvp.fkEvent) && passes(rsvp.fkChild, child),
  );
}

/**
 * Finds the reply that a change may touch. The cancelled case needs its own check, since eventFor
 * lets such events through. An event without a deadline stays open.
 */
const openRsvp = (caller: Caller, ID: number, child: number) => {
  const event = eventFor(caller, ID);
  if (event.status === 'cancelled') throw refuse('This event has been cancelled');
  const [rsvp] = rsvpsFor(caller, [ID], child);
  if (!rsvp) throw refuse('This child is not invited');
  if (event.rsvpDeadline && event.rsvpDeadline < timeText(present()))
    throw refuse('The deadline for replies has passed');
  return { event, rsvp };
};

export function attend(caller: Caller, eventId: number, child: number, guests: Omit<Guest, 'ID'>[] = []) {
  const { event, rsvp } = openRsvp(caller, eventId, child);
  // Guests allowed without a stated number means none.
  const limit = event.guestsAllowed ? (event.guestCountLimit ?? 0) : 0;
  // New guests are added to those already there: with a limit of 2 and one guest present, two more
  // make 3 and are refused. Without new guests the limit isn't applied, so a child can still
  // attend alone.
  if (rsvp.guests.length + guests.length > limit && guests.length) throw refuse('Too many guests');
  // Guest IDs are unique across all replies, so the next free one is sought among everyone's
  // guests before any is added.
  const all = Object.values(caller.data.rsvps).flatMap(each => each.guests);
  const first = nextId(Object.fromEntries(all.map(guest => [guest.ID, guest])));
  rsvp.status = 'attending';
  rsvp.guests.push(
    ...guests.map(({ name, mobilePhone, fkRelation }, index) => ({
      ...{ ID: first + index, name, mobilePhone, fkRelation },
    })),
  );
  return true;
}

export function decline(caller: Caller, eventId: number, child: number) {
  const { rsvp } = openRsvp(caller, eventId, child);
  // Declining also drops the guests; the reply itself stays, so the child can attend later.
  Object.assign(rsvp, { status: 'not_attending', guests: [] });
  return true;
}

/** Takes guests off a reply: the named ones, or all when none is named. False when there was none to take off. */
export function removeGuests(caller: Caller, eventId: number, rsvpId: number, guestIds: number[]) {
  // The reply ID leads to the child, and openRsvp then applies the same checks as for attending.
  const { fkChild } = caller.data.rsvps[rsvpId] ?? {};
  const { rsvp } = openRsvp(caller, eventId, fkChild ?? 0);
  const kept = guestIds.length ? rsvp.guests.filter(({ ID }) => !guestIds.includes(ID)) : [];
  // Filtering can only shorten the list, so comparing lengths is enough. The reply's status is
  // left alone.
  const isChanged = kept.length < rsvp.guests.length;
  rsvp.guests = kept;
  return isChanged;
}

/**
 * Turns "PARENT_WORKSHOP" into "Parent Workshop".
 */
const typeName = (type: string) =>
  type
    .toLowerCase()
    .split('_')
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

/** An event as the GraphQL side answers it. */
export const eventOf = ({ origin }: Caller, event: SchoolEvent) => ({
  ...event,
  eventType: typeName(event.type),
  code: { ID: event.ID, label: event.type, description: typeName(event.type) },
  createdAt: event.publishDate,
  cancellationDate: event.status === 'cancelled' ? event.updatedAt : null,
  guestEventFee: 0,
  childEventFee: 0,
  guestsDetailsRequired: event.guestsAllowed,
  eventImageKeyPresignedURL: presignedURL(origin, event.eventImageKey),
});

export const photoOf = ({ origin }: Caller, { ID, key, index }: SchoolEvent['photos'][number]) => ({
  ID,
  fileKey: key,
  active: true,
  status: 'published',
  index,
  eventPhotoPreSignedURL: presignedURL(origin, key),
});
