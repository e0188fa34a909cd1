/*
 * Maps the event service's records to the shapes that the screens and slices use. Lists of field
 * names drive the mapping, and both event transformers go through eventOf before they add photos
 * and a reply summary. For a list, photos and replies are matched to events by fk_event; for a
 * single event, the caller has to pass those of that event, as nothing is compared. A full reply
 * with its guests is built separately, by transformRsvp.
 */
import { retrieveObjectMapper } from '../../core/mapping';
import type { Listed } from '../../core/types';
import type { EventPhoto, EventRecord, EventRsvp } from './types';

// The service writes records of its own; what comes out of here looks as the GraphQL backend answers it.

const EVENT = [
  'ID:id',
  'title',
  'description',
  'from',
  'to',
  'publish_date',
  'location',
  'guest_event_fee',
  'child_event_fee',
  'created_at',
  'event_image_key',
  'eventImageKeyPresignedURL:event_image_key_presigned_url',
  'guests_allowed',
  'guest_count_limit',
  'guests_details_required',
  'rsvp_deadline',
  'parent_consent_required',
  'terms_and_conditions',
  'status:status_string',
  'fk_creator',
  'fk_approver',
];
/**
 * Only a single event gets these two. A record from a list has no cancellationDate, so isCancelled
 * can go only by its status.
 */
const ONE_EVENT = [...EVENT, 'cancellation_date', 'payment_required'];
/**
 * "ID:id" reads the service's id into ID. A plain name comes out in camel case, file_key as
 * fileKey.
 */
const PHOTO = [
  'ID:id',
  'file_key',
  'active',
  'status',
  'index',
  'eventPhotoPreSignedURL:file_key_presigned_url',
];

export interface ServiceEvent {
  id: number;
  type_string?: string;
  [member: string]: unknown;
}

export interface ServicePhoto {
  id: number;
  fk_event?: number;
  [member: string]: unknown;
}

export interface ServiceRsvp {
  event_rsvp?: { id: number; fk_event?: number; fk_child?: number; status_string?: string } | null;
  event_rsvp_guests?: Listed<Record<string, any>> | null;
}

/** "PARENT_WORKSHOP" is "Parent Workshop". */
const titleCase = (text: string) =>
  text
    .toLowerCase()
    .split(/[\W_]+/)
    .filter(Boolean)
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

function eventOf(event: ServiceEvent, fields = EVENT) {
  // Without a type_string, eventType, label and description are all '' and not undefined.
  const type = titleCase(event.type_string ?? '');
  return {
    ...retrieveObjectMapper(event, fields),
    eventType: type,
    code: { ID: event.id, label: event.type_string ?? '', description: type },
  } as unknown as EventRecord;
}

export const transformEventPhoto = (photo: ServicePhoto) => retrieveObjectMapper(photo, PHOTO) as EventPhoto;

/**
 * The default lets a missing reply through: the summary then has one entry whose status and child
 * ID are undefined, despite the cast to number.
 */
const summaryOf = ({ event_rsvp: rsvp }: ServiceRsvp = {}) => ({
  data: [{ fkEvent: rsvp?.fk_event, status: rsvp?.status_string, child: { ID: rsvp?.fk_child as number } }],
});

/** What the child answered to an event; null when it isn't invited. */
export function summaryFor(event: number, rsvps: ServiceRsvp[]): EventRecord['eventRsvps'] {
  // The first match wins, and a reply whose event_rsvp is null matches no event.
  const rsvp = rsvps.find(({ event_rsvp }) => event_rsvp?.fk_event === event);
  return rsvp ? summaryOf(rsvp) : null;
}

/** The events of a list, each with what was found for it. */
export function transformEvents(
  events: ServiceEvent[],
  { rsvps = [], photos = [] }: { rsvps?: ServiceRsvp[]; photos?: ServicePhoto[] },
): EventRecord[] {
  return events.map(event => {
    // The filter has to run before the mapping, because PHOTO doesn't carry fk_event over. A photo
    // without fk_event goes to no event.
    const own = photos.filter(({ fk_event }) => fk_event === event.id).map(transformEventPhoto);
    return {
      ...eventOf(event),
      eventPhotos: own.length ? { totalCount: own.length, data: own } : null,
      eventRsvps: summaryFor(event.id, rsvps),
    };
  });
}

/**
 * totalCount is the service's own and can exceed the photos in data, whereas a list counts the
 * photos it found. Only the first reply is used.
 */
export const transformEventByIdResponse = (
  event: ServiceEvent,
  photos: Listed<ServicePhoto> | null | undefined,
  [rsvp]: ServiceRsvp[],
): EventRecord => ({
  ...eventOf(event, ONE_EVENT),
  eventPhotos: photos?.totalCount
    ? { totalCount: photos.totalCount, data: (photos.data ?? []).map(transformEventPhoto) }
    : null,
  eventRsvps: summaryOf(rsvp),
});

const GUEST = ['ID:id', 'name', 'mobile_phone', 'fk_relation', 'fk_event_rsvp'];

/** A reply with its guests; `children` are those that the child service knows. */
export function transformRsvp(
  { event_rsvp: rsvp, event_rsvp_guests: guests }: ServiceRsvp,
  children?: { child?: { id?: number } | null }[] | null,
): EventRsvp {
  // A filled list that lacks the reply's child still yields a child, mapped from {}. With an empty
  // or missing list, child is undefined.
  const known = children?.find(({ child }) => child?.id === rsvp?.fk_child)?.child;
  return {
    ID: rsvp?.id as number,
    status: rsvp?.status_string,
    child: children?.length
      ? retrieveObjectMapper(known ?? {}, ['ID:id', 'firstname', 'lastname'])
      : undefined,
    eventRsvpGuests: {
      totalCount: guests?.totalCount ?? 0,
      data: (guests?.data ?? []).map(guest => retrieveObjectMapper(guest, GUEST) as { ID: number }),
    },
  };
}
