export const BOXES = 6;

/** The boxes after box `at` changed to `text`, and the box that takes the focus. */
export function typeInBox(boxes: readonly string[], at: number, text: string) {
  const next = boxes.map((character, box) => (box === at ? text : character));
  const lastFilled = next.findLastIndex(character => character !== '');
  const focus = text && at < BOXES - 1 ? Math.min(lastFilled + 1, BOXES - 1) : at;
  return { boxes: next, focus };
}
