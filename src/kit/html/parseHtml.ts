// The package's index brings its writer along, which is twice as much code.
import { Parser } from '../../../node_modules/htmlparser2/dist/commonjs/Parser';
import { listNumber } from './listNumber';
import {
  blockTags,
  lookOf,
  pictureOf,
  styleOf,
  words,
  type Look,
  type Node,
  type Picture,
  type Tag,
} from './lookOfTag';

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

const unseen = words('head iframe noframes object script select style svg template textarea title xml');

/** Mail programs send emojis as pictures, which say what they stand for. */
const EMOJI =
  /^[\u203c-\u2bff\u3030\u303d\u3297\u3299\ud83c-\ud83e][\u200d\ufe0f\u20e3\u2600-\u27bf\ud83c-\ud83e\udc00-\udfff]*$/;

const isTag = (node: Node) => typeof node !== 'string';
const tagsOf = ({ children }: Tag) => children.filter(isTag);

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
      bullet = isNumbered ? listNumber(count, ownKind) : '•';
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
