interface TextPart {
  text: string;
  /** Where a press on it leads. */
  href?: string;
  isMention?: boolean;
}

const LINK = /(?:https?:\/\/|www\.)[^\s<>"]+/gi;
const AFTER_LINK = /[.,;:!?)\]'"]+$/;

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** A message's text with its links, and those members who are named in it with "@". */
export function textParts(text: string, names: string[]): TextPart[] {
  const people = names.filter(Boolean).sort((a, b) => b.length - a.length);
  const mentions = people.length ? `|@(?:${people.map(escaped).join('|')})(?!\\w)` : '';
  const parts: TextPart[] = [];
  let end = 0;
  for (const match of text.matchAll(new RegExp(LINK.source + mentions, 'gi'))) {
    const isMention = match[0].startsWith('@');
    const found = isMention ? match[0] : match[0].replace(AFTER_LINK, '');
    if (match.index > end) parts.push({ text: text.slice(end, match.index) });
    parts.push(
      isMention
        ? { text: found, isMention }
        : { text: found, href: /^http/i.test(found) ? found : `https://${found}` },
    );
    end = match.index + found.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}

type People = Record<string, string>;

/** Whom the parent may mean by the "@" that ends a text. */
export function suggestedMentions(text: string, people: People): string[] {
  const [, begun] = /(?:^|\s)@([^@\n]*)$/.exec(text) ?? [];
  if (begun === undefined) return [];
  return Object.values(people).filter(
    name => name.toLowerCase().startsWith(begun.toLowerCase()) && name !== begun.trimEnd(),
  );
}

export const withMention = (text: string, name: string) => text.replace(/@[^@\n]*$/, `@${name} `);

/** The ids of those whom a text names, as it is drawn: "@Miss Lim Hui" doesn't mean Miss Lim. */
export function mentionedIn(text: string, people: People): string[] {
  const mentions = textParts(text, Object.values(people)).filter(({ isMention }) => isMention);
  const named = new Set(mentions.map(mention => mention.text.slice(1).toLowerCase()));
  return Object.keys(people).filter(id => named.has(people[id].toLowerCase()));
}
