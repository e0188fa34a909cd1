import { readdirSync } from 'node:fs';
import path from 'node:path';
import type { Data, Domain } from './types';
import { school } from '../family';

const folder = path.join(__dirname, '..', 'domains');

/** Every folder in `domains/` is one; there is no list to keep. */
export const domains: Domain[] = readdirSync(folder, { withFileTypes: true })
  .filter(entry => entry.isDirectory())
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  .map(({ name }) => require(path.join(folder, name, 'index.ts')).default);

export function freshData(): Data {
  const data: Data = {
    school,
    people: {},
    children: {},
    checkIns: {},
    posts: {},
    tokens: {},
    schoolConfig: {},
    flags: {},
    categories: {},
  };
  for (const domain of domains) domain.seed?.(data);
  return structuredClone(data);
}
