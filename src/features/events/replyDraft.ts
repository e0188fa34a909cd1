import { mobileGoogleValidation } from '../../core/phone';
import type { ConfigCode } from '../../core/types';
import type { EventRsvp, NewGuest } from './types';

/** A guest on the form. Who was loaded has an id, and can only be taken off. */
export interface GuestCard {
  /** The guest's id, or a negative number. */
  key: number;
  id?: number;
  name: string;
  mobilePhone: string;
  fkRelation: number | null;
}

/** A reply while the parent makes it. */
export interface ReplyDraft {
  answer?: 'yes' | 'no';
  isAccompanied: boolean;
  added: GuestCard[];
  /** Ids of loaded guests. Whom the other parent adds meanwhile isn't among them, and stays. */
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

/** Who comes along: as the backend knows it by now, with what the parent has changed. */
export const guestsOf = ({ added, crossedOut }: ReplyDraft, rsvp?: EventRsvp): GuestCard[] => [
  ...loadedGuests(rsvp).filter(({ key }) => !crossedOut.includes(key)),
  ...added,
];

const answers: Record<string, ReplyDraft['answer']> = { attending: 'yes', not_attending: 'no' };

export const draftOf = (rsvp?: EventRsvp, status = rsvp?.status): ReplyDraft => ({
  answer: answers[status ?? ''],
  isAccompanied: loadedGuests(rsvp).length > 0,
  added: [],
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
export function isComplete(draft: ReplyDraft, relations: ConfigCode[], rsvp?: EventRsvp): boolean {
  if (draft.answer !== 'yes') return draft.answer === 'no';
  if (!guestsOf(draft, rsvp).length) return !draft.isAccompanied;
  return draft.added.every(guest => Object.values(guestErrors(guest, relations)).every(message => !message));
}

/** Those crossed out whom the backend still knows. */
export const removedGuests = ({ crossedOut }: ReplyDraft, rsvp?: EventRsvp): number[] =>
  loadedGuests(rsvp)
    .map(({ key }) => key)
    .filter(id => crossedOut.includes(id));

export const newGuests = ({ added }: ReplyDraft, fkEventRsvp: number): NewGuest[] =>
  added.map(({ name, mobilePhone, fkRelation }) => ({
    name: name.trim(),
    mobilePhone,
    fkRelation,
    fkEventRsvp,
  }));
