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
  guests: GuestCard[];
  /** Something was answered or changed, so that there is something to save. */
  isChanged: boolean;
}

const LONGEST_NUMBER = 8;

let count = 0;

export const loadedGuests = (rsvp?: EventRsvp): GuestCard[] =>
  (rsvp?.eventRsvpGuests?.data ?? []).map(({ ID, name, mobilePhone, fkRelation }) => ({
    key: ID,
    id: ID,
    name: name ?? '',
    mobilePhone: mobilePhone ?? '',
    fkRelation: fkRelation ?? null,
  }));

const answers: Record<string, ReplyDraft['answer']> = { attending: 'yes', not_attending: 'no' };

export function draftOf(rsvp?: EventRsvp, status = rsvp?.status): ReplyDraft {
  const guests = loadedGuests(rsvp);
  return { answer: answers[status ?? ''], isAccompanied: guests.length > 0, guests, isChanged: false };
}

export const withAnswer = (draft: ReplyDraft, answer: 'yes' | 'no'): ReplyDraft => ({
  ...draft,
  answer,
  isChanged: true,
});

const withGuests = (draft: ReplyDraft, guests: GuestCard[]): ReplyDraft => ({
  ...draft,
  guests,
  isAccompanied: true,
  isChanged: true,
});

export const withNewGuest = (draft: ReplyDraft): ReplyDraft =>
  withGuests(draft, [...draft.guests, { key: --count, name: '', mobilePhone: '', fkRelation: null }]);

export const withoutGuest = (draft: ReplyDraft, key: number): ReplyDraft =>
  withGuests(
    draft,
    draft.guests.filter(guest => guest.key !== key),
  );

export const withoutGuests = (draft: ReplyDraft): ReplyDraft => ({
  ...draft,
  guests: [],
  isAccompanied: false,
  isChanged: true,
});

/** "Yes, with guests": those that the backend knows come back. Whoever is on the form already stays as typed. */
export const withLoadedGuests = (draft: ReplyDraft, rsvp?: EventRsvp): ReplyDraft =>
  draft.guests.length ? draft : withGuests(draft, loadedGuests(rsvp));

export function withGuestField(
  draft: ReplyDraft,
  key: number,
  change: Partial<Pick<GuestCard, 'name' | 'mobilePhone' | 'fkRelation'>>,
): ReplyDraft {
  if ((change.mobilePhone?.length ?? 0) > LONGEST_NUMBER) return draft;
  return {
    ...draft,
    guests: draft.guests.map(guest => (guest.key === key ? { ...guest, ...change } : guest)),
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

export function isComplete({ answer, isAccompanied, guests }: ReplyDraft, relations: ConfigCode[]): boolean {
  if (answer !== 'yes') return answer === 'no';
  if (!isAccompanied) return true;
  return (
    guests.length > 0 &&
    guests.every(guest => Object.values(guestErrors(guest, relations)).every(message => !message))
  );
}

/** The loaded guests that the form no longer holds. */
export function removedGuests({ guests }: ReplyDraft, rsvp?: EventRsvp): number[] {
  const kept = guests.map(({ id }) => id);
  return (rsvp?.eventRsvpGuests?.data ?? []).map(({ ID }) => ID).filter(id => !kept.includes(id));
}

export const newGuests = ({ guests }: ReplyDraft, fkEventRsvp: number): NewGuest[] =>
  guests
    .filter(({ id }) => !id)
    .map(({ name, mobilePhone, fkRelation }) => ({
      name: name.trim(),
      mobilePhone,
      fkRelation,
      fkEventRsvp,
    }));
