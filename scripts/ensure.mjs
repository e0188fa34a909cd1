// Installs what is missing before a command runs. Only Node's own modules here: on a fresh clone there are no others.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { spawnSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import path from 'node:path';

const root = path.dirname(path.dirname(fileURLToPath(import.meta.url)));
const stamp = path.join(root, 'node_modules', '.installed');
// The patches are put on while the packages install.
const patches = readdirSync(path.join(root, 'patches')).sort();
const hash = createHash('sha256');
for (const name of ['package-lock.json', ...patches.map(patch => path.join('patches', patch))]) {
  hash.update(readFileSync(path.join(root, name)));
}
const wanted = hash.digest('hex');

if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== wanted) {
  console.log('Installing packages (once for each change of package-lock.json or a patch) …');
  // What an interrupted install has left would stop the next one.
  rmSync(path.join(root, 'node_modules'), { recursive: true, force: true, maxRetries: 5 });
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
  writeFileSync(stamp, wanted);
}
