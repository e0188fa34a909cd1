import { mobileGoogleValidation } from '../../core/phone';
import type { ConfigCode } from '../../core/types';
import { isCancelled, statusOf } from './statusOf';
import type { EventRecord, EventRsvp, NewGuest } from './types';

/** A guest on the form. Who was loaded has an id, and can only be taken off. */
export interface GuestCard {
  /** The guest's id, or a negative number. */
  key: number;
  id?: number;
  name: string;
  mobilePhone: string;
  fkRelation: number | null;
}

/** What the parent changes of a reply. All the rest is as the backend knows it by now, whoever has changed it. */
export interface ReplyDraft {
  answer?: 'yes' | 'no';
  isAccompanied?: boolean;
  added: GuestCard[];
  /** Ids of the guests who stood there when the parent began. */
  known: number[];
  /** Ids of some of these. Whom the other parent adds meanwhile isn't among them, and stays. */
  crossedOut: number[];
  /** Something was answered or changed, so that there is something to save. */
  isChanged: boolean;
}

const LONGEST_NUMBER = 8;

let count = 0;

const loadedGuests = (rsvp?: EventRsvp): GuestCard[] =>
  (rsvp?.eventRsvpGuests?.data ?? []).map(({ ID, name, mobilePhone, fkRelation }) => ({
    key: ID,
    id: ID,
    name: name ?? '',
    mobilePhone: mobilePhone ?? '',
    fkRelation: fkRelation ?? null,
  }));

type Person = Pick<GuestCard, 'name' | 'mobilePhone' | 'fkRelation'>;

const isSame = (one: Person, other: Person) =>
  one.name.trim() === other.name.trim() &&
  one.mobilePhone === other.mobilePhone &&
  one.fkRelation === other.fkRelation;

/** Those who have not come onto the reply since `known` stood there. */
export function stillMissing<Guest extends Person>(
  guests: Guest[],
  known: number[],
  rsvp?: EventRsvp,
): Guest[] {
  const since = loadedGuests(rsvp).filter(({ key }) => !known.includes(key));
  return guests.filter(guest => {
    const place = since.findIndex(other => isSame(guest, other));
    if (place >= 0) since.splice(place, 1);
    return place < 0;
  });
}

/** The new guests, but for those whom an earlier try has brought there, or the other parent. */
const guestsToAdd = ({ added, known }: ReplyDraft, rsvp?: EventRsvp) => stillMissing(added, known, rsvp);

/** Who comes along: as the backend knows it by now, with what the parent has changed. */
export const guestsOf = (draft: ReplyDraft, rsvp?: EventRsvp): GuestCard[] => [
  ...loadedGuests(rsvp).filter(({ key }) => !draft.crossedOut.includes(key)),
  ...guestsToAdd(draft, rsvp),
];

const answers: Record<string, ReplyDraft['answer']> = { attending: 'yes', not_attending: 'no' };

/** What the reply says once the draft is saved; without one, what it says now. */
export const answerOf = (status: string | null | undefined, draft?: ReplyDraft) =>
  draft?.answer ?? answers[status ?? ''];

export const draftOf = (rsvp?: EventRsvp): ReplyDraft => ({
  added: [],
  known: loadedGuests(rsvp).map(({ key }) => key),
  crossedOut: [],
  isChanged: false,
});

const changed = (draft: ReplyDraft, changes: Partial<ReplyDraft>): ReplyDraft => ({
  ...draft,
  ...changes,
  isChanged: true,
});

export const withAnswer = (draft: ReplyDraft, answer: 'yes' | 'no') => changed(draft, { answer });

export const withNewGuest = (draft: ReplyDraft) =>
  changed(draft, {
    added: [...draft.added, { key: --count, name: '', mobilePhone: '', fkRelation: null }],
    isAccompanied: true,
  });

export const withoutGuest = (draft: ReplyDraft, { key, id }: GuestCard) =>
  changed(draft, {
    added: draft.added.filter(guest => guest.key !== key),
    crossedOut: id ? [...draft.crossedOut, id] : draft.crossedOut,
    isAccompanied: true,
  });

