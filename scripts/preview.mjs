// Builds the browser app, then serves it and the local backend together on one port.
import { bundle, endWith, startBackend } from './lib.mjs';
import { welcome } from './welcome.mjs';

const { ok, output } = await bundle('web', 'dist/web');
if (!ok) {
  console.error(output);
  process.exit(1);
}
const backend = await startBackend({ PORT: process.env.PORT ?? '4000', STATIC_DIR: 'dist/web' });
endWith(backend.child);
welcome(backend.url, backend.url);
