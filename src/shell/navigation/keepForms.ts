import { onSignOut } from '../../core/registry';
import { getAuthToken } from '../../core/storage';
import { heldBy } from '../../frame/useKeptState';
import { forgetLostPick, resumePick, watchPicks, type Pick } from '../../platform/picking';
import { secureStore } from '../../platform/secureStore';
import { activeChild } from '../../state/selectors';
import { store } from '../../state/store';
import { getActiveRoutes } from './getActiveRouteName';
import type { LinkTarget } from './matchLink';
import { NavigationService } from './NavigationService';

const KEY = 'keptForm';
/** In milliseconds. */
const LIFE = 60 * 60_000;

interface Form {
  pages: LinkTarget[];
  /** In view at that time: the form is for nobody else. */
  child?: number;
}

interface Kept extends Form {
  pick: Pick;
  at: number;
}

/** The form that shows, and before it the pages that lie under it: its way back leads there. */
function shownPages(pick: Pick, child?: number): LinkTarget[] | undefined {
  const routes = getActiveRoutes(NavigationService.getState());
  const form = routes.at(-1);
  const held = heldBy(form?.key ?? '');
  if (!held && !pick.place) return undefined;
  const around = routes.slice(0, -1).map(({ name }) => name);
  const [, ...pages] = routes.at(-2)?.state?.routes ?? [];
  // A form that lay under it would come back empty: halfway through its steps, or for another child.
  // And of two pages of one name the lower would come back in the upper's place.
  const kept = pages.filter(
    ({ key, name }, at) =>
      (key === form?.key || !heldBy(key ?? '')) && at === pages.findLastIndex(page => page.name === name),
  );
  return kept.map(({ key, name, params }) => ({
    path: [...around, name],
    params: { ...params, ...(held && key === form?.key && { kept: { child, held } }) },
  }));
}

const forget = () => secureStore.removeItem(KEY).catch(() => {});

/** Writes down what a form holds for as long as one of the phone's own windows stands before the app. */
export function keepForms() {
  watchPicks({
    async before(pick) {
      const child = activeChild(store.getState());
      const pages = shownPages(pick, child);
      const kept = pages && JSON.stringify({ pages, child, pick, at: Date.now() } satisfies Kept);
      // Without it the parent can still pick, on most phones.
      if (kept) await secureStore.setItem(KEY, kept).catch(() => {});
    },
    after: forget,
  });
  // The next parent gets neither the form nor its picture.
  onSignOut('kept form', () => {
    forgetLostPick();
    return forget();
  });
}

/**
 * The form that stood open when the system ended the app for a pick, after the pages under it; once. `isPickLost` where
 * nothing goes on with what the parent has chosen.
 */
export async function takeKeptForm(): Promise<(Form & { isPickLost: boolean }) | undefined> {
  const text = await secureStore.getItem(KEY);
  if (!text) return undefined;
  await secureStore.removeItem(KEY);
  const { pages, child, pick, at }: Kept = JSON.parse(text);
  if (Date.now() - at > LIFE || !pages.length || !(await getAuthToken())) return undefined;
  resumePick(pick, at);
  return { pages, child, isPickLost: !pick.options };
}
