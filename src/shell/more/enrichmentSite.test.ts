/*
 * Checks how the site's address is built and what each message from it is read as, malformed ones
 * included.
 */
import { Config } from '../../core/config';
import { enrichmentAddress, readSiteMessage } from './enrichmentSite';

test('the address names the child once the site has told which', () => {
  const base = `${Config.ENRICHMENT_WEBVIEW_URL}/myclasses?isFromParentApp=true`;
  expect(enrichmentAddress('myclasses', 0)).toBe(base);
  expect(enrichmentAddress('myclasses', 42)).toBe(`${base}&childID=42`);
});

/**
 * The result for a message that says nothing usable; the cases below override just the field that
 * they expect to differ.
 */
const nothing = { isFinishedExchangeToken: false, epChildID: 0, files: [] };
const files = ['https://site/a.pdf', 'https://site/b.pdf'];

test.each([
  ['no JSON', nothing],
  ['null', nothing],
  ['{"isFinishedExchangeToken": 1}', { ...nothing, isFinishedExchangeToken: true }],
  ['{"epChildID": "42"}', { ...nothing, epChildID: 42 }],
  ['{"epChildID": "4&x=1", "listfilesUrl": "{"}', nothing],
  [JSON.stringify({ listfilesUrl: JSON.stringify([...files, 'file:///x', 7]) }), { ...nothing, files }],
])('the message %s', (text, message) => expect(readSiteMessage(text)).toEqual(message));
