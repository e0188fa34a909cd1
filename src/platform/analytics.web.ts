/*
 * In the browser events go to the recorder, while user ids and traces are accepted and dropped.
 */
import type { Trace } from './analytics';
import { record } from './recorder';

export const sendEvent = async (name: string, params: Record<string, unknown> = {}): Promise<void> =>
  record({ action: name, params });

export const setAnalyticsUser = async (_id: string): Promise<void> => {};

export const makeTrace = (_name: string): Trace => ({ start: async () => {}, stop: async () => {} });
