/*
 * Checks that the JSON routes and GraphQL work on the same events and replies, by changing or
 * reading through one and comparing with the other. The expected numbers follow from the seeded
 * records, so they change with them.
 */
import { testBackend } from '../../testing';

const { send, ask, signIn } = testBackend();
const events = '/class-ops/v1/events';

test('both doors know the same events of a child', async () => {
  await signIn();
  const upcoming = (await send('GET', `${events}/?category=upcoming&childId=1&classIds=21`)).body;
  const { getUpcomingEvents } = (
    await ask('{ getUpcomingEvents(IDSchool: 1, fkClass: [21]) { totalCount data { ID } } }')
  ).data;
  // Six events lie ahead, but one is for class 22 only.
  expect(upcoming.totalCount).toBe(5);
  expect(upcoming.data.map(({ id }: any) => id)).toEqual(getUpcomingEvents.data.map(({ ID }: any) => ID));

  const past = (await send('GET', `${events}/?category=past&childId=1&classIds=21&page=3`)).body;
  // Pages hold 20 by default, so the third of 57 events has 57 - 40 = 17.
  expect([past.totalCount, past.data.length]).toEqual([57, 17]);
  // Only event 100 is asked for; the three photos of event 101 must not count.
  expect((await send('GET', `${events}/photos?eventIds=100`)).body.totalCount).toBe(12);
});

test('a reply with guests through one door is seen through the other, for that child alone', async () => {
  await signIn();
  const guest = { fk_event_rsvp: 700, fk_relation: 2, mobile_phone: '91234567', name: 'Uncle' };
  const path = `${events}/1/rsvps`;
  expect((await send('POST', path, { child_id: 1, guests: [guest] })).body).toEqual({ success: true });
  // One guest is already there, so two more would exceed the limit of 2.
  expect((await send('POST', path, { child_id: 1, guests: [guest, guest] })).status).toBe(400);
  const replies = `{ getEventRsvpChildList(IDEvent: 1) {
    data { ID status child { firstname } eventRsvpGuests { data { ID name } } } } }`;
  // The replies come in the order of their IDs, child 1 before child 2.
  const [ann, ben] = (await ask(replies)).data.getEventRsvpChildList.data;
  expect([ann.child.firstname, ann.status, ben.status]).toEqual(['Ann', 'attending', 'yet_to_rsvp']);
  expect(ann.eventRsvpGuests.data).toMatchObject([{ name: 'Uncle' }]);

  // An empty guestIds takes off all guests; the second call finds none left and so reports false.
  expect((await send('DELETE', `${path}/${ann.ID}/guests?guestIds=`)).body).toEqual({ success: true });
  expect((await send('DELETE', `${path}/${ann.ID}/guests?guestIds=`)).body).toEqual({ success: false });

  // A different account must not be able to decline for child 1.
  await signIn('paused@example.com');
  expect((await send('DELETE', `${path}/${ann.ID}`)).status).toBe(400);
});
