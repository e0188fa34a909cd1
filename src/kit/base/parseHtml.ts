// The package's index brings its writer along, which is twice as much code.
import { Parser } from '../../../node_modules/htmlparser2/dist/commonjs/Parser';
import { Config } from '../../core/config';

export interface Picture {
  address: string;
  /** In points, where the text says so. */
  width?: number;
  height?: number;
  alt?: string;
}

interface Look {
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  struck?: boolean;
  heading?: boolean;
  colour?: string;
  /** What a marker went over. */
  ground?: string;
  href?: string;
}

export interface Run extends Look {
  text: string;
  picture?: Picture;
}

export interface Line {
  /** None for a blank line. */
  runs: Run[];
  isParagraph?: boolean;
  /** How many lists it stands in. */
  level?: number;
  /** The sign or number before it. */
  bullet?: string;
}

export interface Cell {
  blocks: Block[];
  isHead?: boolean;
  columns: number;
  rows: number;
}

export type Block = Line | { table: Cell[][] };

interface Tag {
  name: string;
  attribs: Record<string, string>;
  children: Node[];
}

type Node = Tag | string;

function treeOf(html: string): Node[] {
  const root: Tag = { name: '', attribs: {}, children: [] };
  const open = [root];
  const parser = new Parser({
    onopentag(name, attribs) {
      const tag = { name, attribs, children: [] };
      open.at(-1)!.children.push(tag);
      open.push(tag);
    },
    ontext(text) {
      const { children } = open.at(-1)!;
      const before = children.at(-1);
      if (typeof before === 'string') children.splice(-1, 1, before + text);
      else children.push(text);
    },
    onclosetag: () => void open.pop(),
  });
  parser.end(html);
  return root.children;
}

const words = (text: string) => new Set(text.split(' '));
const blockTags = words(
  'address article aside blockquote center dd div dl dt fieldset figcaption figure footer form h1 h2 h3 h4 h5 h6 header hr li main nav ol p pre section table td th tr ul',
);
const unseen = words('head iframe noframes object script select style svg template textarea title xml');
const looks: Record<string, Look> = {
  b: { bold: true },
  strong: { bold: true },
  th: { bold: true },
  i: { italic: true },
  em: { italic: true },
  u: { underline: true },
  ins: { underline: true },
  s: { struck: true },
  strike: { struck: true },
  del: { struck: true },
  mark: { ground: 'yellow' },
};

const isTag = (node: Node) => typeof node !== 'string';
const tagsOf = ({ children }: Tag) => children.filter(isTag);

const styleOf = (tag: Tag): Record<string, string | undefined> =>
  Object.fromEntries(
    (tag.attribs.style ?? '').split(';').map(rule => {
      const at = rule.indexOf(':');
      return [rule.slice(0, at).trim().toLowerCase(), rule.slice(at + 1).trim()];
    }),
  );

const named = {
  text: words('red blue green purple maroon navy teal'),
  ground: words('yellow lime cyan aqua pink'),
};

/** A colour that can be read on white, or on which the text can be; whatever else it was written on isn't there. */
function readable(colour = '', use: keyof typeof named) {
  const short = /^#([\da-f])([\da-f])([\da-f])$/i.exec(colour);
  const long = /^#([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(colour);
  const counted = /^rgb\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)\s*\)$/i.exec(colour);
  const parts =
    short?.slice(1).map(part => parseInt(part + part, 16)) ??
    long?.slice(1).map(part => parseInt(part, 16)) ??
    counted?.slice(1).map(Number);
  if (!parts) return named[use].has(colour.toLowerCase()) ? colour : undefined;
  const [red, green, blue] = parts.map(part => (part / 255) ** 2.2);
  const light = 0.21 * red + 0.72 * green + 0.07 * blue;
  return (use === 'text' ? light < 0.3 : light > 0.6 && light < 0.95) ? colour : undefined;
}

