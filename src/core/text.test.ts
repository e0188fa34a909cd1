/*
 * Pins down how addresses are cut out of running text, how a person's name is put together and how
 * an opacity becomes hex digits. Each case is a plain call with its expected result, so the cases
 * share no state and need no order.
 */
import { colorOpacity, getFullName, splitLinks } from './text';

test.each([
  ['See www.zoo.example/a, please.', 'www.zoo.example/a'],
  ['菜单：https://a.example/menu.pdf，谢谢！', 'https://a.example/menu.pdf'],
  ['请看https://a.example/menu.pdf谢谢', 'https://a.example/menu.pdf'],
  ['See https://a.example/café-menu.', 'https://a.example/café-menu'],
  ['https://a.example/菜单.pdf', 'https://a.example/菜单.pdf'],
  ['请看https://a.example/2024年/菜单（3.5）.pdf?v=2谢谢', 'https://a.example/2024年/菜单（3.5）.pdf?v=2'],
  ['https://a.example/相册/find?q=春节，谢谢', 'https://a.example/相册/find?q=春节'],
  ['https://a.example/form请于12/3前填写', 'https://a.example/form'],
  ['https://a.example/menu.pdf或附件menu.pdf', 'https://a.example/menu.pdf'],
  ['（https://a.example/）和menu.pdf', 'https://a.example/'],
  ['请填写https://a.example/Ab3dE并打印consent.pdf', 'https://a.example/Ab3dE'],
  ['请看https://a.example/谢谢', 'https://a.example/'],
  ['(https://a.example/Fish_(dish)?a=1&b=%20)', 'https://a.example/Fish_(dish)?a=1&b=%20'],
  ['<https://a.example/>', 'https://a.example/'],
  ['awww.so sweet', undefined],
])('%s', (text, address) => {
  const parts = splitLinks(text);
  // Joined again, the parts must give the very text that went in: splitting may neither lose nor
  // change a sign.
  expect(parts.map(part => part.text).join('')).toBe(text);
  const links = parts.flatMap(({ link }) => link ?? []);
  expect(links).toEqual(address ? [address.replace(/^www/, 'https://www')] : []);
});

test.each([
  [[' Ann ', 'Tan', ''], 'Ann Tan'],
  [['Ann', 'Tan', ' Annie '], 'Annie'],
  [['', ' Tan '], 'Tan'],
  [['Ann', null], 'Ann'],
  [[null, null, null], ''],
])('%j is called %j', (names, full) => expect(getFullName(...names)).toBe(full));

test('writes an opacity behind the colour', () => {
  // The fraction is cut off, not rounded: 0.05 * 255 = 12.75 gives 12, "0C", and 127.5 gives 127,
  // "7F".
  expect([0, 0.05, 0.5, 1].map(opacity => colorOpacity('#EC6608', opacity))).toEqual([
    '#EC660800',
    '#EC66080C',
    '#EC66087F',
    '#EC6608FF',
  ]);
});