export const withoutGuests = (draft: ReplyDraft, rsvp?: EventRsvp) =>
  changed(draft, { added: [], crossedOut: loadedGuests(rsvp).map(({ key }) => key), isAccompanied: false });

/** "Yes, with guests": those that the backend knows come back. Whoever is on the form already stays as typed. */
export const withLoadedGuests = (draft: ReplyDraft, rsvp?: EventRsvp): ReplyDraft =>
  guestsOf(draft, rsvp).length ? draft : changed(draft, { crossedOut: [], isAccompanied: true });

export function withGuestField(
  draft: ReplyDraft,
  key: number,
  change: Partial<Pick<GuestCard, 'name' | 'mobilePhone' | 'fkRelation'>>,
): ReplyDraft {
  if ((change.mobilePhone?.length ?? 0) > LONGEST_NUMBER) return draft;
  return {
    ...draft,
    added: draft.added.map(guest => (guest.key === key ? { ...guest, ...change } : guest)),
  };
}

/** The texts to show under the fields, by their keys; empty ones for what is right. */
export function guestErrors({ name, mobilePhone, fkRelation }: GuestCard, relations: ConfigCode[]) {
  const isNumber = mobilePhone.length === LONGEST_NUMBER && mobileGoogleValidation(mobilePhone, 'SG').valid;
  return {
    name: name.trim() ? '' : 'accountAndSettings.requiredField',
    mobilePhone: isNumber ? '' : 'accountAndSettings.invalidPhoneNumber',
    fkRelation: relations.some(({ ID }) => ID === fkRelation) ? '' : 'accountAndSettings.requiredField',
  };
}

/** Loaded guests stay as they were saved, even where the school has given up their relation since. */
export function isComplete(
  draft: ReplyDraft,
  relations: ConfigCode[],
  rsvp?: EventRsvp,
  status = rsvp?.status,
): boolean {
  const answer = answerOf(status, draft);
  if (answer !== 'yes') return answer === 'no';
  if (!guestsOf(draft, rsvp).length) return !draft.isAccompanied;
  return guestsToAdd(draft, rsvp).every(guest =>
    Object.values(guestErrors(guest, relations)).every(message => !message),
  );
}

/** Those crossed out whom the backend still knows. */
export const removedGuests = ({ crossedOut }: ReplyDraft, rsvp?: EventRsvp): number[] =>
  loadedGuests(rsvp)
    .map(({ key }) => key)
    .filter(id => crossedOut.includes(id));

export const newGuests = (draft: ReplyDraft, rsvp: EventRsvp): NewGuest[] =>
  guestsToAdd(draft, rsvp).map(({ name, mobilePhone, fkRelation }) => ({
    name: name.trim(),
    mobilePhone,
    fkRelation,
    fkEventRsvp: rsvp.ID,
  }));

/** What the form shows of the event and of the child's reply. */
export interface Seen {
  event: EventRecord;
  rsvp?: EventRsvp;
}

export const replyStatus = ({ event, rsvp }: Seen) => rsvp?.status ?? statusOf(event);

/** Null allows nobody; a record that names no limit has none. */
export const mostGuests = ({ guestCountLimit = Infinity }: EventRecord) => guestCountLimit ?? 0;

/** Why the draft mustn't be saved as it is, now that this is so: a text's key. */
export function problemOfReply(draft: ReplyDraft, seen: Seen, now: Seen): string | undefined {
  if (isCancelled(now.event)) return 'event.cancelled';
  if ((['from', 'to', 'location'] as const).some(name => now.event[name] !== seen.event[name]))
    return 'event.hasChanged';
  const [before, since] = [seen, now].map(replyStatus);
  const answer = answerOf(before, draft);
  // Guests are put on the child's reply, and taken off it.
  if (answer === 'yes' && !now.rsvp && (draft.added.length || draft.crossedOut.length))
    return 'common.missingRsvpData';
  if (before !== since && answer !== answerOf(since)) return 'event.replyHasChanged';
  const isTooMany = guestsOf(draft, now.rsvp).length > mostGuests(now.event);
  return answer === 'yes' && guestsToAdd(draft, now.rsvp).length && isTooMany
    ? 'common.guestLimitExceeds'
    : undefined;
}
