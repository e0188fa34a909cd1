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
