/*
 * Holds the reader served from `public` to the installed package's own, byte for byte.
 */
import { readFileSync } from 'fs';

test("the browser's code reader is the one that its caller came with", () => {
  const packaged = readFileSync('node_modules/zxing-wasm/dist/reader/zxing_reader.wasm');
  expect(readFileSync('public/zxing_reader.wasm').equals(packaged)).toBe(true);
});
