/*
 * Makes the data that the backend starts with. Loading this module also loads each folder's
 * index.ts and takes its default export as a domain. `freshData` lays down people and children
 * first, then lets each domain that has a `seed` add to them.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import type { Data, Domain } from './types';
import { seededPeople } from '../accounts';
import { school, seededChildren } from '../family';

const folder = path.join(__dirname, '..', 'domains');

/** Every folder in `domains/` is one; there is no list to keep. */
export const domains: Domain[] = readdirSync(folder, { withFileTypes: true })
  .filter(entry => entry.isDirectory())
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  .map(({ name }) => require(path.join(folder, name, 'index.ts')).default);

const byId = <T extends { ID: number }>(records: T[]): Record<string, T> =>
  Object.fromEntries(records.map(record => [record.ID, record]));

export function freshData(): Data {
  const data = {
    school,
    people: byId(seededPeople()),
    children: byId(seededChildren()),
    tokens: {},
    schoolConfig: {},
    flags: {},
    categories: {},
  } as unknown as Data;
  for (const domain of domains) domain.seed?.(data);
  // `school` is one object shared by all calls; without a copy, a change to one world would show
  // in the next.
  return structuredClone(data);
}
