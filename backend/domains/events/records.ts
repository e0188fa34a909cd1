/*
 * Describes stored events, replies and guests, and makes sample ones placed around today. Each
 * sample starts from common defaults and states only what differs. Replies aren't written out but
 * derived from the events, so a change to an event's classes or consent also changes which replies
 * exist and which IDs they get. The events must therefore be made first.
 */
import { codeId } from '../../core/codes';
import { timeFromToday as at } from '../../core/time';

export interface Guest {
  ID: number;
  name: string;
  mobilePhone: string;
  /**
   * The ID of an entry in the category event_guest_relation.
   */
  fkRelation: number;
}

/** A child's answer to an invitation; there is one for each child as soon as it is invited. */
export interface Rsvp {
  ID: number;
  fkEvent: number;
  fkChild: number;
  status: 'yet_to_rsvp' | 'attending' | 'not_attending';
  guests: Guest[];
}

export interface SchoolEvent {
  ID: number;
  title: string;
  description: string;
  /** Such as "PARENT_WORKSHOP". */
  type: string;
  status: string;
  from: string;
  to: string;
  location: string;
  /** Who is invited. */
  classes: number[];
  parentConsentRequired: boolean;
  /**
   * Null means that replies stay open.
   */
  rsvpDeadline: string | null;
  guestsAllowed: boolean;
  /**
   * Counts only when guestsAllowed is true; null then allows no guests.
   */
  guestCountLimit: number | null;
  termsAndConditions: string;
  eventImageKey: string;
  publishDate: string;
  updatedAt: string;
  photos: { ID: number; key: string; index: number }[];
}

declare module '../../core/types' {
  interface Data {
    events: Record<string, SchoolEvent>;
    rsvps: Record<string, Rsvp>;
  }
}

/**
 * The classes of the two sample children: child 1 is in 21 and child 2 in 22, as makeRsvps
 * assumes.
 */
const ANNS = 21;
const BENS = 22;

/**
 * Photo IDs are built from the event's: event 100 gets 10001, 10002 and so on. They stay unique as
 * long as no event has more than 100 photos.
 */
const photosOf = (event: number, count: number) =>
  Array.from({ length: count }, (_, n) => ({
    ID: event * 100 + n + 1,
    key: `events/${event}/${n + 1}.jpg`,
    index: n + 1,
  }));

/**
 * Places an event the given number of days from today, with given last so that it overrides any
 * default. An event 5 days ahead was published 14 days ago and changed 6 days ago; one 6 days back
 * was published 20 days ago and changed 7 days ago.
 */
const makeEvent = (
  ID: number,
  days: number,
  given: Partial<Omit<SchoolEvent, 'ID'>> & { title: string },
): SchoolEvent => ({
  ID,
  description: '<p>Wear something comfortable and bring a bottle of water.</p>',
  type: 'SCHOOL_EVENT',
  status: 'published',
  from: at(days, 9, 30),
  to: at(days, 11),
  location: 'Garden hall',
  classes: [ANNS],
  parentConsentRequired: false,
  rsvpDeadline: null,
  guestsAllowed: false,
  guestCountLimit: null,
  termsAndConditions: '',
  eventImageKey: `events/${ID}/cover.jpg`,
  publishDate: at(Math.min(days, 0) - 14, 8),
  // What comes next was changed last, and so is listed first.
  updatedAt: at(-Math.abs(days) - 1, 8),
  photos: [],
  ...given,
});

/**
 * Each sample stands for a case: event 1 invites both classes, event 3 is still ahead but its
 * deadline has passed, events 4 and 5 take no replies, and event 6 is for class 22 alone.
 */
const upcoming = () => [
  makeEvent(1, 5, {
    title: 'Family picnic',
    type: 'FAMILY_DAY',
    description:
      '<p>Bring a blanket and something to share.<br>Questions? <a href="mailto:picnic@centre.example">Write to us</a>.</p>',
    location: 'Botanic garden, https://maps.example/garden',
    classes: [ANNS, BENS],
    parentConsentRequired: true,
    rsvpDeadline: at(4, 18),
    guestsAllowed: true,
    guestCountLimit: 2,
    termsAndConditions: 'Children stay with their own grown-ups. In the rain we meet in the hall.',
  }),
  makeEvent(2, 9, {
    title: 'Little concert',
    parentConsentRequired: true,
    rsvpDeadline: at(8, 18),
    guestsAllowed: true,
    guestCountLimit: 3,
  }),
  makeEvent(3, 12, {
    title: 'Visit to the fire station',
    type: 'FIELD_TRIP',
    parentConsentRequired: true,
    rsvpDeadline: at(-1, 18),
  }),
  makeEvent(4, 16, { title: 'Reading morning', type: 'PARENT_WORKSHOP' }),
  makeEvent(5, 23, { title: 'Class photo day' }),
  makeEvent(6, 7, { title: 'Playgroup breakfast', classes: [BENS] }),
];

const pastTitles = [
  'Music morning',
  'Art corner',
  'Water play',
  'Story time with grandparents',
  'Garden day',
];
/**
 * Enough for three pages of 20, the last one partly filled.
 */
const PAST = 57;

const past = () =>
  Array.from({ length: PAST }, (_, n) => {
    // Starts at 100 to stay clear of the upcoming events' IDs.
    const ID = 100 + n;
    if (n === 0) return makeEvent(ID, -3, { title: 'Sports day', photos: photosOf(ID, 12) });
    if (n === 1) return makeEvent(ID, -6, { title: 'Lantern walk', photos: photosOf(ID, 3) });
    // For n = 2 this gives "Water play 55", 8 days ago. The falling number makes titles unique
    // though the five names repeat.
    return makeEvent(ID, -4 * n, { title: `${pastTitles[n % pastTitles.length]} ${PAST - n}` });
  });

export const makeEvents = () => [...upcoming(), ...past()];

/**
 * Only events that need consent get replies, one for each invited class. Event 1 gives 700 and
 * 701, event 2 gives 702 and event 3 gives 703. The guest ID 900 is fixed, so event 2 must keep a
 * single class or two guests would share it.
 */
export function makeRsvps(events: SchoolEvent[]): Rsvp[] {
  const invited = events
    .filter(({ parentConsentRequired }) => parentConsentRequired)
    .flatMap(({ ID, classes }) => classes.map(fkClass => ({ ID, child: fkClass === ANNS ? 1 : 2 })));
  return invited.map(({ ID: fkEvent, child: fkChild }, index) => ({
    ID: 700 + index,
    fkEvent,
    fkChild,
    ...(fkEvent === 2
      ? {
          status: 'attending',
          guests: [
            {
              ID: 900,
              name: 'Grandma Lim',
              mobilePhone: '91112222',
              fkRelation: codeId('event_guest_relation', 'grandparent'),
            },
          ],
        }
      : { status: 'yet_to_rsvp', guests: [] }),
  }));
}
