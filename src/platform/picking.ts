import { Platform } from 'react-native';

/** What the phone's own window was opened for. */
export interface Pick {
  /** The part of the form that waits for the picture. */
  place?: string;
  options?: object;
}

const watcher = { before: async (_pick: Pick) => {}, after: async () => {} };

/** Hears of each of the phone's own windows for which Android may end the app: before it opens, and when it has gone. */
export const watchPicks = (own: typeof watcher) => void Object.assign(watcher, own);

export async function whilePicking<T>(pick: Pick, open: () => Promise<T>): Promise<T> {
  if (Platform.OS !== 'android') return open();
  await watcher.before(pick);
  try {
    return await open();
  } finally {
    void watcher.after();
  }
}

let lost: (Pick & { at: number }) | undefined;

/** A pick that began `at` a time, and during which the system ended the app. */
export const resumePick = (pick: Pick, at: number) => void (lost = { ...pick, at });

export const forgetLostPick = () => void (lost = undefined);

/** That pick, once, if it was for this place. */
export function takeLostPick(place: string) {
  const pick = lost?.place === place ? lost : undefined;
  if (pick) lost = undefined;
  return pick;
}
