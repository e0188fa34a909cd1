/** What a job resolves to; nothing when it fails or takes longer than `ms`. */
export async function within<R>(ms: number, job: Promise<R>): Promise<R | undefined> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<undefined>(resolve => {
    timer = setTimeout(resolve, ms, undefined);
  });
  const result = await Promise.race([job.catch(() => undefined), limit]);
  clearTimeout(timer);
  return result;
}

/** Waits for a job, but no longer than `ms`; a failure counts as an end. Says whether it came to a good end in time. */
export const settleWithin = async (ms: number, job: Promise<unknown>): Promise<boolean> =>
  (await within(
    ms,
    job.then(() => true),
  )) === true;

/** Runs a job for each entry, a few at a time. The results stand in the order of the entries. */
export async function eachOf<Entry, R>(
  entries: readonly Entry[],
  atOnce: number,
  run: (entry: Entry) => Promise<R>,
): Promise<R[]> {
  const results: R[] = [];
  let next = 0;
  const work = async () => {
    while (next < entries.length) {
      const at = next++;
      results[at] = await run(entries[at]);
    }
  };
  await Promise.all(Array.from({ length: atOnce }, work));
  return results;
}
