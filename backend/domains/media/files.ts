/*
 * Finds the content for a storage key. An upload under that key comes first; otherwise the ending
 * decides between a fixed video, a generated PDF and a generated picture. Other endings give
 * undefined, which the routes answer with 404.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { Data } from '../../core/types';
import { pictureFor } from './pictures';

export interface StoredFile {
  type: string;
  content: Buffer;
}

/**
 * Read once at load, so a missing ball.mp4 fails at startup and not at the first request.
 */
const bouncingBall = readFileSync(path.join(__dirname, 'ball.mp4'));

/** Pages that name themselves: one, or as many as the title says ("handbook, 3 pages.pdf"). */
function pdf(title: string): Buffer {
  // A title without a page count gives one page, and 50 is the upper limit.
  const count = Math.min(Number(/(\d+) pages/.exec(title)?.[1] ?? 1), 50);
  const numbers = Array.from({ length: count }, (_, index) => index + 1);
  // Brackets and backslashes have a meaning inside a PDF string. Leaving ASCII alone also keeps
  // one character equal to one byte, which the lengths and offsets below count on.
  const name = title.replace(/[^\w .-]/g, ' ');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${numbers.map(n => `${2 + 2 * n} 0 R`).join(' ')}] /Count ${count} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    ...numbers.flatMap(n => {
      // Objects 1 to 3 are catalogue, page tree and font, so page n is object 2 + 2n and its text
      // 3 + 2n: 4 and 5 for the first page.
      const text = `BT /F1 20 Tf 60 760 Td (${name}${count > 1 ? `: ${n}` : ''}) Tj ET`;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${3 + 2 * n} 0 R /Resources << /Font << /F1 3 0 R >> >> >>`,
        `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
      ];
    }),
  ];
  let body = '%PDF-1.4\n';
  const starts = objects.map((object, index) => {
    const start = body.length;
    body += `${index + 1} 0 obj\n${object}\nendobj\n`;
    // A cross-reference entry must be exactly 20 bytes, hence the space before the line break.
    return `${String(start).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${starts.join('')}`;
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${body.length}\n%%EOF\n`;
  return Buffer.from(body + table + trailer);
}

/** What was uploaded under this key, else something made up that fits its ending. */
export function fileFor(data: Data, key: string): StoredFile | undefined {
  // A key is no address: written as one, it names nothing.
  if (/%2f/i.test(key)) return undefined;
  // hasOwn keeps a key such as "constructor" from finding an inherited property.
  const uploaded = Object.hasOwn(data.files, key) && data.files[key];
  if (uploaded) return { type: uploaded.type, content: Buffer.from(uploaded.base64, 'base64') };
  const ending = path.extname(key).toLowerCase();
  if (ending === '.mp4') return { type: 'video/mp4', content: bouncingBall };
  if (ending === '.pdf') return { type: 'application/pdf', content: pdf(path.basename(key)) };
  if (/^\.(png|jpe?g)$/.test(ending)) return { type: 'image/png', content: pictureFor(key) };
}
