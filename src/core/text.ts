type Text = string | null | undefined;

/** The name to show for a person: the display name if there is one, else the names that there are. */
export function getFullName(first: Text = '', last: Text = '', display: Text = ''): string {
  return display?.trim() || `${first?.trim() ?? ''} ${last?.trim() ?? ''}`.trim();
}

/** Two names as they were typed, a missing one left out. */
export const joinNames = (first?: Text, last?: Text): string => `${first ?? ''} ${last ?? ''}`.trim();

export const capFirstLetter = (text: Text): string => (text ? text[0].toUpperCase() + text.slice(1) : '');

/** From one to the other, as far as both are known. */
export const fromTo = (from: Text, to: Text): string => [from, to].filter(Boolean).join(' - ');

/** A backend's own word for what this app doesn't know yet: "on_hold" reads "On hold". */
export const ownWord = (code: Text): string =>
  capFirstLetter(
    code
      ?.toLowerCase()
      .replace(/[\W_]+/g, ' ')
      .trim(),
  );

/** The beginning of a text, without half a sign at its end: an emoji takes two places. */
export const startOf = (text: string, length: number): string =>
  text.slice(0, length).replace(/[\ud800-\udbff\u200d]+$/, '');

/** The JSON value that a text holds; false when it holds none. */
export function checkIfJson(text: Text): any {
  if (!text) return false;
  try {
    return JSON.parse(text);
  } catch {
    return false;
  }
}

/** An id as a number, which links and some answers of the backend bring as a text; undefined when it is none. */
export const readId = (value: unknown): number | undefined => parseInt(String(value), 10) || undefined;

/** "#EC6608" at 0.5 is "#EC66087F". */
export const colorOpacity = (color: string, opacity: number): string =>
  color +
  Math.trunc(opacity * 255)
    .toString(16)
    .toUpperCase()
    .padStart(2, '0');

interface TextPart {
  text: string;
  /** Where a press on it leads. */
  link?: string;
}

const CHINESE = '[\\u3400-\\u9fff]';
const LETTER = '[\\w%\\u00c0-\\u052f\\u0b80-\\u0bff\\u1e00-\\u1eff-]';
// Right after a Latin letter they begin a sentence.
const NAME = `(?![a-z](?:${CHINESE}|（))(?:${LETTER}|${CHINESE}|[/+]|\\.(?=\\d))`;
const PIECES = [
  // Chinese signs belong to an address only in the path to a file, as a folder, or as a parameter's value.
  `/(?:${NAME}|[(（]${NAME}*[)）]){1,200}\\.(?:pdf|docx?|xlsx?|pptx?|html?|jpe?g|png|gif|mp[34]|zip)`,
  `/${CHINESE}+(?=/)`,
  `[?&]\\w+=${CHINESE}+`,
  '\\([\\w%.-]*\\)',
  LETTER,
  '[/#=&+~$@]',
];
const ADDRESS = new RegExp(`(\\b(?:https?://|www\\.)(?:[!'*,.:;?[-^\`{-}]*?(?:${PIECES.join('|')}))+)`, 'i');

/**
 * A text in parts, its web addresses apart. Chinese words may follow an address without a blank, and the punctuation
 * behind it belongs to the sentence.
 */
export const splitLinks = (text: string): TextPart[] =>
  text
    .split(ADDRESS)
    .map((part, at) =>
      at % 2 ? { text: part, link: /^www/i.test(part) ? `https://${part}` : part } : { text: part },
    )
    .filter(({ text: words }) => words);
