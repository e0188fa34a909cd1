import type { Data } from './types';

/** A code's id hangs on its names alone, so that no two categories share one, whatever is added to them. */
export const codeId = (category: string, label: string) =>
  [...`${category}/${label}`].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 999_983, 7) + 1;

/** A category's entries, which are kept as {label: description}. */
export const codesOf = (data: Data, category: string) =>
  Object.entries(data.categories[category] ?? {}).map(([label, description]) => ({
    ID: codeId(category, label),
    label,
    description,
  }));
