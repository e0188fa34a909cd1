/*
 * Passes `startBackend` on to importers and, when run directly, starts it with settings from the
 * environment.
 */
import { startBackend } from './core/server';

export { startBackend };

// Importing the module must neither open a port nor take over the signals.
if (require.main === module) {
  const env = process.env;
  // PORT "0" is non-empty text and so passes as 0. QUIET is on for any non-empty text, even "0",
  // and a DELAY_MS that is no number becomes 0.
  startBackend({
    port: env.PORT ? Number(env.PORT) : undefined,
    host: env.HOST || undefined,
    staticDir: env.STATIC_DIR || undefined,
    quiet: Boolean(env.QUIET),
    delayMs: Number(env.DELAY_MS) || 0,
  }).catch(error => {
    console.error(error.message);
    process.exit(1);
  });
  for (const signal of ['SIGTERM', 'SIGINT'] as const) process.on(signal, () => process.exit(0));
}
