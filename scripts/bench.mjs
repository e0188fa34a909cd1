// The app's figures, each beside an empty app's, measured in the same run on the same machine.
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium } from '@playwright/test';
import { scrollLongFeed } from './bench/longFeed.mjs';
import { timeMoves } from './bench/moves.mjs';
import { requestsOfCheckIn, requestsOfSignIn } from './bench/requestsInARow.mjs';
import { cameraArgs, filmCode } from './camera.cjs';
import {
  bundle,
  expoEnv,
  exportArgs,
  findChromium,
  findFfmpeg,
  root,
  run,
  schoolTime,
  startBackend,
} from './lib.mjs';

const emptyDir = path.join(root, 'scripts/bench/empty');
const out = name => path.join(root, 'dist/bench', name);
const kB = bytes => `${Math.round(bytes / 1024)} kB`;
const ms = time => `${Math.round(time)} ms`;
const median = values => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

async function built(name, job) {
  const { ok, output } = await job;
  if (!ok) throw new Error(`${name} failed\n${output}`);
}
const bundleEmpty = platform =>
  run(path.join(root, 'node_modules/.bin/expo'), exportArgs(platform, out(`empty-${platform}`)), {
    cwd: emptyDir,
    env: { ...expoEnv, CI: '1' },
    quiet: true,
  });

console.log('Building the app and an empty one, for the browser and for Android …');
for (const platform of ['web', 'android']) {
  await built(`the ${platform} build`, bundle(platform, `dist/bench/app-${platform}`));
  await built(`the empty ${platform} build`, bundleEmpty(platform));
}

function bytecodeSize(dir) {
  const files = readdirSync(dir, { recursive: true }).filter(file => file.endsWith('.hbc'));
  return files.reduce((sum, file) => sum + statSync(path.join(dir, file)).size, 0);
}

function serve(dir) {
  const types = { '.html': 'text/html', '.js': 'text/javascript' };
  const server = createServer((request, response) => {
    const file = path.join(dir, new URL(request.url, 'http://x').pathname.replace(/\/$/, '/index.html'));
    try {
      response.setHeader('content-type', types[path.extname(file)] ?? 'application/octet-stream');
      response.end(readFileSync(file));
    } catch {
      response.statusCode = 404;
      response.end();
    }
  });
  return new Promise(resolve => {
    server.listen(0, '127.0.0.1', () =>
      resolve({ url: `http://127.0.0.1:${server.address().port}`, server }),
    );
  });
}

process.env.FFMPEG ??= findFfmpeg();
const film = out('code.mjpeg');
await filmCode('x.ImEsYiwxMiI=.y', film);
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: cameraArgs(film),
  env: { ...process.env, ...schoolTime },
});

/** Opens a page with the processor slowed and answers when `text` stood there and what JavaScript it took. */
async function open(url, text, slowdown = 4) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  const scripts = [];
  page.on('response', response => {
    if (response.url().endsWith('.js')) scripts.push(response.body().then(body => gzipSync(body).length));
  });
  const started = performance.now();
  await page.goto(url);
  await page.getByText(text, { exact: true }).waitFor();
  const time = performance.now() - started;
  const size = (await Promise.all(scripts)).reduce((sum, bytes) => sum + bytes, 0);
  await context.close();
  return { time, size };
}

/** Opens the pages in turn, so that whatever else the machine does slows them alike. */
async function measured(...pages) {
  const runs = pages.map(() => []);
  for (let i = 0; i < 5; i++) {
    for (const [at, page] of pages.entries()) runs[at].push(await open(...page));
  }
  return runs.map(opened => ({ time: median(opened.map(({ time }) => time)), size: opened[0].size }));
}

const empty = await serve(out('empty-web'));
const backend = await startBackend({ PORT: '0', STATIC_DIR: out('app-web') });
const rows = [];
const row = (what, value, reference, limit, holds) =>
  rows.push({
    what,
    'the app': value,
    'an empty app': reference,
    'at most': limit,
    holds: holds ? 'yes' : 'NO',
  });

try {
  /** The start screen stays for so long by design. */
  const PAUSE = 1500;
  const [app, reference] = await measured([backend.url, 'Parent Sign-In'], [empty.url, 'Empty']);
  row(
    'JavaScript before the sign-in form, gzip',
    kB(app.size),
    kB(reference.size),
    '320 kB',
    app.size <= 320 * 1024,
  );
  const start = app.time - PAUSE;
  row(
    'open → sign-in form, less the pause, 4× slowed',
    ms(start),
    ms(reference.time),
    '1.6 × the empty app',
    start <= 1.6 * reference.time,
  );
  const inARow = (what, count, fewest) =>
    row(`requests in a row, ${what}`, count, '–', fewest, count <= fewest);
  // Who the parent is can only be asked with the token.
  inARow('"Proceed" → home', await requestsOfSignIn(browser, backend.url), 2);
  // The children must be known before the check-in. The services tell of them in two steps.
  inARow('scan → success, services', await requestsOfCheckIn(browser, backend.url, false), 3);
  inARow('scan → success, GraphQL', await requestsOfCheckIn(browser, backend.url, true), 2);
  const moves = Object.entries(await timeMoves(browser, backend.url)).map(([to, times]) => [
    to,
    median(times),
  ]);
  const [slowest, time] = moves.reduce((a, b) => (b[1] > a[1] ? b : a));
  row(
    `the slowest of all tabs and menu tiles (${slowest}) → its text, 4× slowed`,
    ms(time),
    '–',
    '200 ms',
    time <= 200,
  );
  const bytecode = bytecodeSize(out('app-android'));
  row(
    'Android bytecode',
    kB(bytecode),
    kB(bytecodeSize(out('empty-android'))),
    '7 MB',
    bytecode <= 7 * 1024 * 1024,
  );
  const feed = await scrollLongFeed(browser, out('app-web'));
  row(`posts in the page at once, of ${feed.seen}`, feed.most, '–', 20, feed.seen >= 500 && feed.most <= 20);
  row('longest task while they scroll by, 4× slowed', ms(feed.longest), '–', '200 ms', feed.longest <= 200);
} finally {
  backend.stop();
  empty.server.close();
  await browser.close();
}
console.table(rows);
