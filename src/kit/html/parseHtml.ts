import { isTag, isUnseen, treeOf } from './htmlTree';
import { listNumber } from './listNumber';
import {
  blockTags,
  lookOf,
  pictureOf,
  styleOf,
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

/** Mail programs send emojis as pictures, which say what they stand for. */
const EMOJI =
  /^[\u203c-\u2bff\u3030\u303d\u3297\u3299\ud83c-\ud83e][\u200d\ufe0f\u20e3\u2600-\u27bf\ud83c-\ud83e\udc00-\udfff]*$/;

/** What a look leaves out is as it would be anyway. */
const onlyTrue = (look: Look) => Object.fromEntries(Object.entries(look).filter(([, value]) => value));

/** Indented further, an entry has no room for its words. */
const DEEPEST_LIST = 8;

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
    if (level) line.level = Math.min(level, DEEPEST_LIST);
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
    if (isUnseen(tag)) return;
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

/** Each table in a table doubles the work of measuring the columns, and each place in one is a view. */
const MOST_LEVELS = 3;
const MOST_PLACES = 5000;

const levelsIn = (cells: Cell[]): number =>
  cells
    .flatMap(({ blocks }) => blocks)
    .reduce((most, block) => ('table' in block ? Math.max(most, 1 + levelsIn(block.table.flat())) : most), 0);

const isTooCostly = (cells: Cell[]) =>
  levelsIn(cells) >= MOST_LEVELS ||
  cells.reduce((sum, cell) => sum + cell.columns * cell.rows, 0) > MOST_PLACES;

/**
 * A table whose content stands in one column only frames it, as letters and mails do. As in a browser, what stands in
 * no cell comes before the table, and a table that stands in no cell ends it.
 */
function readTable(table: Tag, look: Look): Block[] {
  const next = table.children.findIndex(node => isTag(node) && node.name === 'table');
  const own = next < 0 ? table.children : table.children.slice(0, next);
  const named = (name: string) => own.filter(isTag).filter(tag => tag.name === name);
  const loose = own.filter(node => !isTag(node) || (node.name !== 'tr' && node.name !== 'caption'));
  const cells = named('tr').map(row =>
    row.children.filter(isTag).map(cell => ({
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
  const isPlain = isFrame || isTooCostly(rows.flat());
  return [
    ...read(loose, look, false),
    ...named('caption').flatMap(({ children }) => read(children, look, false)),
    ...(isPlain ? rows.flat().flatMap(({ blocks }) => blocks) : [{ table: rows }]),
    ...read(table.children.slice(own.length), look, false),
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
