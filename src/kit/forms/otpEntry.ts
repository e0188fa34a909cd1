export const BOXES = 6;

/** What a box is given: one character, typed over the old one, or several that were pasted or suggested. */
function enteredIn(held: string, text: string): string {
  const characters = text.replace(/[^\p{L}\p{N}]/gu, '');
  return held && characters.length === 2 ? characters.replace(held, '') : characters;
}

/** The boxes after box `at` changed to `text`, and the box that takes the focus. */
export function typeInBox(boxes: readonly string[], at: number, text: string) {
  const entered = enteredIn(boxes[at], text);
  // A whole code fills all boxes, whichever took it.
  const first = entered.length >= BOXES ? 0 : at;
  const next = boxes.map((character, box) =>
    box === at && !entered ? '' : (entered[box - first] ?? character),
  );
  const lastFilled = next.findLastIndex(character => character !== '');
  const focus = entered && at < BOXES - 1 ? Math.min(lastFilled + 1, BOXES - 1) : at;
  return { boxes: next, focus };
}
