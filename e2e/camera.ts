/*
 * Starts the browser with a film as its camera, and lets a journey write a code into that same
 * film while the browser runs.
 */
import { tmpdir } from 'node:os';
import path from 'node:path';
import { cameraArgs, filmCode } from '../scripts/camera.cjs';
import { test as base } from './app';

/**
 * With the worker's index in the name, workers side by side don't overwrite each other's film.
 */
const filmOf = (worker: number) => path.join(tmpdir(), `camera-${process.pid}-${worker}.mjpeg`);

/** Journeys in front of a camera, which sees the code that is held up. */
export const test = base.extend<{ holdCode: (code: string | Buffer) => Promise<void> }>({
  launchOptions: [
    async ({ launchOptions }, use, { workerIndex }) => {
      await use({
        ...launchOptions,
        args: [...(launchOptions.args ?? []), ...cameraArgs(filmOf(workerIndex))],
      });
    },
    { scope: 'worker' },
  ],
  // eslint-disable-next-line no-empty-pattern
  holdCode: async ({}, use, { workerIndex }) => {
    await use(code => filmCode(code, filmOf(workerIndex)));
  },
});

export { doubleTap, expect, openLink, press } from './app';
