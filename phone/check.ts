// `check.ts ios` walks through the exported app, and fails at whatever a parent would stumble over.
import { openPhone } from './open';
import type { Platform } from './packages';
import { walk } from './walk';

const everyTile = {
  schoolConfig: { about_us_enabled: '1', enable_by_pass_login_ep: '1' },
  flags: { care_journal_parent_enabled_FE: 'on' },
};
/** One that hangs everywhere would never come to its end. */
const LIMIT = 10 * 60_000;

const { phone, stop } = await openPhone({ platform: process.argv[2] as Platform }, everyTile);
try {
  const late = new Promise<never>((_, reject) => setTimeout(() => reject(new Error('Time is up')), LIMIT));
  const screens = await Promise.race([walk(phone), late]);
  console.log([`${screens} screens`, ...phone.faults].join('\n'));
  process.exitCode = phone.faults.length ? 1 : 0;
} catch (error) {
  console.log(phone.faults.join('\n'), error);
  process.exitCode = 1;
}
stop();
process.exit();
