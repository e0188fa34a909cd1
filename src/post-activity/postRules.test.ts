/*
 * Checks the rules behind the card: how likes are worded, when a post can be opened, and how long
 * it counts as uploading.
 */
import { isExpandable, isUploading, likeText } from './postRules';

test.each([
  [0, true, '0 Like'],
  [1, true, 'You liked this'],
  [1, false, '1 person liked this'],
  [3, true, 'You and 2 people liked this'],
  [3, false, '3 people liked this'],
  [undefined, true, ''],
  [-1, false, ''],
])('%s likes, mine among them: %s', (count, isSelfLike, text) => {
  expect(likeText(count, isSelfLike)).toBe(text);
});

test.each([
  [5, false, false, true],
  [4, true, false, false],
  [3, true, false, true],
  [3, false, false, false],
  [1, false, true, true],
])('%i lines, extra content %s, interpretation %s: opens %s', (lines, extra, interpretation, opens) => {
  expect(isExpandable(lines, extra, interpretation)).toBe(opens);
});

test('a post counts as uploading for ten minutes', () => {
  const ago = (minutes: number) => new Date(Date.now() - minutes * 60_000);
  // Moves the moment 8 hours ahead and cuts off the milliseconds and the "Z", which gives a local
  // stamp without a zone: 04:00 UTC comes out as 12:00:00.
  const schoolTime = (date: Date) => new Date(date.getTime() + 8 * 3_600_000).toISOString().slice(0, 19);
  expect(isUploading('in_progress', schoolTime(ago(5)))).toBe(true);
  expect(isUploading('in_progress', schoolTime(ago(11)))).toBe(false);
  expect(isUploading('published', schoolTime(ago(5)))).toBe(false);
});
