/** Only these reach a page: "javascript:" would run inside the app, "file:" would read the phone. */
export const isWebAddress = (address: string): boolean => /^https?:/i.test(address);

/**
 * What a link's text opens. `expand` answers where an address leads after its redirects.
 */
export async function upgradeURL(
  text: string,
  expand: (address: string) => Promise<string>,
): Promise<string> {
  if (text.includes(' ') || !text.includes('.')) return `https://www.google.com/search?q=${encodeURI(text)}`;
  if (text.startsWith('www')) return `https://${text}`;
  if (text.startsWith('http')) return expand(text);
  return `https://www.${text}`;
}
