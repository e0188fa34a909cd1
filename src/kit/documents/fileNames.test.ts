/*
 * Checks the names under which downloads are saved, for plain addresses, for signed files and for
 * names that may have their ending already.
 */
import { getDocumentNameFromURL, planDownload, withEnding } from './fileNames';

// Made-up names contain the time, so the clock stands still to make them predictable.
beforeEach(() => jest.useFakeTimers({ now: 1700000000000 }));
afterEach(() => jest.useRealTimers());

/**
 * The signed address carries no useful name, so a right answer can only come from `fileUrl`.
 */
const signed = (fileUrl: string) => ({ fileUrl, signedUrl: 'https://s3/x' });

// Without a "." the whole last part counts as the ending, hence "report.report". A signed key with
// plain slashes lacks the encoded mark that the name is looked for behind, so its name is made up.
test.each([
  ['https://s3/a/report.pdf?X-Amz-Date=1.2/3', false, 'report.pdf'],
  ['https://s3/a/a.pdf.pdf', false, 'a.pdf.pdf'],
  ['https://s3/a/report', false, 'report.report'],
  ['https://s3/class%2F12%2Fplan.pdf', false, 'plan.pdf'],
  ['https://s3/a/..%2F..%2Fdata%2Fsecret.pdf', false, 'secret.pdf'],
  ['https://s3/a/%252e%252e%252fplan.pdf', false, '__plan.pdf'],
  ['https://s3/a/statement.pdf?v=1.2', true, 'Document-1700000000000.pdf'],
  [signed('class%2F12%2Fplan.pdf'), false, 'plan.pdf'],
  [signed('class%2F12%2Fplan.pdf?v=a%2Fb.pdf'), false, 'plan.pdf'],
  [signed('class%2F12%2FReady for K1?.pdf'), false, 'Ready for K1?.pdf'],
  [signed('class/12/plan.pdf'), false, 'Document-1700000000000.pdf'],
])('%j is saved as its own plain name (generated: %s): %s', (file, generated, fileName) => {
  expect(planDownload(file, generated).fileName).toBe(fileName);
});

// In the first address ".pdf" stands before the encoded slash, so no name lies between the two.
test('a name is made up where the address has none', () => {
  expect(getDocumentNameFromURL('a.pdf%2Fb')).toBe('Document-1700000000000');
  expect(getDocumentNameFromURL()).toBe('Document-1700000000000');
});

// The ending is compared without regard to case and not added twice; an empty type adds no dot.
test.each([
  ['plan.pdf', 'pdf', 'plan.pdf'],
  ['Plan.PDF', 'pdf', 'Plan.PDF'],
  ['plan', 'pdf', 'plan.pdf'],
  ['../../plan', 'pdf', 'plan.pdf'],
  ['plan', '', 'plan'],
])('%s of type %j is saved as %s', (name, type, fileName) => expect(withEnding(name, type)).toBe(fileName));
