// Builds the browser app, then serves it and the local backend together on one port.
import { bundle, endWith, lateReplies, startBackend } from './lib.mjs';
import { welcome } from './welcome.mjs';

const { ok, output } = await bundle('web', 'dist/web');
if (!ok) {
  console.error(output);
  process.exit(1);
}
const backend = await startBackend({
  PORT: process.env.PORT ?? '4000',
  STATIC_DIR: 'dist/web',
  ...lateReplies,
});
endWith(backend.child);
welcome(backend.url, backend.url);
