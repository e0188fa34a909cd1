/*
 * Tests the draft of a reply against what the backend holds by then, which may have changed since
 * the form was opened. The drafts are built with the same functions that the form's changes go
 * through, then compared with a later reply or event. The changes return new drafts, so one draft
 * can serve several cases.
 */
import {
  draftOf,
  guestsOf,
  isComplete,
  newGuests,
  problemOfReply,
  removedGuests,
  withAnswer,
  withGuestField,
  withLoadedGuests,
  withNewGuest,
  withoutGuest,
  withoutGuests,
} from './replyDraft';

const relations = [{ ID: 1, label: 'aunt', description: 'Aunt' }];
const guest = (ID: number) => ({ ID, name: `Guest ${ID}`, mobilePhone: '91234567', fkRelation: 1 });
const rsvp = { ID: 5, status: 'attending', eventRsvpGuests: { data: [guest(8), guest(9)] } };

test('exactly the guests whom the parent crossed out are removed, and none whom the other parent added since', () => {
  const loaded = draftOf(rsvp);
  // Meanwhile guest 8 has been taken off and guest 10 added by someone else.
  const now = { ...rsvp, eventRsvpGuests: { data: [guest(9), guest(10)] } };
  const idsOf = (draft: typeof loaded) => guestsOf(draft, now).map(({ id }) => id);

  const crossedOut = withoutGuest(loaded, guestsOf(loaded, rsvp)[1]);
  expect([removedGuests(crossedOut, now), idsOf(crossedOut)]).toEqual([[9], [10]]);
  // Both 8 and 9 are crossed out here, but 8 is gone already, so only 9 is left to remove.
  const alone = withoutGuests(loaded, rsvp);
  expect([removedGuests(alone, now), idsOf(alone)]).toEqual([[9], [10]]);

  // With 8 and 9 both crossed out nobody is left on the form, and that is what lets the loaded
  // guests come back.
  const back = withLoadedGuests(withoutGuests(crossedOut, rsvp), rsvp);
  expect([removedGuests(back, rsvp), newGuests(back, rsvp)]).toEqual([[], []]);
});

test('a second "Yes" keeps the guest that was typed', () => {
  const typed = withNewGuest(withAnswer(draftOf(), 'yes'));
  // `toBe` asks for the very same object: with a guest on the form, the draft is handed back
  // untouched.
  expect(withLoadedGuests(typed, rsvp)).toBe(typed);
});

// "65123456" has the eight digits asked for, so it is the phone check that refuses it, not the
// length.
test.each([
  ['a complete guest', { name: 'Lim', mobilePhone: '91234567', fkRelation: 1 }, true],
  ['no name', { name: ' ', mobilePhone: '91234567', fkRelation: 1 }, false],
  ['seven digits', { name: 'Lim', mobilePhone: '6512345', fkRelation: 1 }, false],
  ['the calling code', { name: 'Lim', mobilePhone: '65123456', fkRelation: 1 }, false],
  ['a relation that is gone', { name: 'Lim', mobilePhone: '91234567', fkRelation: 2 }, false],
])('with %s, "Yes" can be saved: %s; "No" always', (_, fields, isReady) => {
  const typed = withNewGuest(withAnswer(draftOf(), 'yes'));
  // Keys of new guests count down across the whole module, so the key is read from the draft
  // rather than written out.
  const draft = withGuestField(typed, typed.added[0].key, fields);
  expect(isComplete(draft, relations)).toBe(isReady);
  expect(isComplete(withAnswer(draft, 'no'), relations)).toBe(true);
});

// The list of relations is empty, yet only guests still to be added are checked against it, and
// here there are none.
test('a saved guest whose relation is no longer offered keeps nothing from being saved', () => {
  expect(isComplete(withAnswer(draftOf(rsvp), 'yes'), [], rsvp)).toBe(true);
});

test('a ninth digit is not taken', () => {
  const typed = withNewGuest(draftOf());
  const { key } = typed.added[0];
  const full = withGuestField(typed, key, { mobilePhone: '91234567' });
  expect(withGuestField(full, key, { mobilePhone: '912345678' }).added[0].mobilePhone).toBe('91234567');
});

/**
 * The limit of 2 equals the guests already on the reply, so one has to go before another fits.
 */
const event = { ID: 1, from: '2026-03-07 09:00:00', to: '2026-03-07 11:00:00', guestCountLimit: 2 };
const attending = { event, rsvp };
const declined = { event, rsvp: { ...rsvp, status: 'not_attending', eventRsvpGuests: { data: [] } } };
/**
 * Guest 8 is crossed out and no answer is given, so the "Yes" comes from the status seen at the
 * start.
 */
const lessOne = withoutGuest(draftOf(rsvp), guestsOf(draftOf(rsvp), rsvp)[0]);

// The limit matters only when someone is to be added. With a limit of 1, guest 9 alone passes; one
// more makes 2 and is refused. With the limit of 2 the same draft just fits.
test.each([
  ['nothing has changed', lessOne, attending, undefined],
  ['the other parent has said "No"', lessOne, declined, 'event.replyHasChanged'],
  ['both say "No"', withAnswer(lessOne, 'no'), declined, undefined],
  ['it is on Sunday', lessOne, { ...attending, event: { ...event, from: '2026-03-08' } }, 'event.hasChanged'],
  ['it is off', lessOne, { ...attending, event: { ...event, status: 'cancelled' } }, 'event.cancelled'],
  ['only one may come', lessOne, { ...attending, event: { ...event, guestCountLimit: 1 } }, undefined],
  [
    'only one may come, and another was added',
    withNewGuest(lessOne),
    { ...attending, event: { ...event, guestCountLimit: 1 } },
    'common.guestLimitExceeds',
  ],
  ['another was added, the last who may come', withNewGuest(lessOne), attending, undefined],
  [
    'any number may come',
    withNewGuest(draftOf(rsvp)),
    { ...attending, event: { ...event, guestCountLimit: undefined } },
    undefined,
  ],
])('a guest is taken off, and meanwhile %s', (_, draft, now, problem) => {
  expect(problemOfReply(draft, attending, now)).toBe(problem);
});

test('a guest whom an earlier try has brought there is on the form once, and is not sent again', () => {
  const typed = withNewGuest(withAnswer(draftOf(rsvp), 'yes'));
  // The ID is left off because a typed guest has none; the match goes by name, phone and relation.
  const { ID, ...fields } = guest(10);
  const draft = withGuestField(typed, typed.added[0].key, fields);
  const now = { ...rsvp, eventRsvpGuests: { data: [guest(8), guest(9), guest(ID)] } };
  // Against the old reply the typed guest is still missing: 2 loaded and 1 to add. Once 10 is
  // there it is matched, leaving 3 loaded and 0 to add.
  expect([guestsOf(draft, rsvp).length, newGuests(draft, rsvp).length]).toEqual([3, 1]);
  expect([guestsOf(draft, now).length, newGuests(draft, now).length]).toEqual([3, 0]);
});
