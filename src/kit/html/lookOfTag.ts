import { Config } from '../../core/config';

export interface Picture {
  address: string;
  /** In points, where the text says so. */
  width?: number;
  height?: number;
  alt?: string;
}

export interface Look {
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

export interface Tag {
  name: string;
  attribs: Record<string, string>;
  children: Node[];
}

export type Node = Tag | string;

export const words = (text: string) => new Set(text.split(' '));
export const blockTags = words(
  'address article aside blockquote center dd div dl dt fieldset figcaption figure footer form h1 h2 h3 h4 h5 h6 header hr li main nav ol p pre section table td th tr ul',
);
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

export const styleOf = (tag: Tag): Record<string, string | undefined> =>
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

const points = (size = '') => (/^\d+(\.\d+)?(px)?$/.test(size) ? parseFloat(size) || undefined : undefined);

export function pictureOf(tag: Tag): Picture | undefined {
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
export function lookOf(tag: Tag): Look {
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
