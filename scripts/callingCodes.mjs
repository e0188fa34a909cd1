// Writes src/state/callingCodes.ts. The published lists are too heavy for the app's start; run this again
// after updating them: node scripts/callingCodes.mjs
import { writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { countries } from 'countries-list';

const sharing = createRequire(import.meta.url)('libphonenumber-js/metadata.min.json').country_calling_codes;

const byCode = new Map();
for (const [country, { phone }] of Object.entries(countries)) {
  if (phone.length) byCode.set(phone[0], [...(byCode.get(phone[0]) ?? []), country]);
}

// A number is checked by the rules of its code's first country: +1 is the United States, not Canada.
const list = [...byCode].flatMap(([code, sharers]) => {
  const main = sharing[code]?.[0];
  return [...sharers].sort((a, b) => (b === main) - (a === main)).map(country => country + code);
});

writeFileSync(
  new URL('../src/state/callingCodes.ts', import.meta.url),
  `/** Made by scripts/callingCodes.mjs: each country and its calling code, a code's main country first. */
export const callingCodes =
  '${list.join(' ')}';
`,
);
