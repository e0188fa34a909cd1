// `check.ts ios` does errands with the exported app and walks through it, and fails at whatever a parent would stumble over.
import { errands } from './errands';
import { openPhone } from './open';
import type { Platform } from './packages';
import { walk } from './walk';

const everyTile = {
  schoolConfig: { about_us_enabled: '1', enable_by_pass_login_ep: '1' },
  flags: { care_journal_parent_enabled_FE: 'on' },
};
/** One that hangs everywhere would never come to its end. */
const LIMIT = 20 * 60_000;

const platform = process.argv[2] as Platform;
const late = new Promise<never>((_, reject) => setTimeout(() => reject(new Error('Time is up')), LIMIT));

/** Each job has a phone of its own, and the family as it was. */
async function run(job: typeof walk) {
  const { phone, stop } = await openPhone({ platform }, everyTile);
  try {
    const { count, faults } = await Promise.race([job(phone), late]);
    console.log([count, ...faults].join('\n'));
    return !faults.length;
  } catch (error) {
    console.log(phone.faults.join('\n'), error);
    return false;
  } finally {
    stop();
  }
}

const isFine = [await run(errands), await run(walk)].every(Boolean);
process.exit(isFine ? 0 : 1);
