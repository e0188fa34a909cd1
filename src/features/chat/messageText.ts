import { splitLinks } from '../../core/text';

interface TextPart {
  text: string;
  /** Where a press on it leads. */
  href?: string;
  isMention?: boolean;
}

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** A message's text with its links, and those members who are named in it with "@". */
export function textParts(text: string, names: string[]): TextPart[] {
  const people = names.filter(Boolean).sort((a, b) => b.length - a.length);
  const mention = new RegExp(`(@(?:${people.map(escaped).join('|')})(?!\\w))`, 'i');
  return splitLinks(text).flatMap(({ text: part, link }): TextPart[] => {
    if (link) return [{ text: part, href: link }];
    if (!people.length) return [{ text: part }];
    return part
      .split(mention)
      .map((words, at) => (at % 2 ? { text: words, isMention: true } : { text: words }))
      .filter(({ text: words }) => words);
  });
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
  return Object.keys(people).filter(id => named.has(people[id]?.toLowerCase()));
}
