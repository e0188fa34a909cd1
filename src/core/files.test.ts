/*
 * Covers what is read from a media address, how a file name is made harmless, and which address a
 * stored file gets.
 */
import { getFileUrl, readMediaUrl, safeFileName } from './files';

// The query is cut off before the path is split, so the slash in "b/c.png" doesn't count. "%2F" is
// decoded only after the split and becomes "_". Extensions match in lower case only.
test.each([
  ['https://s3/a/photo.final.jpg?X-Amz-Date=1&k=b/c.png', 'photo.final.jpg', 'image/jpg', 'image'],
  ['https://s3/a/class%2F12%2Fa.mp4?x', 'class_12_a.mp4', 'video/mp4', 'video'],
  ['https://s3/a/PHOTO.JPG', 'PHOTO.JPG', '', ''],
  ['https://s3/a/what%3F.png', 'what?.png', 'image/png', 'image'],
  ['https://s3/a/photo', 'photo', '', ''],
  ['https://s3/a/x.constructor', 'x.constructor', '', ''],
  ['https://s3/', 'file', '', ''],
  ['data:image/png;base64,AAAA', 'image.png', 'image/png', 'image'],
])('%s is saved as %s', (url, fileName, mimeType, fileType) => {
  expect(readMediaUrl(url)).toMatchObject({ fileName, mimeType, fileType });
});

// Decoding repeats until nothing changes, so "%252e" becomes "%2e" and then a dot before the
// replacement runs.
test.each([
  ['../../shared/auth.xml', '____shared_auth.xml'],
  ['%2e%2e%2Fa.jpg', '__a.jpg'],
  ['%252e%252e%252Fa.jpg', '__a.jpg'],
  ['a\\b\n\u0000%00c.jpg', 'a_b___c.jpg'],
  ['100% sure.pdf', '100% sure.pdf'],
  ['班级 1.pdf', '班级 1.pdf'],
  ['', 'file'],
])('%j becomes the safe name %j', (name, safe) => expect(safeFileName(name)).toBe(safe));

test('prefers the ready address of a stored file to its key', () => {
  expect(getFileUrl('a/b.jpg', 'https://s3/b.jpg')).toBe('https://s3/b.jpg');
  expect(getFileUrl('https://cdn/a.jpg')).toBe('https://cdn/a.jpg');
  expect(getFileUrl('/a/b.jpg', '')).toMatch(/[^/]\/a\/b\.jpg$/);
  expect(getFileUrl(null)).toBe('');
});
