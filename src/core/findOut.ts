import { within } from './async';

const TRIES = 3;
const PAUSE = 1000;
/** For all tries together: the parent waits for them on top of the change itself. */
const PATIENCE = 15_000;

/**
 * A change is sent once, and its reply can be lost when it has long been made. `findOut` then asks the backend what is
 * true, and answers what the lost reply would have said; null when the change was certainly not made, and undefined or
 * false while that may still come out. Only after that is the change said to have failed.
 */
export async function orFindOut<R>(
  change: Promise<R>,
  findOut: () => Promise<R | null | undefined>,
): Promise<R> {
  try {
    return await change;
  } catch (failure: any) {
    const truth = failure.isUnclear && (await within(PATIENCE, truthOf(findOut)));
    if (truth) return truth;
    throw failure;
  }
}

async function truthOf<R>(findOut: () => Promise<R | null | undefined>): Promise<R | null | undefined> {
  for (let tried = 0; tried < TRIES; tried++) {
    if (tried) await new Promise(resolve => setTimeout(resolve, PAUSE));
    const truth = await findOut().catch(() => undefined);
    if (truth || truth === null) return truth;
  }
}
