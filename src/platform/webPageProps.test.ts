/*
 * Pins down which origin an address yields, which addresses a page opens by itself, and on which
 * site the cookie script writes.
 */
import { cookieScript, isForPage, originOf } from './webPageProps';

const site = 'https://enrichment.example';

test.each([
  [`${site}/enrichment/programs?isFromParentApp=true`, site],
  ['https://Enrichment.Example', site],
  [`${site}@evil.example/`, `${site}@evil.example`],
  [`${site}.evil.example/`, `${site}.evil.example`],
  ['about:blank', ''],
])('the origin of %s', (url, origin) => expect(originOf(url)).toBe(origin));

test.each([
  ['HTTPS://bank.example', true],
  ['about:srcdoc', true],
  ['http://bank.example', false],
  ['bankapp://pay?id=1', false],
  ['tel:61234567', false],
])('a page opens %s by itself: %s', (address, isIt) => expect(isForPage(address)).toBe(isIt));

test.each([
  [site, 'epUserToken=a"b\\c;'],
  ['https://evil.example', ''],
])('a page of %s gets the cookie %s', (origin, cookie) => {
  const document = { cookie: '' };
  const script = cookieScript(site, { name: 'epUserToken', value: 'a"b\\c' });
  // The script runs as the body of a function whose parameters take the place of the globals
  // `location` and `document`, so what it writes can be read back without a browser.
  new Function('location', 'document', script)({ origin }, document);
  expect(document.cookie).toBe(cookie);
});
