import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppConstants } from '../core/constants/app';
import { isViewerOpen } from '../platform/openViewers';
import type { Owner } from './requests';
import { useReturns } from './useVisits';

interface Source<Data> {
  /**
   * Whose data the screen shows and which of them: the same record that the action gives to `startRequest`. Nothing
   * while the screen doesn't know.
   */
  owner: Owner | undefined;
  /** What the store holds, and whose it is. */
  held: { owner?: unknown; data?: Data };
  /**
   * Fetches a page into the store and resolves to what came; to nothing when it couldn't be had, and the store then
   * stays as it was. An empty list means that there are no more pages.
   */
  load: (page: number) => Promise<object | undefined>;
  /** Whether what is held will do without asking. Unless said, it does once this screen has asked for it. */
  isFresh?: (data: Data) => boolean;
  /** Counts the pages of a list that the screen found in the store. */
  perPage?: number;
}

/** How far the screen has come with one owner's data. */
interface Progress {
  key?: string;
  asking?: 'first' | 'again' | 'more';
  isAnswered?: boolean;
  hasFailed?: boolean;
  page?: number;
  isComplete?: boolean;
  /** The parent has gone beyond the first page herself. */
  hasReadOn?: boolean;
}

const NOTHING: Progress = {};

const MINUTE = 60_000;
/** By then there may be news. Who has read on in a list would lose the place, and has it for longer. */
const keptFor = (hasReadOn?: boolean) => (hasReadOn ? 30 : 2) * MINUTE;
/** Also once the phone's clock was put back. */
const isOlder = (time: number, ms: number) => Math.abs(Date.now() - time) > ms;

/**
 * What a screen shows of fetched data. It asks when it opens and when the owner changes, and once more when the
 * parent comes back, from another page or to the app, to what couldn't be had or has grown old, or is led there by a
 * link. What is shown stays meanwhile, and stays if nothing comes. A screen that is covered, as those of other tabs
 * are, waits for the parent to come back. Only the owner's own data are ever shown.
 */
export function useLoaded<Data>({
  owner,
  held,
  load,
  isFresh,
  perPage = AppConstants.PERPAGE_DEFAULT,
}: Source<Data>) {
  const key = owner && JSON.stringify(owner);
  const isKnown = !!key && JSON.stringify(held.owner) === key;
  const [latest, setProgress] = useState(NOTHING);
  const own = (of: Progress) => (of.key === key ? of : NOTHING);
  const progress = own(latest);
  /** Ahead of what is drawn: a list that has just begun anew asks for more with the functions that it had before. */
  const reached = useRef(NOTHING);
  const advance = (by: Progress) => setProgress((reached.current = { ...own(reached.current), ...by, key }));
  const pagesHeld = () =>
    own(reached.current).page ?? Math.ceil((Array.isArray(held.data) ? held.data.length : 0) / perPage);
  /** The request under way; an earlier one counts no more. */
  const running = useRef<{ start: number }>(undefined);
  const shown = useRef<string>(undefined);
  /** When the first page was asked for that is held. */
  const askedAt = useRef(0);
  const hasMissedVisit = useRef(false);

  async function ask(page: number, asking: Progress['asking'], isFilling = false) {
    // Whoever still holds the functions of a former owner's screen means nothing by it.
    if (!key || key !== shown.current) return;
    const request = (running.current = { start: Date.now() });
    advance({ asking, isAnswered: false });
    let came: object | undefined;
    try {
      came = await load(page);
    } finally {
      if (request === running.current) {
        running.current = undefined;
        const before = own(reached.current);
        const isComplete = Array.isArray(came) && !came.length;
        const hasReadOn = page > 1 && (before.hasReadOn || (!isFilling && (page > 2 || !isComplete)));
        if (came && page === 1) askedAt.current = request.start;
        if (!came) hasMissedVisit.current = false;
        // A visit that brought nothing leaves the list as it was, its end too.
        const hasFailed = !came && (asking !== 'first' || !before.page || before.hasFailed);
        const outcome = { asking: undefined, isAnswered: true, hasFailed };
        advance({ ...(came && { page, isComplete, hasReadOn }), ...outcome });
      }
    }
  }

  const willDo = () => isKnown && (isFresh && held.data !== undefined ? isFresh(held.data) : !!progress.page);
  const navigation = use(NavigationContext);
  function come({ isReturn = false, byLink = false } = {}) {
    if (navigation?.isFocused() === false) return;
    // A request that was under way when the app was put away may never be answered.
    if (running.current && !isOlder(running.current.start, MINUTE)) {
      hasMissedVisit.current = true;
      return;
    }
    // An open viewer may show a photo of a later page.
    if (isReturn && !byLink && isKnown && isViewerOpen() && pagesHeld() > 1) return;
    const { hasReadOn } = progress;
    const isOld = byLink || isOlder(askedAt.current, keptFor(hasReadOn));
    if (isOld || !(isReturn && hasReadOn ? isKnown : willDo())) void ask(1, 'first');
  }
  const visit = useEffectEvent(() => come());
  const begin = useEffectEvent(() => {
    running.current = undefined;
    shown.current = key;
    askedAt.current = willDo() ? Date.now() : 0;
    visit();
  });
  useEffect(() => begin(), [key]);
  useEffect(() => navigation?.addListener('focus', () => visit()), [navigation]);
  useReturns(byLink => come({ isReturn: true, byLink }));
  // A page above this one may have asked for the same list, and the store has dropped the answer to this one's request.
  const catchUp = useEffectEvent(() => {
    if (running.current || !hasMissedVisit.current) return;
    hasMissedVisit.current = false;
    if (!isKnown) visit();
  });
  useEffect(() => catchUp(), [latest]);

  // An empty list of an earlier visit may have entries by now.
  const isAskedAnew = progress.asking === 'first' && Array.isArray(held.data) && !held.data.length;
  return {
    /** Only what is known may be called empty. */
    state:
      isKnown && !isAskedAnew
        ? ('known' as const)
        : progress.isAnswered
          ? ('failed' as const)
          : ('loading' as const),
    data: isKnown ? held.data : undefined,
    /** Page 1 is on its way because the parent asked for it: the spinner above the list. */
    isReloading: isKnown && progress.asking === 'again',
    /** The spinner at the foot of the list. */
    isLoadingMore: progress.asking === 'more',
    /** Whether the list may go on. After a failure only the parent asks again. */
    nextPage:
      !isKnown || progress.isComplete
        ? ('none' as const)
        : progress.asking
          ? ('loading' as const)
          : progress.hasFailed
            ? ('failed' as const)
            : ('possible' as const),
    reload: () => ask(1, 'again'),
    /** For the end of the list, as often as the parent gets there. A page that failed is asked for again. */
    async loadMore(how?: { isFilling?: boolean }) {
      if (!isKnown || own(reached.current).isComplete || running.current) return;
      await ask(pagesHeld() + 1, 'more', how?.isFilling);
    },
  };
}
