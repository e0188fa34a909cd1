/**
 * Writes an entry's count as digits, letters or Roman numerals. The pairs must stay in falling
 * order, as roman takes the first that fits.
 */
const ROMAN: [number, string][] = [
  [10, 'x'],
  [9, 'ix'],
  [5, 'v'],
  [4, 'iv'],
  [1, 'i'],
];

/**
 * 14 gives x, then iv for the remaining 4; at 0 nothing fits and it ends.
 */
function roman(count: number): string {
  const [value, sign] = ROMAN.find(([least]) => least <= count) ?? [];
  return value && sign ? sign + roman(count - value) : '';
}

/** The number before an entry, as its list writes them. */
export function listNumber(count: number, kind: string) {
  const letter = count > 0 && count <= 26 ? String.fromCharCode(96 + count) : String(count);
  // ROMAN has no sign for 40, so digits take over there.
  const numeral = count > 0 && count < 40 ? roman(count) : String(count);
  if (/^(a|lower-(alpha|latin))$/.test(kind)) return `${letter}.`;
  if (/^(A|upper-(alpha|latin))$/.test(kind)) return `${letter.toUpperCase()}.`;
  if (/^(i|lower-roman)$/.test(kind)) return `${numeral}.`;
  if (/^(I|upper-roman)$/.test(kind)) return `${numeral.toUpperCase()}.`;
  return `${count}.`;
}
