/*
 * Sends events, the user's id and timing traces to Firebase. Everything passes through `tell`,
 * which waits for the first paint, does nothing without a Firebase app and swallows errors, so
 * callers never see a failure.
 */
import { getApps } from '@react-native-firebase/app';
import { afterFirstPaint } from './afterFirstPaint';

export interface Trace {
  start(): Promise<void>;
  stop(): Promise<void>;
}

/** A build without the service's configuration file has no such app, and every call to the SDK would raise. */
async function tell(call: () => Promise<unknown>): Promise<void> {
  await afterFirstPaint;
  try {
    if (getApps().length > 0) await call();
  } catch {
    // Nobody waits for these figures.
  }
}

/**
 * Imported on first use, which keeps the SDK out of the start; later calls get the loaded module.
 */
const analytics = () => import('@react-native-firebase/analytics');

export const sendEvent = (name: string, params: Record<string, unknown> = {}) =>
  tell(async () => {
    const { getAnalytics, logEvent } = await analytics();
    await logEvent(getAnalytics(), name, params);
  });

export const setAnalyticsUser = (id: string) =>
  tell(async () => {
    const { getAnalytics, setUserId } = await analytics();
    await setUserId(getAnalytics(), id);
  });

export function makeTrace(name: string): Trace {
  // Set only once the trace is running, so `stop` has an effect only after `start` has finished,
  // and otherwise does nothing.
  let started: { stop(): unknown } | undefined;
  return {
    start: () =>
      tell(async () => {
        const { getPerformance, trace } = await import('@react-native-firebase/perf');
        const running = trace(getPerformance(), name);
        await running.start();
        started = running;
      }),
    stop: () => tell(async () => started?.stop()),
  };
}
