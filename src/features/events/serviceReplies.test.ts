/*
 * Runs the list transformer and the single-event transformer on small service records, and checks
 * how photos and replies are joined to their events.
 */
import { transformEventByIdResponse, transformEvents } from './serviceReplies';

const event = { id: 7, title: 'Picnic', type_string: 'FAMILY_DAY', event_image_key: 'a.jpg' };
const rsvp = (fk_event: number, status_string: string) => ({
  event_rsvp: { id: 1, fk_event, fk_child: 2, status_string },
});

test('each event of a list takes its own photos and the first reply that names it', () => {
  const photos = [
    { id: 1, fk_event: 7, file_key_presigned_url: 'https://a' },
    { id: 2, fk_event: 9 },
  ];
  // Event 7 has two replies behind one for event 9, so expecting 'yet_to_rsvp' shows that fk_event
  // decides and that the earlier match wins.
  const rsvps = [rsvp(9, 'attending'), rsvp(7, 'yet_to_rsvp'), rsvp(7, 'attending')];
  const [first, second] = transformEvents([event, { id: 8 }], { photos, rsvps });
  expect(first).toMatchObject({
    ID: 7,
    eventType: 'Family Day',
    code: { ID: 7, label: 'FAMILY_DAY', description: 'Family Day' },
    eventImageKey: 'a.jpg',
    eventPhotos: { totalCount: 1, data: [{ ID: 1, eventPhotoPreSignedURL: 'https://a' }] },
    eventRsvps: { data: [{ fkEvent: 7, status: 'yet_to_rsvp', child: { ID: 2 } }] },
  });
  expect(second).toMatchObject({ ID: 8, eventType: '', eventPhotos: null, eventRsvps: null });
});

test('a single event has no photos when the service counts none', () => {
  // The data holds a photo, yet a count of 0 alone makes eventPhotos null. The empty reply array
  // still gives a summary with one entry.
  const one = transformEventByIdResponse(event, { totalCount: 0, data: [{ id: 1 }] }, []);
  expect(one.eventPhotos).toBeNull();
  expect(one.eventRsvps?.data).toHaveLength(1);
});
