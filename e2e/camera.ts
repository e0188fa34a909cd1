import { execFileSync } from 'node:child_process';
import { tmpdir } from 'node:os';
import path from 'node:path';
import QRCode from 'qrcode';
import { test as base } from './app';

const filmOf = (worker: number) => path.join(tmpdir(), `camera-${process.pid}-${worker}.mjpeg`);

/** Journeys in front of a camera. The browser reads its film anew each time that the camera is switched on. */
export const test = base.extend<{ holdCode: (code: string) => Promise<void> }>({
  launchOptions: [
    async ({ launchOptions }, use, { workerIndex }) => {
      const args = [
        '--use-fake-ui-for-media-stream',
        '--use-fake-device-for-media-stream',
        `--use-file-for-fake-video-capture=${filmOf(workerIndex)}`,
      ];
      await use({ ...launchOptions, args: [...(launchOptions.args ?? []), ...args] });
    },
    { scope: 'worker' },
  ],
  // eslint-disable-next-line no-empty-pattern
  holdCode: async ({}, use, { workerIndex }) => {
    await use(async code => {
      const film = filmOf(workerIndex);
      await QRCode.toFile(`${film}.png`, code, { width: 480 });
      const picture = 'scale=480:480,pad=640:480:80:0:white,format=yuvj420p';
      const args = [
        '-y',
        '-v',
        'error',
        '-loop',
        '1',
        '-i',
        `${film}.png`,
        '-t',
        '1',
        '-r',
        '10',
        '-vf',
        picture,
      ];
      execFileSync(process.env.FFMPEG || 'ffmpeg', [...args, film]);
    });
  },
});

export { expect } from './app';
