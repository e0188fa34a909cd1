// The app's figures, each beside an empty app's, measured in the same run on the same machine. `npm run bench door form`
// takes these two alone, and `-- --built` behind the names the builds of the last run.
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium } from '@playwright/test';
import { scrollLongFeed } from './bench/longFeed.mjs';
import { timeMoves } from './bench/moves.mjs';
import { requestsOfCheckIn, requestsOfSignIn } from './bench/requestsInARow.mjs';
import { fillSignIn, proceed } from './bench/signIn.mjs';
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

const newPage = async () => (await browser.newContext({ viewport: { width: 390, height: 844 } })).newPage();

/** Opens a page, with the processor slowed, and answers when `isThere` held and what JavaScript it took. */
async function open(page, { url, isThere }, slowdown) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  const scripts = [];
  const weigh = response => {
    if (response.url().endsWith('.js')) scripts.push(response.body().then(body => gzipSync(body).length));
  };
  page.on('response', weigh);
  const started = performance.now();
  await page.goto(url);
  // Looked for at every drawing; a locator would look only twice a second.
  await page.waitForFunction(isThere, undefined, { polling: 'raf' });
  const time = performance.now() - started;
  const size = (await Promise.all(scripts)).reduce((sum, bytes) => sum + bytes, 0);
  page.off('response', weigh);
  await session.detach();
  return { time, size };
}

/** Opens the pages in turn, so that whatever else the machine does slows them alike; each afresh, or in its own tab. */
async function measured(slowdown, ...sites) {
  const runs = sites.map(() => []);
  for (let i = 0; i < 5; i++) {
    for (const [at, site] of sites.entries()) {
      const page = site.tab ?? (await newPage());
      runs[at].push(await open(page, site, slowdown));
      if (!site.tab) await page.context().close();
    }
  }
  return runs.map(opened => ({ time: median(opened.map(({ time }) => time)), size: opened[0].size }));
}

const emptyApp = () => ({ url: empty.url, isThere: () => document.body?.innerText.includes('Empty') });

/** The start screen stays for so long by design. */
const PAUSE = 1500;

const rows = [];
const row = (what, value, reference, limit, holds) =>
  rows.push({
    what,
    'the app': value,
    'an empty app': reference,
    'at most': limit,
    holds: holds ? 'yes' : 'NO',
  });
const inARow = (what, count, fewest) =>
  row(`requests in a row, ${what}`, count, '–', fewest, count <= fewest);

const figures = {
  async form() {
    const form = {
      url: backend.url,
      isThere: () => document.body?.innerText.includes('Parent Sign-In'),
    };
    const [app, reference] = await measured(4, form, emptyApp());
    const fits = app.size <= 320 * 1024;
    row('JavaScript before the sign-in form, gzip', kB(app.size), kB(reference.size), '320 kB', fits);
    const start = app.time - PAUSE;
    row(
      'open → sign-in form, less the pause, 4× slowed',
      ms(start),
      ms(reference.time),
      '1.6 × the empty app',
      start <= 1.6 * reference.time,
    );
  },

  async door() {
    const late = await startBackend({ PORT: '0', STATIC_DIR: out('app-web'), DELAY_MS: '100' });
    try {
      const tab = await newPage();
      await fillSignIn(tab, late.url);
      await proceed(tab);
      const isThere = () =>
        [...document.querySelectorAll('[role=button]')].some(
          button => button.innerText.includes('Check-In') && !button.ariaDisabled && !button.disabled,
        );
      await tab.waitForFunction(isThere);
      await tab.waitForLoadState('networkidle');
      const [app, reference] = await measured(1, { url: late.url, isThere, tab }, emptyApp());
      row(
        'open, signed in → Check-In can be pressed, backend 100 ms away',
        ms(app.time),
        ms(reference.time),
        `1.22 × the pause of ${PAUSE} ms`,
        app.time <= 1.22 * PAUSE,
      );
    } finally {
      late.stop();
    }
  },

  async requests() {
    // Who the parent is can only be asked with the token.
    inARow('"Proceed" → home', await requestsOfSignIn(browser, backend.url), 2);
    // The children must be known before the check-in. The services tell of them in two steps.
    inARow('scan → success, services', await requestsOfCheckIn(browser, backend.url, false), 3);
    inARow('scan → success, GraphQL', await requestsOfCheckIn(browser, backend.url, true), 2);
  },

  async moves() {
    const all = Object.entries(await timeMoves(browser, backend.url));
    const [slowest, time] = all
      .map(([to, times]) => [to, median(times)])
      .reduce((a, b) => (b[1] > a[1] ? b : a));
    row(
      `the slowest of all tabs and menu tiles (${slowest}) → its text, 4× slowed`,
      ms(time),
      '–',
      '200 ms',
      time <= 200,
    );
  },

  async android() {
    const bytecode = bytecodeSize(out('app-android'));
    const reference = bytecodeSize(out('empty-android'));
    row('Android bytecode', kB(bytecode), kB(reference), '7 MB', bytecode <= 7 * 1024 * 1024);
  },

  async feed() {
    const feed = await scrollLongFeed(browser, out('app-web'));
    row(
      `posts in the page at once, of ${feed.seen}`,
      feed.most,
      '–',
      20,
      feed.seen >= 500 && feed.most <= 20,
    );
    row('longest task while they scroll by, 4× slowed', ms(feed.longest), '–', '200 ms', feed.longest <= 200);
  },
};

const asked = process.argv.slice(2).filter(name => !name.startsWith('--'));
const unknown = asked.find(name => !(name in figures));
if (unknown) {
  console.error(`No figure "${unknown}": there are ${Object.keys(figures).join(', ')}`);
  process.exit(1);
}
const names = asked.length ? asked : Object.keys(figures);

const platforms = [names.some(name => name !== 'android') && 'web', names.includes('android') && 'android'];
for (const platform of process.argv.includes('--built') ? [] : platforms.filter(Boolean)) {
  console.log(`Building the app and an empty one, ${platform} …`);
  await built(`the ${platform} build`, bundle(platform, `dist/bench/app-${platform}`));
  await built(`the empty ${platform} build`, bundleEmpty(platform));
}

process.env.FFMPEG ??= findFfmpeg();
const film = out('code.mjpeg');
await filmCode('x.ImEsYiwxMiI=.y', film);
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: cameraArgs(film),
  env: { ...process.env, ...schoolTime },
});
const empty = await serve(out('empty-web'));
const backend = await startBackend({ PORT: '0', STATIC_DIR: out('app-web') });
try {
  for (const name of names) await figures[name]();
} finally {
  backend.stop();
  empty.server.close();
  await browser.close();
}
console.table(rows);
