// Types, lint, import rules and unit tests side by side with the browser build; then the journeys on that build.
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { bundle, root, run, runJourneys } from './lib.mjs';

const results = path.join(root, 'node_modules/.cache/results');
// Clears the last run's results, or a tool that breaks before it writes its file would have the
// old numbers counted.
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });
/**
 * A file that is missing or isn't valid JSON gives `undefined`, which the sums below take as zero.
 */
const read = name => {
  try {
    return JSON.parse(readFileSync(path.join(results, name), 'utf8'));
  } catch {
    return undefined;
  }
};

const failures = [];
/**
 * Takes a job that is already running and only waits for it. A job that reports failure is noted
 * and its output printed, but nothing is thrown, so the other checks still finish.
 */
async function check(name, job) {
  const started = Date.now();
  const { ok, output } = await job;
  console.log(`${ok ? 'ok  ' : 'FAIL'} ${name} (${Math.round((Date.now() - started) / 1000)} s)`);
  if (!ok) {
    failures.push(name);
    console.log(output);
  }
  return ok;
}

const quiet = { quiet: true };
const script = (name, ...args) => run('npm', ['run', '--silent', name, '--', ...args], quiet);

/**
 * Not awaited here, so that these run while the browser build does.
 */
const checks = Promise.all([
  check('types', script('types')),
  check('lint', script('lint')),
  check('format', run('prettier', ['--check', '--log-level', 'warn', '.'], quiet)),
  check('import rules', script('imports')),
  check('unit tests', script('unit', '--json', `--outputFile=${results}/unit.json`)),
]);
const built = await check('browser build', bundle('web', 'dist/web'));
// The journeys begin only after these checks, and `unit.json` is complete before it is read.
await checks;

if (built) {
  const journeys = runJourneys(process.argv.slice(2), {
    quiet: true,
    env: { PLAYWRIGHT_JSON_OUTPUT_NAME: `${results}/journeys.json` },
  });
  await check('browser journeys', journeys);
}

const unit = read('unit.json');
const journeys = read('journeys.json')?.stats;
const passed = (unit?.numPassedTests ?? 0) + (journeys?.expected ?? 0) + (journeys?.flaky ?? 0);
// A check that fails without a failing test (types, a build that breaks) counts as one.
const failedTests = (unit?.numFailedTests ?? 0) + (journeys?.unexpected ?? 0);
/**
 * With types and lint failing but no failing test, this gives 2; with three failing unit tests,
 * the one failed check yields to the 3.
 */
const failed = Math.max(failedTests, failures.length);
writeFileSync(path.join(results, 'summary.json'), JSON.stringify({ passed, failed }));
console.log(`${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
