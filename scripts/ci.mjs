// All that decides whether work lands: the tests, then what a phone's build needs.
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { bundle, expoEnv, root, run } from './lib.mjs';

const tests = await run('node', ['scripts/test.mjs']);
let { passed, failed } = { passed: 0, failed: 1 };
try {
  ({ passed, failed } = JSON.parse(
    readFileSync(path.join(root, 'node_modules/.cache/results/summary.json'), 'utf8'),
  ));
} catch {
  console.log('the tests ended without a result');
}
if (!tests.ok) failed = Math.max(failed, 1);

async function step(name, job) {
  const { ok, output } = await job;
  console.log(`${ok ? 'ok  ' : 'FAIL'} ${name}`);
  if (ok) passed += 1;
  else {
    failed += 1;
    console.log(output);
  }
}

/** Prebuild writes android/ and edits package.json, so it runs in a copy. */
async function prebuild() {
  const copy = mkdtempSync(path.join(os.tmpdir(), 'prebuild-'));
  try {
    const left = ['node_modules', 'dist', '.git', '.expo', 'android', 'ios', 'test-results'];
    cpSync(root, copy, { recursive: true, filter: file => !left.includes(path.relative(root, file)) });
    symlinkSync(path.join(root, 'node_modules'), path.join(copy, 'node_modules'));
    return await run(
      path.join(root, 'node_modules/.bin/expo'),
      ['prebuild', '--no-install', '-p', 'android'],
      {
        cwd: copy,
        quiet: true,
        env: { ...expoEnv, CI: '1' },
      },
    );
  } finally {
    rmSync(copy, { recursive: true, force: true });
  }
}

await step('Android bundle', bundle('android', 'dist/android'));
await step('iOS bundle', bundle('ios', 'dist/ios'));
await step('Android project', prebuild());

console.log(`${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
