/*
 * Gives a browser the same functions as the phone's monitoring, but turns what they are told into
 * entries for `record`. Starting and asking to track do nothing here.
 */
import type { MonitoringSettings } from './monitoring';
import { record } from './recorder';

export const recordLine = (
  level: 'info' | 'warn' | 'error',
  message: string,
  context: Record<string, unknown>,
) => record({ message, context, level });

export const startMonitoring = async (_settings: MonitoringSettings): Promise<void> => {};

/**
 * Without a `currentScreen` the view is the text "undefined".
 */
export const setMonitoringContext = (_userId: string, context: Record<string, unknown>) =>
  record({ view: String(context.currentScreen), context });

const treatments = new Map<string, string>();

/** A screen may ask at every drawing; only a new answer is worth an entry. */
export function recordFlag(flag: string, treatment: string) {
  // The answers "on", "on", "off", "on" make three entries, as only the last answer is compared.
  if (treatments.get(flag) === treatment) return;
  treatments.set(flag, treatment);
  record({ flag, treatment });
}

export const startView = (key: string, name: string) => record({ view: name, key, is: 'started' });

/**
 * Carries no name: the key ties it to the entry of its start.
 */
export const stopView = (key: string) => record({ key, is: 'stopped' });

export const recordUserAction = (type: string, name: string, context: Record<string, unknown>) =>
  record({ userAction: type, name, context });

export const askToTrack = async (): Promise<void> => {};
