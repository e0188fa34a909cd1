import { heldBy } from '../../frame/useKeptState';
import { resumePick, watchPicks, type Pick } from '../../platform/picking';
import { secureStore } from '../../platform/secureStore';
import { getActiveRoutes } from './getActiveRouteName';
import type { LinkTarget } from './matchLink';
import { NavigationService } from './NavigationService';

const KEY = 'keptForm';
/** In milliseconds. */
const LIFE = 60 * 60_000;

interface Kept {
  pages: LinkTarget[];
  pick: Pick;
  at: number;
}

/** The form that shows, and before it the pages that lie under it: its way back leads there. */
function shownPages(pick: Pick): LinkTarget[] | undefined {
  const routes = getActiveRoutes(NavigationService.getState());
  const form = routes.at(-1);
  const kept = heldBy(form?.key ?? '');
  if (!kept && !pick.place) return undefined;
  const around = routes.slice(0, -1).map(({ name }) => name);
  const [, ...pages] = routes.at(-2)?.state?.routes ?? [];
  return pages.map(({ key, name, params }) => ({
    path: [...around, name],
    params: { ...params, ...(key === form?.key && { kept }) },
  }));
}

/** Writes down what a form holds for as long as one of the phone's own windows stands before the app. */
export const keepForms = () =>
  watchPicks({
    async before(pick) {
      const pages = shownPages(pick);
      const kept = pages && JSON.stringify({ pages, pick, at: Date.now() } satisfies Kept);
      // Without it the parent can still pick, on most phones.
      if (kept) await secureStore.setItem(KEY, kept).catch(() => {});
    },
    after: () => secureStore.removeItem(KEY).catch(() => {}),
  });

/** The form that stood open when the system ended the app for a pick, after the pages under it; once. */
export async function takeKeptForm(): Promise<LinkTarget[]> {
  const text = await secureStore.getItem(KEY);
  if (!text) return [];
  await secureStore.removeItem(KEY);
  const { pages, pick, at }: Kept = JSON.parse(text);
  if (Date.now() - at > LIFE) return [];
  resumePick(pick, at);
  return pages;
}
