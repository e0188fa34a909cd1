import { Config } from '../../core/config';

export interface Run {
  text: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  heading?: boolean;
  href?: string;
}
export type Block = { runs: Run[]; isParagraph?: boolean; bullet?: string } | { image: string };

const blocks = new Set('p div section article blockquote tr ul ol li h1 h2 h3 h4 h5 h6 table pre'.split(' '));
const marks: Record<string, 'bold' | 'italic' | 'underline'> = {
  b: 'bold',
  strong: 'bold',
  i: 'italic',
  em: 'italic',
  u: 'underline',
};

const entities: Record<string, string> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
  ndash: '–',
  mdash: '—',
  lsquo: '‘',
  rsquo: '’',
  ldquo: '“',
  rdquo: '”',
  bull: '•',
  hellip: '…',
};

const decodeEntities = (text: string) =>
  text.replace(/&(?:#x([\da-f]{1,6})|#(\d{1,7})|(\w+));/gi, (whole, hex, decimal, name) => {
    if (name) return entities[name.toLowerCase()] ?? whole;
    const code = hex ? parseInt(hex, 16) : Number(decimal);
    return code <= 0x10ffff ? String.fromCodePoint(code) : whole;
  });

const attribute = (tag: string, name: string) => {
  const found = new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s>]+))`, 'i').exec(tag);
  return found && decodeEntities(found[1] ?? found[2] ?? found[3]).trim();
};

/** Links to the web, to people and into the app itself; whatever else a text links to stays text. */
function safeLink(address?: string | null) {
  const plain = address ?? '';
  if (/^www\./i.test(plain)) return `https://${plain}`;
  return /^(https?|mailto|tel):/i.test(plain) || plain.startsWith(Config.DEEP_LINK_PREFIX)
    ? plain
    : undefined;
}
const safePicture = (address?: string | null) =>
  /^(https?:|data:image\/(png|jpe?g|gif|webp);)/i.test(address ?? '') ? address! : undefined;

/** Texts, links and pictures of an HTML fragment. Whatever else it holds is dropped, so nothing in it can run. */
export function parseHtml(html: string): Block[] {
  const result: Block[] = [];
  const open: string[] = [];
  const links: (string | undefined)[] = [];
  const lists: number[] = [];
  let line: { runs: Run[]; isParagraph?: boolean; bullet?: string } = { runs: [] };

  const endLine = () => {
    const last = line.runs.at(-1);
    if (last) last.text = last.text.trimEnd();
    if (line.runs.some(run => run.text)) result.push(line);
    line = { runs: [] };
  };

  const addText = (text: string) => {
    if (!line.runs.length || line.runs.at(-1)?.text.endsWith('\n')) text = text.trimStart();
    if (!text) return;
    const run: Run = { text };
    for (const name of open) {
      if (marks[name]) run[marks[name]] = true;
      if (/^h[1-6]$/.test(name)) run.heading = true;
    }
    const href = links.at(-1);
    if (href) run.href = href;
    line.runs.push(run);
  };

  const clean = html
    .replace(/<!--[\s\S]*?(-->|$)/g, '')
    .replace(/<(script|style|head|title|iframe|object|svg|template)\b[\s\S]*?(<\/\1\s*>|$)/gi, '');

  for (const piece of clean.match(/<\/?[a-z](?:"[^"]*"|'[^']*'|[^'">])*>|[^<]+|</gi) ?? []) {
    const [, end, tagName] = /^<(\/?)([a-z][a-z0-9]*)/i.exec(piece) ?? [];
    const name = tagName?.toLowerCase();
    if (!name) {
      addText(decodeEntities(piece.replace(/[ \t\r\n]+/g, ' ')));
      continue;
    }
    if (name === 'br') {
      if (line.runs.length) line.runs.push({ text: '\n' });
      continue;
    }
    if (name === 'img') {
      const image = safePicture(attribute(piece, 'src'));
      if (image) {
        endLine();
        result.push({ image });
      }
      continue;
    }
    if (blocks.has(name)) endLine();
    if ((name === 'td' || name === 'th') && !end && line.runs.length) line.runs.push({ text: '   ' });
    if (end) {
      const at = open.lastIndexOf(name);
      if (at >= 0) open.splice(at, 1);
      if (name === 'a') links.pop();
      if (name === 'ul' || name === 'ol') lists.pop();
      continue;
    }
    open.push(name);
    if (name === 'p') line.isParagraph = true;
    if (name === 'a') links.push(safeLink(attribute(piece, 'href')));
    if (name === 'ul') lists.push(-Infinity);
    if (name === 'ol') lists.push(0);
    if (name === 'li') {
      const count = (lists.pop() ?? -Infinity) + 1;
      lists.push(count);
      line.bullet = count > 0 ? `${count}.` : '•';
    }
  }
  endLine();
  return result;
}

/** Only its words, in one line. */
export const textOfHtml = (html: string): string =>
  parseHtml(html)
    .map(block => ('runs' in block ? block.runs.map(({ text }) => text).join('') : ''))
    .join(' ')
    .replace(/\s+/g, ' ')
    .trim();
