import { reloadAppAsync } from 'expo';
import { getCalendars } from 'expo-localization';
import { deviceStorage } from './deviceStorage';

const zone = () => getCalendars()[0]?.timeZone;

/** The engine reads the phone's time zone when it starts, and never again. */
const engineZone = zone();

export const hasZoneChanged = () => zone() !== engineZone;

const RESTARTED = 'restartedAt';
/** In milliseconds; a start that follows later was the parent's own. */
const RESTART = 30_000;

/** Starts the app's JavaScript anew, and nothing else of the app. */
export async function restart(): Promise<void> {
  await deviceStorage.setItem(RESTARTED, String(Date.now()));
  await reloadAppAsync('time zone');
}

/** Whether this start is such a one, for which the phone still names the link that once started the app. */
export async function isRestart(): Promise<boolean> {
  const at = await deviceStorage.getItem(RESTARTED);
  if (!at) return false;
  await deviceStorage.removeItem(RESTARTED);
  return Date.now() - Number(at) < RESTART;
}
