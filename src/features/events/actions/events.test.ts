/*
 * Checks the loading of events against a faked `fetch` and a faked flag client, which chooses the
 * backend: with 'on' the answers have GraphQL's form, with 'off' the service's. One test goes past
 * both and gives `askRsvps` a client of its own. The store, the flag client and `fetch` are
 * shared, so a test that dispatches sets its own flag and `fetch` first.
 */
import { FeatureFlagSdk } from '../../../core/flags';
import type { ServiceClient } from '../../../core/service';
import { setAuthToken } from '../../../core/storage';
import { activeChildFound } from '../../../state/coreSlices';
import { store } from '../../../state/store';
import { takesReplies } from '../eventTimes';
import { statusOf } from '../statusOf';
import { askRsvps, fetchUpcomingEvents, loadEvent } from './events';

// A deadline of null is not the same as a missing one: null closes the event for replies, a
// missing field leaves it open, whichever backend answers and however it spells the name.
test.each([
  ['on', { rsvpDeadline: null }, false],
  ['on', {}, true],
  ['off', { rsvp_deadline: null }, false],
  ['off', {}, true],
])('flag "%s": an invitation with %j takes replies: %s', async (treatment, deadline, isOpen) => {
  await setAuthToken('token');
  FeatureFlagSdk.client = { getTreatment: () => treatment, getAttributes: () => ({}) } as any;
  // Both spellings of the ID: GraphQL's record is checked by `ID`, while the service's rows carry
  // `id`.
  const event = { ID: 7, id: 7, ...deadline };
  // With the flag off only the path that ends in '/7' gets the event; the photos and the replies
  // get the empty list.
  globalThis.fetch = (async (url: string) => {
    const list = { totalCount: 0, data: [] };
    const body = treatment === 'on' ? { data: { eventById: event } } : url.endsWith('/7') ? event : list;
    return new Response(JSON.stringify(body));
  }) as typeof fetch;
  const { done: record } = await store.dispatch(loadEvent({ event: 7, child: 1 }));
  expect(record && takesReplies(record)).toBe(isOpen);
});

// Among these cases only a 404 on the event itself counts as a refusal. A 429 gives neither a
// record nor a refusal, even when it hits just the photos.
test.each([
  ['off', '/7/photos', 429, false],
  ['off', '/7', 429, false],
  ['off', '/7', 404, true],
  ['on', '', 429, false],
])('flag "%s": "%s" answered with %i refuses the event: %s', async (treatment, path, status, isRefused) => {
  await setAuthToken('token');
  FeatureFlagSdk.client = { getTreatment: () => treatment, getAttributes: () => ({}) } as any;
  // No pause between the tries.
  const random = jest.spyOn(Math, 'random').mockReturnValue(0);
  globalThis.fetch = (async (url: string) =>
    url.endsWith(path)
      ? new Response('{"message":"No"}', { status })
      : new Response('{"id":7,"totalCount":0}')) as typeof fetch;
  const { done, refused } = await store.dispatch(loadEvent({ event: 7, child: 1 }));
  random.mockRestore();
  expect([done, refused !== undefined]).toEqual([undefined, isRefused]);
});

test("the service is asked for replies until the child's are found, and not for those of the whole school", async () => {
  const reply = (fk_event: number, fk_child: number) => ({ event_rsvp: { id: 1, fk_event, fk_child } });
  // Child 2's replies are spread over two pages: the one to event 1 is on page 1, the one to event
  // 2 on page 2.
  const pages = [[reply(1, 8), reply(1, 2)], [reply(2, 2), reply(2, 9)], [reply(1, 7)]];
  const get = jest.fn(async (page: string) => ({ data: { totalCount: 60, data: pages[Number(page) - 1] } }));
  const client = { get } as unknown as ServiceClient;
  // `String` makes the page number the whole path, so that '1' picks `pages[0]`.
  expect(await askRsvps(client, String, [1, 2], 2)).toEqual([reply(1, 2), reply(2, 2)]);
  // Five calls, where 60 replies at two a page would take 30.
  expect(get).toHaveBeenCalledTimes(1 + 4);
});

test('events stand there before the replies to them are known, which are asked for after the deadline too', async () => {
  FeatureFlagSdk.client = { getTreatment: () => 'off', getAttributes: () => ({}) } as any;
  const event = { parent_consent_required: true, title: 'Concert' };
  const events = [
    { ...event, id: 1, rsvp_deadline: '2099-01-01 00:00:00' },
    { ...event, id: 2, rsvp_deadline: '2020-01-01 00:00:00' },
  ];
  const statuses = () =>
    store.getState().upcomingEventList.data?.getUpcomingEvents?.data?.map(each => statusOf(each));
  // Gets two entries for each question about replies: the IDs asked for, and the statuses that the
  // store holds at that moment.
  const asked: (string | null)[] = [];
  globalThis.fetch = (async (url: string) => {
    const ids = new URL(url).searchParams.get('eventIds');
    if (!ids) return new Response(JSON.stringify({ totalCount: 2, data: events }));
    asked.push(ids, JSON.stringify(statuses()));
    // At the first question `asked` has 2 entries, hence 'attending'; at the second it has 4,
    // hence 'not_attending'.
    const status_string = asked.length > 2 ? 'not_attending' : 'attending';
    const data = ids
      .split(',')
      .map(id => ({ event_rsvp: { fk_event: Number(id), fk_child: 1, status_string } }));
    return new Response(JSON.stringify({ totalCount: data.length, data }));
  }) as typeof fetch;
  const owner = { child: 1, classes: [21] };
  store.dispatch(activeChildFound({ value: { data: 1, error: null } }));
  await store.dispatch(fetchUpcomingEvents(owner));
  await store.dispatch(fetchUpcomingEvents(owner));
  // Event 2, whose deadline passed in 2020, is asked about too. The first time no reply is known
  // yet; the second time 'attending' is still held from before and stands until the new answer
  // comes.
  expect(asked).toEqual(['1,2', '[null,null]', '1,2', '["attending","attending"]']);
  expect(statuses()).toEqual(['not_attending', 'not_attending']);
});
