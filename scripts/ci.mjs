// All that decides whether work lands: the tests, then what a phone's build needs.
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { bundlePhone, compilePhone, root, run } from './lib.mjs';

/**
 * run answers {ok, output} even when the command fails, so the phones' steps below still get their
 * turn.
 */
const tests = await run('node', ['scripts/test.mjs']);
/**
 * Counts as one failure unless a readable summary replaces it.
 */
let { passed, failed } = { passed: 0, failed: 1 };
try {
  ({ passed, failed } = JSON.parse(
    readFileSync(path.join(root, 'node_modules/.cache/results/summary.json'), 'utf8'),
  ));
} catch {
  console.log('the tests ended without a result');
}
// A run can end badly though its summary has no failed test: 0 then becomes 1.
if (!tests.ok) failed = Math.max(failed, 1);

async function step(name, job) {
  const { ok, output } = await job;
  console.log(`${ok ? 'ok  ' : 'FAIL'} ${name}`);
  if (ok) passed += 1;
  else {
    failed += 1;
    console.log(output);
  }
  return ok;
}

/**
 * Started now and awaited last, so it runs beside the bundles.
 */
const projects = run('node', ['--test', '--test-reporter=tap', 'scripts/phones.test.mjs'], { quiet: true });
const phones = [];
for (const [platform, name] of Object.entries({ android: 'Android', ios: 'iOS' })) {
  // Both later steps read this bundle, so without it they are left out.
  if (!(await step(`${name} bundle`, bundlePhone(platform)))) continue;
  const walk = run('node', ['--import', 'tsx', 'phone/check.ts', platform], { quiet: true });
  phones.push(step(`${name} screens`, walk), step(`${name} bytecode`, compilePhone(platform)));
}
await Promise.all(phones);

const { ok, output } = await projects;
const count = what => Number(output.match(new RegExp(`^# ${what} (\\d+)$`, 'm'))?.[1] ?? 0);
console.log(`${ok ? 'ok  ' : 'FAIL'} phones’ projects`);
if (!ok) console.log(output);
passed += count('pass');
failed += ok ? 0 : Math.max(count('fail'), 1);

console.log(`${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
