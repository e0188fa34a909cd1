import { heldBy } from '../../frame/useKeptState';
import { resumePick, watchPicks, type Pick } from '../../platform/picking';
import { secureStore } from '../../platform/secureStore';
import { getActiveRoutes } from './getActiveRouteName';
import type { LinkTarget } from './matchLink';
import { NavigationService } from './NavigationService';

const KEY = 'keptForm';
/** In milliseconds. */
const LIFE = 60 * 60_000;

interface KeptForm extends LinkTarget {
  pick: Pick;
  at: number;
}

/** The way to the screen that shows, and what it was opened with. */
function shownForm(pick: Pick): LinkTarget | undefined {
  const routes = getActiveRoutes(NavigationService.getState());
  const { key = '', params } = routes.at(-1) ?? {};
  const kept = heldBy(key);
  if (!kept && !pick.place) return undefined;
  return { path: routes.map(({ name }) => name), params: { ...params, kept } };
}

/** Writes down what a form holds for as long as one of the phone's own windows stands before the app. */
export const keepForms = () =>
  watchPicks({
    async before(pick) {
      const form = shownForm(pick);
      const kept = form && JSON.stringify({ ...form, pick, at: Date.now() } satisfies KeptForm);
      // Without it the parent can still pick, on most phones.
      if (kept) await secureStore.setItem(KEY, kept).catch(() => {});
    },
    after: () => secureStore.removeItem(KEY).catch(() => {}),
  });

/** The form that stood open when the system ended the app for a pick, once. */
export async function takeKeptForm(): Promise<LinkTarget | undefined> {
  const text = await secureStore.getItem(KEY);
  if (!text) return undefined;
  await secureStore.removeItem(KEY);
  const { path, params, pick, at }: KeptForm = JSON.parse(text);
  if (Date.now() - at > LIFE) return undefined;
  resumePick(pick, at);
  return { path, params };
}
