import { useState, type RefObject } from 'react';
import { useOnce } from '../../../kit/base/useOnce';
import { useFilledWindow } from '../../../kit/lists/useFilledWindow';

interface SheetPages {
  /** The last page that came. */
  pageRef: RefObject<number>;
  count: number;
  canLoadMore: boolean;
  /** Without a page it is the first load. */
  ask: (page?: number) => unknown;
}

/**
 * The pages of a list in a sheet. One that fits its sheet can't be scrolled to its end, and on an Android not even be
 * pulled there: it asks for the next page by itself, for as long as each brings more. A page that failed is asked for
 * again.
 */
export function useSheetPages({ pageRef, count, canLoadMore, ask }: SheetPages) {
  const [last, setLast] = useState({ hasCome: false, countBefore: 0 });

  const load = async (page?: number) => {
    const countBefore = page && page > 1 ? count : 0;
    setLast({ hasCome: false, countBefore });
    try {
      await (page ? ask(page) : ask());
    } catch {
      return; // Told by the owner already.
    }
    if (page) pageRef.current = page;
    setLast({ hasCome: true, countBefore });
  };
  const [loadNext] = useOnce(() => load(pageRef.current + 1));

  const isWanted = canLoadMore && last.hasCome && count > last.countBefore;
  const filling = useFilledWindow(
    { nextPage: isWanted ? 'possible' : 'none', loadMore: loadNext },
    false,
    last,
  );
  return { load, loadNext, filling };
}
