/** Waits for a job, but no longer than `ms`; a failure counts as an end. Says whether it came to a good end in time. */
export async function settleWithin(ms: number, job: Promise<unknown>): Promise<boolean> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<false>(resolve => {
    timer = setTimeout(resolve, ms, false);
  });
  const done = job.then(
    () => true,
    () => false,
  );
  const inTime = await Promise.race([done, limit]);
  clearTimeout(timer);
  return inTime;
}
