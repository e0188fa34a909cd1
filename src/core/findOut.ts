import { within } from './async';
import { followSession } from './session';

const TRIES = 3;
const PAUSE = 1000;
/** For all tries together: the parent waits for them on top of the change itself. */
const PATIENCE = 15_000;

/**
 * Asks the backend whether a change was made, and answers what its lost reply would have said; null when it was certainly
 * not made, and undefined or false while that may still come out.
 */
export type FindOut<R> = () => Promise<R | null | undefined>;

/** Looks, before a change is sent, at what stands there, and answers how to find out about the change. */
export type Watch<R> = () => Promise<FindOut<R>>;

/** For what is asked before a change is sent. */
const GLANCE = 5000;

/**
 * Watches for the record that a change makes. It is the parent's if it wasn't there before and if `isHers` finds in it
 * all that she sent, and her as the one who made it where the record says that. In doubt nothing was made; but where
 * nobody could say what was there before, a second record like the one that is there now would be one too many.
 */
export const newRecord =
  <Row extends { ID?: unknown }>(
    look: () => Promise<readonly Row[] | null | undefined>,
    isHers: (row: Row) => boolean,
  ): Watch<Row | false> =>
  async () => {
    const before = await within(GLANCE, look());
    return async () => {
      const now = await look();
      return now && (now.find(row => !before?.some(({ ID }) => ID === row.ID) && isHers(row)) ?? false);
    };
  };

/**
 * A change is sent once, and its reply can be lost when it has long been made. Only when the backend doesn't know of it
 * either is it said to have failed.
 */
export async function orFindOut<R>(change: Promise<R>, findOut: FindOut<R>): Promise<R> {
  try {
    return await change;
  } catch (failure: any) {
    const truth = failure.isUnclear && (await within(PATIENCE, truthOf(findOut)));
    if (truth) return truth;
    throw failure;
  }
}

async function truthOf<R>(findOut: FindOut<R>): Promise<R | null | undefined> {
  for (let tried = 0; tried < TRIES; tried++) {
    if (tried) await new Promise(resolve => setTimeout(resolve, PAUSE));
    const truth = await findOut().catch(() => undefined);
    if (truth || truth === null) return truth;
  }
}

const HOUR = 3_600_000;

interface Unanswered {
  findOut: FindOut<any>;
  sentAt: number;
  isOver: () => boolean;
}

const unanswered = new Map<string, Unanswered>();

/**
 * Sends a change, unless an earlier send of the same one, of which nobody knew what became, proves to have made it.
 * `key` is the same for the same change. As long as nobody can say, one that `makesRecord` isn't sent again: it is given
 * to `send` as `isSent`, to go on finding out.
 */
export async function sendOnce<R, O extends { done?: R; isUnanswered?: boolean }>(
  key: string,
  watch: Watch<R> | undefined,
  send: (findOut?: FindOut<R>, isSent?: boolean) => Promise<O>,
  makesRecord = false,
): Promise<O | { done: R }> {
  for (const [of, { sentAt, isOver }] of unanswered)
    if (isOver() || Date.now() - sentAt > HOUR) unanswered.delete(of);
  const earlier = unanswered.get(key);
  unanswered.delete(key);
  const done: R | null | undefined = earlier && (await within(GLANCE, earlier.findOut()));
  if (done) return { done };
  // What stood there before the first send tells of both.
  const findOut: FindOut<R> | undefined = earlier?.findOut ?? (await watch?.());
  const sent = { sentAt: Date.now(), isOver: followSession() };
  const outcome = await send(findOut, makesRecord && !!earlier && done === undefined);
  if (findOut && outcome.isUnanswered) unanswered.set(key, { findOut, ...sent });
  return outcome;
}
