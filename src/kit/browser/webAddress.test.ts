/*
 * Pins which texts become a search, a completed address or a redirect lookup, and which addresses
 * pass the check before a page opens them.
 */
import { isWebAddress, upgradeURL } from './webAddress';

test.each([
  ['sports day', 'https://www.google.com/search?q=sports%20day'],
  ['intranet', 'https://www.google.com/search?q=intranet'],
  ['a & b #1 é.', 'https://www.google.com/search?q=a%20&%20b%20#1%20%C3%A9.'],
  ['www.example.com', 'https://www.example.com'],
  ['news.example.com/a', 'https://www.news.example.com/a'],
  ['HTTPS://example.com', 'https://www.HTTPS://example.com'],
  ['http://a.example', 'http://a.example, followed'],
])('%s opens %s', async (text, address) => {
  // The `expand` given here only adds `, followed`, so that ending in a row shows that the text
  // went through it.
  expect(await upgradeURL(text, async url => `${url}, followed`)).toBe(address);
});

test.each([
  ['http://a.example', true],
  ['https://a.example', true],
  ['javascript:alert(1)//http://a.example', false],
  [' https://a.example', false],
  ['httpx://a.example', false],
  ['tel:123', false],
  ['about:blank', false],
  ['', false],
])('%j may be opened: %s', (address, allowed) => expect(isWebAddress(address)).toBe(allowed));
