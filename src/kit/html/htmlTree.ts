// The package's index brings its writer along, which is twice as much code.
import { Parser } from '../../../node_modules/htmlparser2/dist/commonjs/Parser';
import { blockTags, styleOf, words, type Node, type Tag } from './lookOfTag';

/** Deeper than this only words, lines and pictures are kept: each level takes room on the stack. */
const DEEPEST = 200;

const unseen = words('head iframe noframes object script select style svg template textarea title xml');
const inlineTags = words('a b big br del em font i img ins mark s small span strike strong sub sup u');
const tableParts = words('caption table tbody td tfoot th thead tr');

export const isTag = (node: Node) => typeof node !== 'string';
const isCell = ({ name }: Tag) => name === 'td' || name === 'th';
export const isUnseen = (tag: Tag) => unseen.has(tag.name) || /^none\b/i.test(styleOf(tag).display ?? '');

const emptyTag = (name: string): Tag => ({ name, attribs: {}, children: [] });

/** An end tag, a comment, a tag with a value or one that we know; "a<b" and "<mei@a.example>" are none. */
const hasMarkup = (text: string) =>
  text.includes('>') &&
  (/<(\/[a-z][\w:-]*\s*>|!--|!doctype|(img|w?br|hr|html|body)[\s>]|[a-z][\w:-]*\s+[\w:-]+\s*=)/i.test(text) ||
    (text.toLowerCase().match(/<\w+\s*\/?>/g) ?? []).some(tag =>
      [blockTags, inlineTags, unseen].some(names => names.has(tag.replace(/\W/g, ''))),
    ));

/** Where the next words go: a row holds only cells, and leaves all else to its table. */
function holderIn(open: Tag[]): Tag {
  const last = open.at(-1)!;
  return (
    (/^(colgroup|t(r|head|body|foot))$/.test(last.name) && open.findLast(({ name }) => name === 'table')) ||
    last
  );
}

/** A table's parts belong to the table and its cells to a row, whatever was put around them or left open. */
function parentOf(tag: Tag, open: Tag[]): Tag {
  const at = tableParts.has(tag.name) ? open.findLastIndex(({ name }) => name === 'table') : -1;
  const isInCell = () => open.slice(at).some(part => isCell(part) || part.name === 'caption');
  if (at < 0 || (tag.name === 'table' && isInCell())) return holderIn(open);
  const table = open[at];
  if (!isCell(tag)) return table;
  const row = table.children.findLast(node => isTag(node) && node.name === 'tr');
  if (row) return row as Tag;
  const first = emptyTag('tr');
  table.children.push(first);
  return first;
}

export function treeOf(html: string): Node[] {
  const root = emptyTag('');
  const open = [root];
  const parser = new Parser({
    onopentag(name, attribs) {
      const tag = { name, attribs, children: [] };
      if (open.length <= DEEPEST) {
        parentOf(tag, open).children.push(tag);
        return void open.push(tag);
      }
      const parent = holderIn(open);
      parent.children.push(blockTags.has(name) ? emptyTag('div') : tag);
      open.push(isUnseen(tag) ? tag : parent);
    },
    ontext(text) {
      const { children } = holderIn(open);
      const before = children.at(-1);
      if (typeof before === 'string') children.splice(-1, 1, before + text);
      else children.push(text);
    },
    onclosetag(name) {
      const closed = open.pop()!;
      if (closed === open.at(-1) && blockTags.has(name)) closed.children.push(emptyTag('div'));
    },
  });
  parser.end(hasMarkup(html) ? html : html.replace(/</g, '&lt;'));
  return root.children;
}
