/*
 * Runs readCentreCode on whole, incomplete and foreign codes.
 */
import { readCentreCode } from './centreCode';

const code = (inside: unknown) => `x.${btoa(JSON.stringify(inside))}.y`;

// toEqual ignores undefined fields, so {} matches { centreID: undefined }: a centre's code without
// a usable centre. A plain undefined means the code was not recognised at all.
test.each([
  ['a centre', 'x.ImEsYiwxMiI=.y', { centreID: 12 }],
  ['no third field', code('a,b'), {}],
  ['an empty third field', code('a,b,'), {}],
  ['centre 0', code('a,b,0'), {}],
  ['a word for the centre', code('a,b,door'), {}],
  ['a number', code(12), undefined],
  ['a record', code({ centre: 12 }), undefined],
  ['no JSON', `x.${btoa('a,b,12')}.y`, undefined],
  ['no Base64', 'x.§§§.y', undefined],
  ['an empty part', 'x..y', undefined],
  ['a foreign code', 'abc', undefined],
  ['an address', 'https://www.example.com/menu', undefined],
])('%s', (_, text, read) => expect(readCentreCode(text)).toEqual(read));
