/*
 * Guards the names that cached documents get: different documents never share one in these pairs,
 * and a new signature doesn't change it.
 */
import { cachedName } from './PdfPages';

jest.mock('react-native-pdf', () => 'Pdf');

const stored = (key: string, signature = 'a') =>
  `https://files.example/${encodeURIComponent(key)}?X-Amz-Signature=${signature}`;

// The pairs differ in little: a first character, a folder before a very long name, an address left
// unencoded, or only a capital letter.
test.each(
  [
    ['一月', '二月'].map(month => stored(`${month}份幼儿园小班每周营养午餐和下午点心菜单.pdf`)),
    ['1', '2'].map(child => stored(`${child}/${'statement'.repeat(40)}.pdf`)),
    ['一月', '二月'].map(month => `https://files.example/${month}.pdf`),
    ['Menu', 'menu'].map(name => stored(`${name}.pdf`)),
  ].map((files, index) => [index + 1, files] as const),
)('two stored files have two names that a phone takes, pair %i', (_, files) => {
  // Lower case, because a file system that ignores case would take two such names for one file.
  const [one, other] = files.map(file => cachedName(file).toLowerCase());
  expect(one).not.toBe(other);
  expect(one).toMatch(/^[\w.-]{1,200}\.pdf$/);
});

test('a file keeps its name when it is signed anew', () =>
  expect(cachedName(stored('menu.pdf', 'b'))).toBe(cachedName(stored('menu.pdf'))));
