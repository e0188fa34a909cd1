const TRIES = 3;
const PAUSE = 1000;

/**
 * A change is sent once, and its reply can be lost when it has long been made. `findOut` then asks the backend what is
 * true, and answers what the lost reply would have said; null when the change was certainly not made, and undefined
 * while that may still come out. Only after that is the change said to have failed.
 */
export async function orFindOut<R>(
  change: Promise<R>,
  findOut: () => Promise<R | null | undefined>,
): Promise<R> {
  const outcome = await change.then(
    reply => ({ reply, isUnclear: reply === undefined || (reply as unknown) === false }),
    failure => ({ failure, isUnclear: Boolean(failure?.isUnclear) }),
  );
  for (let tried = 0; outcome.isUnclear && tried < TRIES; tried++) {
    if (tried) await new Promise(resolve => setTimeout(resolve, PAUSE));
    const truth = await findOut().catch(() => undefined);
    if (truth) return truth;
    if (truth === null) break;
  }
  if ('failure' in outcome) throw outcome.failure;
  return outcome.reply;
}
