/*
 * Serves events, photos and replies as JSON routes under one base path. Query text is first turned
 * into the request that answers understands; the records found are then renamed for service
 * clients. Checks on what the caller may see or change are left to answers, so handlers here
 * should go through it and not write to the stores themselves.
 */
import { listOf, paged, serviceForm } from '../../core/query';
import type { App, Caller } from '../../core/types';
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
import type { Rsvp, SchoolEvent } from './records';

const base = '/class-ops/v1/events';
const PER_PAGE = 20;

/**
 * Turns "21,22" into [21, 22]. Empty text needs its own case, because splitting it would give [0]
 * and not an empty list.
 */
const numbers = (text?: string) => (text ? text.split(',').map(Number) : []);

/**
 * An absent or empty perPage falls back to the default; page is passed on as text.
 */
const paging = ({ page, perPage }: Record<string, string>) => ({ page, perPage: perPage || PER_PAGE });

/**
 * The fields taken out are either not part of this answer or, like type and status, answered under
 * another name.
 */
const serviceEvent = (caller: Caller, event: SchoolEvent) => {
  const { code, eventType, type, status, photos, classes, ...record } = eventOf(caller, event);
  return { ...serviceForm(record), type_string: type, status_string: status };
};

/**
 * Photos of all the events are joined before paging, so totalCount covers them together. Sorting
 * by index puts every event's first photo ahead of the second ones; equal indexes keep the order
 * of the events.
 */
const servicePhotos = (caller: Caller, events: SchoolEvent[], query: Record<string, string>) => {
  const all = events.flatMap(event => event.photos.map(photo => ({ event, photo })));
  all.sort((a, b) => a.photo.index - b.photo.index);
  const { totalCount, data } = paged(all, paging(query));
  return {
    totalCount,
    data: data.map(({ event, photo }) => {
      const { eventPhotoPreSignedURL, ...rest } = photoOf(caller, photo);
      return { ...serviceForm(rest), file_key_presigned_url: eventPhotoPreSignedURL, fk_event: event.ID };
    }),
  };
};

/**
 * Guests are answered beside the reply, so each carries the reply's ID to show where it belongs.
 */
const serviceRsvp = ({ guests, status, ...rsvp }: Rsvp) => ({
  event_rsvp: { ...serviceForm(rsvp), status_string: status },
  event_rsvp_guests: listOf(guests.map(guest => ({ ...serviceForm(guest), fk_event_rsvp: rsvp.ID }))),
});

export function eventServices(app: App) {
  const answerEvents = (caller: Caller, query: Record<string, string>, more: EventsRequest) => {
    // What a route adds in more comes last and so wins over the values read here. Without classIds
    // the list is empty, which sets no limit on classes.
    const request = { classes: numbers(query.classIds), ...paging(query), ...more };
    const { totalCount, data } = eventsFor(caller, request);
    return { totalCount, data: data.map(event => serviceEvent(caller, event)) };
  };

  app.get(`${base}/`, c => {
    const query = c.req.query();
    const { category, childId } = query;
    // Without childId, Number gives NaN, which eventsFor takes as no choice of child.
    return c.json(answerEvents(c.get('caller'), query, { category, child: Number(childId) }));
  });

  // This path and the two fixed ones after it stand before "/:event", whose pattern would match
  // their names as well.
  app.get(`${base}/calendar`, c => {
    const query = c.req.query();
    return c.json(answerEvents(c.get('caller'), query, { from: query.from, to: query.to }));
  });

  app.get(`${base}/rsvps`, c => {
    const query = c.req.query();
    const found = paged(rsvpsFor(c.get('caller'), numbers(query.eventIds)), paging(query));
    return c.json({ ...found, data: found.data.map(serviceRsvp) });
  });

  app.get(`${base}/photos`, c => {
    const caller = c.get('caller');
    const query = c.req.query();
    // Uses the default status, so cancelled events give no photos here, whereas the route for a
    // single event does show theirs.
    return c.json(servicePhotos(caller, eventsFor(caller, { ID: numbers(query.eventIds) }).data, query));
  });

  app.get(`${base}/:event`, c => {
    const caller = c.get('caller');
    return c.json(serviceEvent(caller, eventFor(caller, Number(c.req.param('event')))));
  });

  app.get(`${base}/:event/photos`, c => {
    const caller = c.get('caller');
    const event = eventFor(caller, Number(c.req.param('event')));
    return c.json(servicePhotos(caller, [event], c.req.query()));
  });

  app.get(`${base}/:event/rsvps`, c => {
    // The event itself isn't looked up, so an unknown one gives an empty list and not a refusal.
    const found = paged(rsvpsFor(c.get('caller'), [Number(c.req.param('event'))]), paging(c.req.query()));
    return c.json({ ...found, data: found.data.map(serviceRsvp) });
  });

  app.post(`${base}/:event/rsvps`, async c => {
    const { child_id, guests = [] } = await c.req.json();
    // Only these three fields are taken over; a fk_event_rsvp sent along is ignored, since the
    // path and child_id decide the reply.
    const added = guests.map((guest: any) => ({
      name: guest.name,
      mobilePhone: guest.mobile_phone,
      fkRelation: guest.fk_relation,
    }));
    return c.json({ success: attend(c.get('caller'), Number(c.req.param('event')), child_id, added) });
  });

  // The reply isn't deleted but set to not attending. Its ID only serves to find the child,
  // because decline works by event and child.
  app.delete(`${base}/:event/rsvps/:rsvp`, c => {
    const caller = c.get('caller');
    const { fkChild } = caller.data.rsvps[c.req.param('rsvp')] ?? {};
    return c.json({ success: decline(caller, Number(c.req.param('event')), fkChild ?? 0) });
  });

  app.delete(`${base}/:event/rsvps/:rsvp/guests`, c => {
    const { event, rsvp } = c.req.param();
    // A missing or empty guestIds becomes an empty list, which removeGuests takes as all guests.
    const guestIds = numbers(c.req.query('guestIds'));
    return c.json({ success: removeGuests(c.get('caller'), Number(event), Number(rsvp), guestIds) });
  });
}
