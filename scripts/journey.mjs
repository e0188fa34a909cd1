// Builds the browser app, then runs the journeys that are named: `npm run journey e2e/health.spec.ts`.
import { bundle, runJourneys } from './lib.mjs';

const { ok, output } = await bundle('web', 'dist/web');
if (!ok) console.error(output);
process.exit(ok && (await runJourneys(process.argv.slice(2))).ok ? 0 : 1);
