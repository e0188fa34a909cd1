import { own } from './tables/en/own';

/** Texts by group and key; a group may hold further groups. */
export type TranslationTable = { [key: string]: string | TranslationTable };

export type TextOptions = { defaultValue?: string | false; [placeholder: string]: unknown };

let installed: TranslationTable = {};
const results = new Map<string, unknown>();

/** Replaces every text of the app. What is on screen changes only when it is drawn again. */
export function installTexts(table: TranslationTable) {
  installed = table;
  results.clear();
}

/** The texts for an app that brings none of its own. */
export function installUnlessThere(table: TranslationTable) {
  if (!Object.keys(installed).length) installTexts(table);
}

/** Gives a table, installed or not, further groups. */
export function addTexts(table: TranslationTable, more: TranslationTable) {
  Object.assign(table, more);
  results.clear();
}

/** The text for a key such as "common.cancel", with its `{{placeholders}}` filled from the options. */
export function t(key: string, options: TextOptions & { defaultValue: false }): string | false;
export function t(key: string, options?: TextOptions): string;
export function t(key: string, options?: TextOptions): unknown {
  const call = options ? key + JSON.stringify(options) : key;
  if (!results.has(call)) {
    const text = find(key);
    results.set(
      call,
      typeof text === 'string' ? fill(text, options) : (text ?? options?.defaultValue ?? wordsOf(key)),
    );
  }
  return results.get(call);
}

export type Translate = typeof t;

/** Own members only: keys are also made from what a server says, and "constructor" is no text of ours. */
const ownMember = (record: unknown, name: string): unknown =>
  typeof record === 'object' && record && Object.hasOwn(record, name)
    ? (record as Record<string, unknown>)[name]
    : undefined;

const find = (key: string) => {
  const path = key.split('.');
  return path.reduce<unknown>(ownMember, installed) ?? path.reduce<unknown>(ownMember, own);
};

/** One pass, so that a value may itself hold a placeholder, to be filled later. */
const fill = (text: string, values?: TextOptions) =>
  text.replace(/( ?)\{\{(\w+)\}\}/g, (_, blank, name) => {
    const value = ownMember(values, name);
    return value == null ? '' : `${blank}${value}`;
  });

/** A key without a text still tells a parent something: "common.addSticker" reads "Add Sticker". */
function wordsOf(key: string) {
  const words = key
    .slice(key.lastIndexOf('.') + 1)
    .replace(/_/g, ' ')
    .replace(/([a-z])([A-Z])/g, '$1 $2');
  return words.charAt(0).toUpperCase() + words.slice(1);
}
