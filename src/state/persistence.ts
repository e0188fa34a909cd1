import { PRIVATE_SLICES, withoutPrivate } from '../core/privacy';
import { isDeviceUpToDate } from '../core/storage';
import { deviceStorage } from '../platform/deviceStorage';
import { slices } from './reducer';
import type { Slice } from './slice';

// Marks of running requests. None of those outlives the app, so a restored mark would spin for ever.
const marks = new Set(['loading', 'isLoading', 'allChildByParentLoading']);

const kept = Object.entries<Slice>(slices).filter(
  ([name, { stored }]) => stored !== false && !PRIVATE_SLICES.includes(name),
);

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);

/** Goes up with each change that makes the shape of a stored slice another one. */
const VERSION = 2;

/** A stored slice, or nothing when this version can't read it: the app then goes on with the initial value. */
async function restore(key: string, initial: unknown) {
  try {
    const { version, slice: stored } = JSON.parse((await deviceStorage.getItem(key)) ?? '{}');
    if (version !== VERSION) return undefined;
    if (isRecord(initial)) return isRecord(stored) ? { ...(initial as object), ...stored } : undefined;
    return Array.isArray(stored) === Array.isArray(initial) && typeof stored === typeof initial
      ? stored
      : undefined;
  } catch {
    return undefined;
  }
}

/** What the device holds of each slice, so that a start doesn't write back all that it has just read. */
const written: Record<string, unknown> = {};

/** One entry a slice: on Android an entry over 2 MB can't be read back, and a change writes only what it changed. */
export const sliceStorage = {
  async getItem(root: string) {
    if (!(await isDeviceUpToDate())) return {};
    const restored = await Promise.all(
      kept.map(async ([name, { initial }]) => [name, await restore(`${root}:${name}`, initial)] as const),
    );
    return Object.assign(written, Object.fromEntries(restored.filter(([, slice]) => slice !== undefined)));
  },

  async setItem(root: string, state: Record<string, unknown>) {
    await Promise.all(
      kept.map(async ([name, { stored }]) => {
        const slice = state[name];
        if (slice === written[name]) return;
        written[name] = slice;
        const key = `${root}:${name}`;
        const text = JSON.stringify(
          { version: VERSION, slice: stored ? stored(slice) : slice },
          (member, value) => (marks.has(member) ? undefined : withoutPrivate(member, value)),
        );
        // An older copy must not come back in place of what the device had no room for.
        await deviceStorage.setItem(key, text).catch(() => deviceStorage.removeItem(key));
      }),
    );
  },

  removeItem: (root: string) => deviceStorage.multiRemove(kept.map(([name]) => `${root}:${name}`)),
};
