/** Two taps closer than this are a double tap; whoever has seen a new screen takes longer. In milliseconds. */
const QUICK = 400;
/** How far a finger strays between the two, in points. */
const NEAR = 30;

export interface Tap {
  time: number;
  x: number;
  y: number;
}

let last: Tap | undefined;
let isChanged = false;

/** To be called when another screen or window shows, or one has gone. */
export const changeUnderFinger = () => void (isChanged = true);

/** Whether a tap follows the one before as the second half of a double tap does. */
export function isFollowing(tap: Tap): boolean {
  const former = last;
  last = tap;
  return !!former && tap.time - former.time < QUICK && Math.hypot(tap.x - former.x, tap.y - former.y) < NEAR;
}

/** Whether a press was meant for what lay there before: the first half of a double tap has taken it away. */
export function isTapTail(follows: boolean): boolean {
  if (!follows) isChanged = false;
  return isChanged;
}
