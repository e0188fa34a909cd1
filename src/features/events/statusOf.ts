import type { EventRecord } from './types';

/** What became of the parent's invitation. */
export const statusOf = ({ eventRsvps }: EventRecord) => eventRsvps?.data?.[0]?.status ?? undefined;

/** The school has called it off. */
export const isCancelled = ({ status, cancellationDate }: EventRecord) =>
  status === 'cancelled' || !!cancellationDate;
