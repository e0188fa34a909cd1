/*
 * Checks when an address counts as presigned and when its time is over, at the exact second and
 * with unreadable fields.
 */
import { handleCheckIsPresignedUrlExpired, handleCheckIsUrlPresigned } from './presigned';

const URL =
  'https://s3/a.jpg?X-Amz-Algorithm=a&X-Amz-Credential=c&X-Amz-Date=20240105T083000Z&X-Amz-Expires=600' +
  '&X-Amz-SignedHeaders=host&X-Amz-Signature=s';

test('an address is presigned with all six fields only', () => {
  expect(handleCheckIsUrlPresigned(URL)).toBe(true);
  expect(handleCheckIsUrlPresigned(URL.replace('X-Amz-Signature', 'Signature'))).toBe(false);
  expect(handleCheckIsUrlPresigned(undefined)).toBe(false);
});

// Signed at 08:30:00 for 600 seconds, the address is still good at 08:40:00 and expired one second
// later. An empty lifetime parses to NaN, and no comparison with NaN holds.
test.each([
  [URL, '2024-01-05T08:40:00Z', false],
  [URL, '2024-01-05T08:40:01Z', true],
  [URL.replace('20240105T083000Z', 'soon'), '2030-01-01T00:00:00Z', false],
  [URL.replace('=600', '='), '2030-01-01T00:00:00Z', false],
])('%s at %s is expired: %s', (url, time, expired) => {
  jest.useFakeTimers({ now: new Date(time) });
  expect(handleCheckIsPresignedUrlExpired(url)).toBe(expired);
  jest.useRealTimers();
});
