import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { createServer } from 'node:net';
import { fileURLToPath } from 'node:url';
import path from 'node:path';

const require = createRequire(import.meta.url);
export const root = path.dirname(path.dirname(fileURLToPath(import.meta.url)));

/** Expo asks the network for versions and sends telemetry unless told not to. */
export const expoEnv = { EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };

/** Whoever looks at the app waits as parents do. */
export const lateReplies = { DELAY_MS: process.env.DELAY_MS ?? '100' };

/** Where the schools are, whatever clock this machine follows. */
export const schoolTime = { TZ: 'Asia/Singapore' };

const bin = name => path.join(root, 'node_modules', '.bin', name);

/** Runs a command to its end and answers {ok, output}; shows the output live unless `quiet`. */
export function run(command, args, { env = {}, quiet = false, cwd = root } = {}) {
  return new Promise(resolve => {
    const local = bin(command);
    const child = spawn(existsSync(local) ? local : command, args, { cwd, env: { ...process.env, ...env } });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', chunk => {
        output += chunk;
        if (!quiet) process.stdout.write(chunk);
      });
    }
    child.on('error', error => resolve({ ok: false, output: `${output}${error.message}` }));
    child.on('close', code => resolve({ ok: code === 0, output }));
  });
}

/** A phone's JavaScript as it is before the last step of its build: `phone/` runs it, `compilePhone` takes that step. */
export const bundlePhone = platform =>
  bundle(platform, `dist/${platform}`, {}, ['--no-bytecode', '--no-minify']);

export function phoneScript(platform) {
  const folder = path.join(root, 'dist', platform, '_expo/static/js', platform);
  return path.join(
    folder,
    readdirSync(folder).find(file => file.endsWith('.js')),
  );
}

export async function compilePhone(platform) {
  const { buildHermesBundleAsync } = require('@expo/metro-config/build/serializer/exportHermes');
  const filename = phoneScript(platform);
  const code = readFileSync(filename, 'utf8');
  try {
    await buildHermesBundleAsync({ projectRoot: root, code, minify: true, filename });
    return { ok: true, output: '' };
  } catch (error) {
    return { ok: false, output: error.message };
  }
}

/** With source maps, as the stores' builds have them: the debug information then stands there, not in the bytecode. */
export const exportArgs = (platform, outputDir) => [
  ...['export', '-p', platform, '--output-dir', outputDir],
  ...(platform === 'web' ? [] : ['--source-maps']),
];

export async function bundle(platform, outputDir, env = {}, options = []) {
  rmSync(path.join(root, outputDir), { recursive: true, force: true });
  const result = await run('expo', [...exportArgs(platform, outputDir), ...options], {
    env: { ...expoEnv, CI: '1', ...env },
    quiet: true,
  });
  if (result.ok && platform === 'web') loadSharedModulesLate(path.join(root, outputDir, 'index.html'));
  return result;
}

/**
 * The bundler puts what several screens share into one file and loads it first of all. Here the page loads it when
 * the first screen of that kind is opened.
 */
function loadSharedModulesLate(page) {
  const tag = /<script src="([^"]*__common-[^"]*)" defer><\/script>/;
  const html = readFileSync(page, 'utf8');
  const script = html.match(tag)?.[1];
  if (!script) return;
  const load = `<script>
    (() => {
      let loading;
      window.loadSharedModules = () =>
        (loading ??= new Promise((resolve, reject) => {
          const script = document.createElement('script');
          script.src = '${script}';
          script.onload = resolve;
          script.onerror = () => {
            loading = undefined;
            reject(new Error('Failed to load ' + script.src));
          };
          document.head.append(script);
        }));
    })();
  </script>`;
  writeFileSync(
    page,
    html.replace(tag, () => load),
  );
}

const found = command => {
  const { status, stdout } = spawnSync('which', [command], { encoding: 'utf8' });
  return status === 0 ? stdout.trim() : undefined;
};

const aptInstall = packages =>
  found('apt-get') &&
  process.getuid?.() === 0 &&
  spawnSync('sh', ['-c', `apt-get update -qq && apt-get install -y -qq ${packages.join(' ')}`], {
    stdio: 'ignore',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  }).status === 0;

/** The browser for journeys and benchmarks: the machine's own, else Debian's, else Playwright's. */
export function findChromium() {
  const installed = () =>
    process.env.CHROMIUM ?? found('chromium-headless-shell') ?? found('chromium') ?? found('google-chrome');
  if (installed()) return installed();
  console.log('Installing Chromium for the browser tests (once) …');
  if (aptInstall(['chromium-headless-shell', 'fonts-noto-cjk'])) return installed();
  spawnSync(bin('playwright'), ['install', 'chromium'], { stdio: 'inherit' });
  return undefined;
}

/** Makes the picture of a code into the film that a test browser shows as its camera. */
export function findFfmpeg() {
  if (!found('ffmpeg')) aptInstall(['ffmpeg']);
  return found('ffmpeg');
}

/** Runs journeys on the built browser app; `args` are Playwright's own. */
export const runJourneys = (args, { env, ...options } = {}) =>
  run('playwright', ['test', ...args], {
    env: { CHROMIUM: findChromium() ?? '', FFMPEG: findFfmpeg() ?? '', ...env },
    ...options,
  });

export async function freePort(wanted) {
  const attempt = port =>
    new Promise(resolve => {
      const server = createServer();
      server.once('error', () => resolve(undefined));
      server.listen(port, '127.0.0.1', () => {
        const taken = server.address().port;
        server.close(() => resolve(taken));
      });
    });
  return (await attempt(wanted)) ?? attempt(0);
}

/** Starts the local backend and resolves to {url, stop} once it answers. */
export function startBackend(env = {}) {
  const child = spawn(process.execPath, ['--import', 'tsx', 'backend/main.ts'], {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const stop = () => void child.kill();
  return new Promise((resolve, reject) => {
    let output = '';
    child.stdout.on('data', chunk => {
      output += chunk;
      const url = output.match(/listening on (http:\S+)/)?.[1];
      if (url) resolve({ url, stop, child });
    });
    child.on('exit', code => reject(new Error(`the local backend ended with ${code}\n${output}`)));
  });
}

/** Ends what was started when this process is told to end. */
export function endWith(...children) {
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
    process.on(signal, () => {
      for (const child of children) child.kill('SIGTERM');
      process.exit(0);
    });
  }
}
