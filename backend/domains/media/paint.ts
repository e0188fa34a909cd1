/*
 * Draws simple shapes into a PNG without an image library. A shape is a function that gives the
 * distance of a point from its edge, and paint turns that distance into how far each pixel is
 * covered. It works tile by tile, blends the layers from the lowest up into one RGBA buffer, and
 * wraps that in PNG chunks.
 */
import { crc32, deflateSync } from 'node:zlib';

/** How far a point lies outside a shape; negative inside. */
type Shape = (x: number, y: number) => number;
export type Layer = [colour: string, shape: Shape];

export const circle =
  (cx: number, cy: number, r: number): Shape =>
  (x, y) =>
    Math.hypot(x - cx, y - cy) - r;

export const box =
  (cx: number, cy: number, width: number, height: number, round = 0): Shape =>
  (x, y) => {
    // Distances past each side, taken from a box shrunk by round; subtracting round at the end
    // grows it back with rounded corners. For a 4 by 2 box at 0,0 without rounding, the point 5,0
    // gives dx 3 and dy -1, so it lies 3 outside.
    const dx = Math.abs(x - cx) - width / 2 + round;
    const dy = Math.abs(y - cy) - height / 2 + round;
    return Math.hypot(Math.max(dx, 0), Math.max(dy, 0)) + Math.min(Math.max(dx, dy), 0) - round;
  };

/** A line with round ends. */
export const stroke =
  (x1: number, y1: number, x2: number, y2: number, width: number): Shape =>
  (x, y) => {
    const along = ((x - x1) * (x2 - x1) + (y - y1) * (y2 - y1)) / ((x2 - x1) ** 2 + (y2 - y1) ** 2);
    // Held between the two ends, which makes the ends round. They must differ, or the division
    // above gives NaN.
    const t = Math.min(1, Math.max(0, along));
    return Math.hypot(x - x1 - t * (x2 - x1), y - y1 - t * (y2 - y1)) - width / 2;
  };

/** What lies under a straight or rising edge: roofs, sails, slopes. */
export const triangle =
  (cx: number, top: number, width: number, height: number): Shape =>
  (x, y) => {
    const side = (Math.abs(x - cx) * height - ((y - top) * width) / 2) / Math.hypot(height, width / 2);
    return Math.max(side, y - top - height);
  };

/**
 * Infinitely far inside everywhere, so it fills the whole picture.
 */
export const all: Shape = () => -Infinity;

const rgb = (colour: string) => [1, 3, 5].map(at => parseInt(colour.slice(at, at + 2), 16));

function chunk(type: string, content: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type), content]);
  // Holds the length, which goes in front, and the checksum, which goes behind and covers type and
  // content but not the length.
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(content.length, 0);
  frame.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)]);
}

const TILE = 12;

/** Layers, the lowest first, as a PNG; shapes measure in heights of the picture. Bare ground stays clear. */
export function paint(layers: Layer[], width: number, height: number): Buffer {
  const colours = layers.map(([colour, shape]) => ({ shape, colour: rgb(colour) }));
  // Four bytes a pixel, plus one filter byte in front of each row; alloc leaves it 0, which means
  // unfiltered.
  const line = width * 4 + 1;
  const rows = Buffer.alloc(height * line);

  const paintTile = (left: number, top: number) => {
    // Most tiles lie wholly inside or outside of most shapes: one look at the middle tells.
    const away = (shape: Shape) => shape((left + TILE / 2) / height, (top + TILE / 2) / height) * height;
    // A tile's corner is about 8.5 pixels from its middle, so a shape 12 or more away can't reach
    // it. This holds as long as a shape's value changes no faster than the real distance.
    const touching = colours.filter(({ shape }) => away(shape) < TILE);
    // The topmost layer that covers the whole tile hides those below it, so painting starts there.
    // With none the index is -1 and all touching layers are painted.
    const ground = touching.findLastIndex(({ shape }) => away(shape) < -TILE);
    const seen = touching.slice(Math.max(ground, 0));
    for (let row = top; row < Math.min(top + TILE, height); row++) {
      for (let column = left; column < Math.min(left + TILE, width); column++) {
        const at = row * line + 1 + column * 4;
        for (const { shape, colour } of seen) {
          const away = shape((column + 0.5) / height, (row + 0.5) / height) * height;
          // Softens edges: a pixel centre on the edge is half covered, and half a pixel further in
          // or out it is fully covered or bare.
          const cover = Math.min(1, Math.max(0, 0.5 - away));
          if (!cover) continue;
          // What still shows of the colour beneath. Dividing by alpha keeps a half-covered pixel
          // on clear ground in its full colour, with only its opacity halved.
          const below = (rows[at + 3] / 255) * (1 - cover);
          const alpha = cover + below;
          for (let c = 0; c < 3; c++) rows[at + c] = (colour[c] * cover + rows[at + c] * below) / alpha;
          rows[at + 3] = Math.round(alpha * 255);
        }
      }
    }
  };
  for (let top = 0; top < height; top += TILE)
    for (let left = 0; left < width; left += TILE) paintTile(left, top);

  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // 8 bits a channel and colour type 6, RGBA; the three bytes left at 0 are the standard
  // compression, filtering and no interlacing.
  header.set([8, 6], 8);
  return Buffer.concat([
    Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
