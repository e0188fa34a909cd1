/*
 * Checks that the bearer header is made only for a resize address at exactly our own origin.
 */
import { Config } from '../../core/config';
import { imageHeaders } from './imageToken';

const own = new URL(Config.API_ENDPOINT).origin;

// The origin is compared whole, up to the first slash, question mark or hash, so our host as a
// prefix or before an @ doesn't match.
test.each([
  [`${own}/api/display/resize/1.jpg`, 'key', { Authorization: 'Bearer key' }],
  [`${own}/media/1.jpg`, 'key', undefined],
  [`${own}/api/display/resize/1.jpg`, undefined, undefined],
  ['https://elsewhere.example/display/resize/1.jpg', 'key', undefined],
  [`https://elsewhere.example/?from=${own}/display/resize`, 'key', undefined],
  [`${own}.elsewhere.example/display/resize/1.jpg`, 'key', undefined],
  [`${own}@elsewhere.example/display/resize/1.jpg`, 'key', undefined],
  ['file:///photos/display/resize/1.jpg', 'key', undefined],
])('%s with token %s', (address, token, headers) => {
  expect(imageHeaders(address, token)).toEqual(headers);
});
