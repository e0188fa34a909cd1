import type { Block, Cell } from './parseHtml';

/** A place in a row: a cell, or the lower part of one that began above. */
export interface Slot {
  cell?: Cell;
  columns: number;
}

/** Puts each cell under its column's head, also below cells that reach over several rows. */
export function placeCells(table: Cell[][]): Slot[][] {
  /** For how many more rows each column is taken. */
  const taken: number[] = [];
  return table.map(row => {
    const cells = [...row];
    const slots: Slot[] = [];
    for (let at = 0; cells.length || taken.slice(at).some(rows => rows > 0);) {
      if (taken[at] > 0) {
        taken[at++]--;
        slots.push({ columns: 1 });
        continue;
      }
      const cell = cells.shift();
      const columns = cell?.columns ?? 1;
      for (const end = at + columns; at < end; at++) taken[at] = (cell?.rows ?? 1) - 1;
      slots.push({ cell, columns });
    }
    return slots;
  });
}

const LETTER = 8.5;
const WIDEST = 200;
/** Narrower than this a sentence stands word below word. */
const READABLE = 64;
const PADDING = 24;

const countOf = (text: string, signs: RegExp) => text.match(signs)?.length ?? 0;

/** About how wide a text is; a Chinese sign takes the room of two letters, and capitals more than small ones. */
const widthOf = (text: string) =>
  LETTER * (text.length + countOf(text, /[\u2e80-\uffef]/g) + 0.4 * countOf(text, /[A-Zmw%@]/g));

const sumOf = (widths: number[]) => widths.reduce((sum, width) => sum + width, 0);

const widest = (widths: number[]) => Math.min(Math.max(0, ...widths), WIDEST);

/** How wide a cell wants to be, and how wide it must be for its words to stay whole. */
function wishOf(blocks: Block[]): { wanted: number; needed: number } {
  const lines = blocks.flatMap(block => {
    if ('table' in block) {
      const inner = placeCells(block.table);
      return [{ wanted: sumOf(columnWidths(inner, Infinity)), needed: sumOf(columnWidths(inner, 0)) }];
    }
    const text = block.runs.map(run => run.text).join('');
    const pictures = block.runs.map(({ picture }) => (picture ? (picture.width ?? 100) : 0));
    const room = (block.level ?? 0) * 22;
    return [
      {
        wanted: room + widest([...text.split('\n').map(widthOf), ...pictures]),
        needed: room + widest([...text.split(/\s|[\u2e80-\uffef]/).map(widthOf), ...pictures]),
      },
    ];
  });
  const wanted = widest(lines.map(line => line.wanted));
  const needed = widest(lines.map(line => line.needed));
  return { wanted: wanted + PADDING, needed: Math.max(needed, Math.min(wanted, READABLE)) + PADDING };
}

/** The columns' widths: as wide as they want where there is room, else no narrower than their longest words. */
export function columnWidths(rows: Slot[][], room: number): number[] {
  const wanted: number[] = [];
  const needed: number[] = [];
  for (const row of rows) {
    let at = 0;
    for (const { cell, columns } of row) {
      const wish = cell && columns === 1 ? wishOf(cell.blocks) : { wanted: 30, needed: 30 };
      for (const end = at + columns; at < end; at++) {
        wanted[at] = Math.max(wanted[at] ?? 0, wish.wanted);
        needed[at] = Math.max(needed[at] ?? 0, wish.needed);
      }
    }
  }
  // Words are measured generously: to scroll for the last few letters is worse than to stand a little closer.
  const squeezed = room / sumOf(needed);
  if (squeezed < 1 && squeezed > 0.9) return needed.map(width => Math.floor(width * squeezed));
  const [most, least] = [sumOf(wanted), sumOf(needed)];
  const share = most <= room ? 1 : Math.max(0, (room - least) / (most - least || 1));
  return needed.map((width, at) => Math.floor(width + share * (wanted[at] - width)));
}
