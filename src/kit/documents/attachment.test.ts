/*
 * Pins down how an attachment is read and worded: its size, its shortened name, and its type and
 * addresses for stored, presigned and picked files.
 */
import { Config } from '../../core/config';
import { elipsis, readAttachment, sizeText } from './attachment';

// The unit is chosen before rounding: 1048575 is still below a megabyte, so it is divided by 1024
// and rounds up to "1024.00 KB". An unknown size reads as nothing, unlike 0.
test.each([
  [0, '0 Bytes'],
  [1023, '1023 Bytes'],
  [1024, '1.00 KB'],
  [1536, '1.50 KB'],
  [1048575, '1024.00 KB'],
  [1048576, '1.00 MB'],
  [1073741824, '1.00 GB'],
  [undefined, ''],
])('%s bytes read %j', (bytes, text) => expect(sizeText(bytes)).toBe(text));

// An emoji takes two places in a string. The last text has 24, and a cut at 19 would halve the
// first emoji, so it is dropped whole and 18 letters remain.
test('a name of more than 22 characters is cut to 22', () => {
  expect(elipsis('a'.repeat(22), 22)).toBe('a'.repeat(22));
  expect(elipsis('a'.repeat(23), 22)).toBe(`${'a'.repeat(19)}...`);
  expect(elipsis(`${'a'.repeat(18)}😀😀😀`, 22)).toBe(`${'a'.repeat(18)}...`);
});

const cdn = Config.CLOUD_FRONT_URL;

// Only the fields named are compared. `document` encodes the whole key, slashes too, while
// `picture` keeps slashes and spaces and encodes just "?", "#" and a "%" that begins no code. A
// picked file is typed by its MIME type except on iOS, and "heic" in small letters isn't among the
// images.
test.each([
  [
    'stored',
    { item: { fileName: 'plan' }, url: 'class/1/plan.pdf' },
    { type: 'pdf', isPdf: true, document: `${cdn}/class%2F1%2Fplan.pdf`, picture: `${cdn}/class/1/plan.pdf` },
  ],
  [
    'stored under a question',
    { item: { fileName: '100% ready?.png' }, url: 'a/100% ready?.png' },
    { type: 'png', document: `${cdn}/a%2F100%25%20ready%3F.png`, picture: `${cdn}/a/100%25 ready%3F.png` },
  ],
  [
    'presigned',
    { item: { fileName: 'a' }, url: 'a.png', presignedFileKey: 'https://s3/a.png?v=1.2' },
    { type: 'png', isImage: true, document: 'https://s3/a.png?v=1.2', thumbnail: 'https://s3/a.png?v=1.2' },
  ],
  [
    'picked',
    { item: { fileName: 'a', createMode: true, filePath: '/cache/1', mimeType: 'image/jpeg' } },
    { type: 'jpeg', isImage: true, document: '/cache/1', thumbnail: '/cache/1' },
  ],
  [
    "a form's own record",
    { item: { fileName: 'a', MIMEType: 'image/png' }, url: 'file:///b', createMode: true },
    { type: 'png', thumbnail: 'file:///b', document: 'file:///b' },
  ],
  [
    'an HEIC photo',
    { item: { fileName: 'a', createMode: true, mimeType: 'image/heic' } },
    { isImage: false },
  ],
])('reads a file: %s', (_name, source, expected) => expect(readAttachment(source)).toMatchObject(expected));
