/*
 * Checks when an update is forced and how a version is read from a text. A missing minimum or an
 * unreadable version forces nothing, and 1.10.0 counts as higher than 1.9.0.
 */
import { mustUpdate, readVersion } from './versions';

test.each([
  ['1.9.0', '2.1.0', '2.0.0', true],
  ['1.10.0', '2.1.0', '1.9.0', false],
  ['2.0.5', '2.1.0', '2.0.0', false],
  ['2.0.0', '2.1.0', '2.0.0', false],
  ['2.1.0', '2.0.0', '2.2.0', false],
  ['1.0.0', '2.0.0', null, false],
  ['unknown', '2.0.0', '2.0.0', false],
])('%s, with %s out and %s needed: must update %s', (installed, latest, minimum, expected) => {
  expect(mustUpdate(installed, latest, minimum)).toBe(expected);
});

test.each([
  ['2.3', [2, 3, 0]],
  ['release-2.3.4.5-beta', [2, 3, 4]],
  ['v7', [7, 0, 0]],
  ['beta', undefined],
])('reads %s', (text, version) => expect(readVersion(text)).toEqual(version));
