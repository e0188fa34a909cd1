/*
 * Checks when a reply badge appears and with which caption, and how a picture's address is
 * completed.
 */
import { now } from '../../core/dates';
import { eventPicture, replyBadge } from './eventCardTexts';

/**
 * One minute past midnight has usually gone by when the test runs, yet the badge must still show,
 * since only the day counts.
 */
const today = now().startOf('day').add(1, 'minute').toDate();
const yesterday = now().subtract(1, 'day').toDate();

test.each([
  ['yet_to_rsvp', today, 'To RSVP'],
  ['yet_to_rsvp', yesterday, undefined],
  ['yet_to_rsvp', undefined, undefined],
  ['attending', yesterday, 'Attending'],
  ['not_attending', undefined, 'Not Attending'],
  ['', today, undefined],
])('%s with the deadline %s shows %s', (status, deadline, caption) => {
  expect(replyBadge(status, deadline)?.caption).toBe(caption);
});

// The second pattern asks for exactly one slash between the base address and the path.
test.each([
  ['https://a.example/1.png', /^https:..a.example.1.png$/],
  ['events/1.png', /[^/]\/events\/1.png$/],
  ['', /\/Assets\/default_event_image.png$/],
])('the picture "%s" comes from %s', (uri, address) => expect(eventPicture(uri)).toMatch(address));
