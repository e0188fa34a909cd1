import { FeatureFlagSdk } from '../../../core/flags';
import { setAuthToken } from '../../../core/storage';
import { store } from '../../../state/store';
import { takesReplies } from '../eventTimes';
import { getEvent } from './events';

test.each([
  ['on', { rsvpDeadline: null }, false],
  ['on', {}, true],
  ['off', { rsvp_deadline: null }, false],
  ['off', {}, true],
])('flag "%s": an invitation with %j takes replies: %s', async (treatment, deadline, isOpen) => {
  await setAuthToken('token');
  FeatureFlagSdk.client = { getTreatment: () => treatment, getAttributes: () => ({}) } as any;
  const event = { ID: 7, id: 7, ...deadline };
  globalThis.fetch = (async (url: string) => {
    const list = { totalCount: 0, data: [] };
    const body = treatment === 'on' ? { data: { eventById: event } } : url.endsWith('/7') ? event : list;
    return new Response(JSON.stringify(body));
  }) as typeof fetch;
  const record = await store.dispatch(getEvent({ event: 7, child: 1 }));
  expect(record && takesReplies(record)).toBe(isOpen);
});