/** An address may leave out how the page that it stood on was fetched. */
const whole = (address: string) => address.trim().replace(/^\/\//, 'https://');

/** Links to the web, to people and into the app itself; whatever else a text links to stays text. */
function safeLink(address = '') {
  const plain = whole(address);
  if (/^(https?|mailto|tel):/i.test(plain) || plain.startsWith(Config.DEEP_LINK_PREFIX)) return plain;
  if (/^[\w.+-]+@[\w-]+(\.[\w-]+)+$/.test(plain)) return `mailto:${plain}`;
  const [host] = /^[a-z\d-]+(\.[a-z\d-]+)*\.[a-z]{2,}(?=[/?#]|$)/i.exec(plain) ?? [];
  return host && !/\.(pdf|docx?|xlsx?|pptx?|html?|jpe?g|png)$/i.test(host) ? `https://${plain}` : undefined;
}

const safePicture = (address = '') =>
  /^(https?:|data:image\/(png|jpe?g|gif|webp);)/i.test(whole(address)) ? whole(address) : undefined;

/** Mail programs send emojis as pictures, which say what they stand for. */
const EMOJI =
  /^[\u203c-\u2bff\u3030\u303d\u3297\u3299\ud83c-\ud83e][\u200d\ufe0f\u20e3\u2600-\u27bf\ud83c-\ud83e\udc00-\udfff]*$/;

const points = (size = '') => (/^\d+(\.\d+)?(px)?$/.test(size) ? parseFloat(size) || undefined : undefined);

function pictureOf(tag: Tag): Picture | undefined {
  const address = safePicture(tag.attribs.src);
  if (!address) return undefined;
  const style = styleOf(tag);
  // Half a size of each would belong to no picture.
  const size = style.width || style.height ? style : tag.attribs;
  return {
    address,
    width: points(size.width),
    height: points(size.height),
    alt: tag.attribs.alt || undefined,
  };
}

/** What a tag changes of its text's look; a style goes before the tag itself, as a pasted `<b>` may say that it isn't. */
function lookOf(tag: Tag): Look {
  const style = styleOf(tag);
  const weight = style['font-weight'];
  const line = style['text-decoration'] ?? style['text-decoration-line'];
  const colour = style.color ?? tag.attribs.color;
  // Of a whole block it is no emphasis.
  const ground =
    !blockTags.has(tag.name) && readable(style['background-color'] ?? style.background, 'ground');
  const href = tag.name === 'a' ? safeLink(tag.attribs.href) : undefined;
  return {
    ...looks[tag.name],
    ...(/^h[1-6]$/.test(tag.name) && { heading: true }),
    ...(weight && { bold: /bold/.test(weight) || parseInt(weight, 10) >= 600 }),
    ...(style['font-style'] && { italic: /italic|oblique/.test(style['font-style']) }),
    ...(line && { underline: /underline/.test(line), struck: /line-through/.test(line) }),
    // Also black ends the colour around it.
    ...(colour && colour !== 'inherit' && { colour: readable(colour, 'text') }),
    ...(ground && { ground }),
    ...(href && { href }),
  };
}

const ROMAN: [number, string][] = [
  [10, 'x'],
  [9, 'ix'],
  [5, 'v'],
  [4, 'iv'],
  [1, 'i'],
];

function roman(count: number): string {
  const [value, sign] = ROMAN.find(([least]) => least <= count) ?? [];
  return value && sign ? sign + roman(count - value) : '';
}

/** The number before an entry, as its list writes them. */
function numbered(count: number, kind: string) {
  const letter = count > 0 && count <= 26 ? String.fromCharCode(96 + count) : String(count);
  if (/^(a|lower-(alpha|latin))$/.test(kind)) return `${letter}.`;
  if (/^(A|upper-(alpha|latin))$/.test(kind)) return `${letter.toUpperCase()}.`;
  if (/^(i|lower-roman)$/.test(kind)) return `${roman(count)}.`;
  if (/^(I|upper-roman)$/.test(kind)) return `${roman(count).toUpperCase()}.`;
  return `${count}.`;
}

/** What a look leaves out is as it would be anyway. */
const onlyTrue = (look: Look) => Object.fromEntries(Object.entries(look).filter(([, value]) => value));

const isBlank = (block: Block) => 'runs' in block && !block.runs.length;

function withoutBlankEnds(blocks: Block[]): Block[] {
  const start = blocks.findIndex(block => !isBlank(block));
  return start < 0 ? [] : blocks.slice(start, blocks.findLastIndex(block => !isBlank(block)) + 1);
}

function read(nodes: Node[], outerLook: Look, keepsLines: boolean): Block[] {
  const blocks: Block[] = [];
  let runs: Run[] = [];
  let isParagraph = false;
  let bullet: string | undefined;
  let level = 0;

  const endLine = () => {
    // A break that ends a line makes no second one.
    if (runs.at(-1)?.text === '\n') runs.pop();
    else if (!runs.length) return;
    const last = runs.at(-1);
    if (last) last.text = last.text.replace(/ +$/, '');
    const hasContent = runs.some(({ text, picture }) => picture || text.trim());
    const line: Line = { runs: hasContent ? runs.filter(({ text, picture }) => picture || text) : [] };
    if (isParagraph) line.isParagraph = true;
    if (level) line.level = level;
    if (bullet && hasContent) {
      line.bullet = bullet;
      bullet = undefined;
    }
    blocks.push(line);
    runs = [];
  };

  const addText = (raw: string, look: Look, isAsTyped: boolean) => {
    let text = isAsTyped ? raw.replace(/\r\n?/g, '\n') : raw.replace(/[ \t\r\n\f]+/g, ' ');
    // Editors put hard blanks between words, too; a line of them would break within one.
    text = text.replace(/(\S)\u00a0(?=\S)/g, '$1 ');
    if (!isAsTyped && /^$|[ \n]$/.test(runs.at(-1)?.text ?? '') && !runs.at(-1)?.picture) {
      text = text.replace(/^ /, '');
    }
    if (text) runs.push({ text, ...onlyTrue(look) });
  };

  const walk = (children: Node[], look: Look, isAsTyped: boolean) => {
    for (const node of children) {
      if (isTag(node)) visit(node, look, isAsTyped);
      else addText(node, look, isAsTyped);
    }
  };

  const visitList = (list: Tag, look: Look, isAsTyped: boolean) => {
    const kind = styleOf(list)['list-style-type'] ?? list.attribs.type ?? '';
    const start = parseInt(list.attribs.start, 10);
    let counts = [Number.isNaN(start) ? 1 : start];
    level++;
    for (const entry of list.children) {
      if (!isTag(entry) || entry.name !== 'li') {
        walk([entry], look, isAsTyped);
        continue;
      }
      endLine();
      const { attribs } = entry;
      // Some editors write all levels, and both kinds, into one list.
      const depth = Number(/\bql-indent-(\d)/.exec(attribs.class)?.[1] ?? 0);
      const isNumbered = list.name === 'ol' && (attribs['data-list'] ?? 'ordered') === 'ordered';
      counts = counts.slice(0, depth + 1);
      const own = parseInt(attribs.value, 10);
      const count = Number.isNaN(own) ? (counts[depth] ?? 1) : own;
      const ownKind = styleOf(entry)['list-style-type'] ?? (depth ? '1ai'[depth % 3] : kind);
      if (isNumbered) counts[depth] = count + 1;
      bullet = isNumbered ? numbered(count, ownKind) : '•';
      level += depth;
      walk(entry.children, { ...look, ...lookOf(entry) }, isAsTyped);
      endLine();
      level -= depth;
      bullet = undefined;
    }
    level--;
  };

  const visit = (tag: Tag, outer: Look, isAsTyped: boolean) => {
    const { name } = tag;
    if (unseen.has(name) || /^none\b/i.test(styleOf(tag).display ?? '')) return;
    const look = { ...outer, ...lookOf(tag) };
    if (name === 'br') return void runs.push({ text: '\n' });
    if (name === 'img') {
      if (EMOJI.test(tag.attribs.alt ?? '')) return addText(tag.attribs.alt, look, true);
      const picture = pictureOf(tag);
      if (picture) runs.push({ text: '', picture, ...(look.href && { href: look.href }) });
      return;
    }
    if (!blockTags.has(name)) return walk(tag.children, look, isAsTyped);
    endLine();
    const wasParagraph = isParagraph;
    isParagraph = name === 'p';
    if (name === 'table') blocks.push(...readTable(tag, look));
    else if (name === 'ul' || name === 'ol') visitList(tag, look, isAsTyped);
    else walk(tag.children, look, isAsTyped || name === 'pre');
    endLine();
    isParagraph = wasParagraph;
  };

  walk(nodes, outerLook, keepsLines);
  endLine();
  return withoutBlankEnds(blocks);
}

const span = (count = '') => Math.min(Math.max(parseInt(count, 10) || 1, 1), 50);

/** A table whose content stands in one column only frames it, as letters and mails do. */
function readTable(table: Tag, look: Look): Block[] {
  const rowsIn = (part: Tag): Tag[] =>
    tagsOf(part).flatMap(tag =>
      tag.name === 'tr' ? [tag] : /^t(head|body|foot)$/.test(tag.name) ? rowsIn(tag) : [],
    );
  const caption = tagsOf(table).filter(({ name }) => name === 'caption');
  const cells = rowsIn(table).map(row =>
    tagsOf(row)
      .filter(({ name }) => name === 'td' || name === 'th')
      .map(cell => ({
        blocks: read(cell.children, { ...look, ...lookOf(row), ...lookOf(cell) }, false),
        ...(cell.name === 'th' && { isHead: true }),
        columns: span(cell.attribs.colspan),
        rows: span(cell.attribs.rowspan),
      })),
  );
  const rows = cells.filter(row => row.length);
  const filled = rows.flatMap(row =>
    row.length > 1 ? row.flatMap(({ blocks }, at) => (blocks.length ? at : [])) : [],
  );
  const isFrame = new Set(filled).size < 2 && !rows.flat().some(({ isHead }) => isHead);
  const content: Block[] = isFrame ? rows.flat().flatMap(({ blocks }) => blocks) : [{ table: rows }];
  return [
    ...read(
      caption.flatMap(({ children }) => children),
      look,
      false,
    ),
    ...content,
  ];
}

/**
 * Texts, links, lists, tables and pictures of an HTML fragment. Whatever else it holds is dropped, so nothing in it can
 * run. A text without any tag keeps its lines.
 */
export function parseHtml(html: string): Block[] {
  const nodes = treeOf(html);
  return read(nodes, {}, !nodes.some(isTag));
}

export const picturesOf = (blocks: Block[]): Picture[] =>
  blocks.flatMap(block =>
    'table' in block
      ? block.table.flat().flatMap(cell => picturesOf(cell.blocks))
      : block.runs.flatMap(({ picture }) => picture ?? []),
  );

const textOfBlocks = (blocks: Block[]): string =>
  blocks
    .map(block =>
      'table' in block
        ? block.table.flatMap(row => row.map(cell => textOfBlocks(cell.blocks))).join(' ')
        : block.runs.map(({ text }) => text).join(''),
    )
    .join(' ');

/** Only its words, in one line. */
export const textOfHtml = (html: string): string => textOfBlocks(parseHtml(html)).replace(/\s+/g, ' ').trim();
