// The local backend and the app in a browser, for development: a saved file shows at once.
import { spawn } from 'node:child_process';
import path from 'node:path';
import { endWith, expoEnv, freePort, lateReplies, root, startBackend } from './lib.mjs';
import { welcome } from './welcome.mjs';

const port = await freePort(Number(process.env.PORT ?? 8081));
/**
 * Starts before Expo, whose environment needs the backend's address.
 */
const backend = await startBackend({ PORT: String(await freePort(4000)), ...lateReplies });

const expo = spawn(
  path.join(root, 'node_modules/.bin/expo'),
  ['start', '--localhost', '--port', String(port)],
  {
    cwd: root,
    env: { ...process.env, ...expoEnv, BACKEND_URL: backend.url },
    stdio: 'inherit',
  },
);
endWith(expo, backend.child);
// When Expo ends, so does the rest. A signal leaves no exit code, and `null` then becomes 0.
expo.on('exit', code => {
  backend.stop();
  process.exit(code ?? 0);
});

const app = `http://localhost:${port}`;
/**
 * A refused connection and an error status both count as not ready yet.
 */
const answers = () =>
  fetch(app).then(
    reply => reply.ok,
    () => false,
  );
// Asks again 300 ms after each failed try, without a limit; an Expo that exits ends the waiting
// through the handler above.
while (!(await answers())) await new Promise(resolve => setTimeout(resolve, 300));
welcome(app, backend.url);
