// CommonJS, which the journeys' loader and plain Node can both read.
const { execFileSync } = require('node:child_process');
const { writeFileSync } = require('node:fs');
const QRCode = require('qrcode');

/** Lets a browser see `film` as its camera's picture. It reads the file anew each time that the camera is switched on. */
exports.cameraArgs = film => [
  '--use-fake-ui-for-media-stream',
  '--use-fake-device-for-media-stream',
  `--use-file-for-fake-video-capture=${film}`,
];

/** Films a QR code: a picture of one, or one made with the text `code`. */
exports.filmCode = async (code, film) => {
  writeFileSync(`${film}.png`, typeof code === 'string' ? await QRCode.toBuffer(code, { width: 480 }) : code);
  const shape = 'scale=480:480,pad=640:480:80:0:white,format=yuvj420p';
  const picture = ['-y', '-v', 'error', '-loop', '1', '-i', `${film}.png`];
  execFileSync(process.env.FFMPEG || 'ffmpeg', [...picture, '-t', '1', '-r', '10', '-vf', shape, film]);
};
