interface Settled<V> {
  fulfilled?: V[];
  rejected?: unknown[];
}

export const PromiseUtil = {
  /** Waits for all, whatever becomes of each. What is no list at all gives the text of the complaint. */
  async allSettled<V>(results: readonly (V | PromiseLike<V>)[]): Promise<Settled<Awaited<V>> | string> {
    try {
      if (results.length === 0) return {};
      const outcomes = await Promise.allSettled(results);
      return {
        fulfilled: outcomes.flatMap(outcome => (outcome.status === 'fulfilled' ? [outcome.value] : [])),
        rejected: outcomes.flatMap(outcome => (outcome.status === 'rejected' ? [outcome.reason] : [])),
      };
    } catch (error) {
      return (error as Error).message;
    }
  },
};
