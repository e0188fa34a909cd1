import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FlatListProps } from 'react-native';

export interface NextPage {
  nextPage: 'none' | 'loading' | 'failed' | 'possible';
  loadMore: (how?: { isFilling?: boolean }) => unknown;
}

/** A list draws its rows bit by bit, and its height follows. */
const SETTLED = 150;

/**
 * Nobody can scroll to the end of a list that is shorter than its window: it asks for the next page by itself, one at a
 * time, until there is something to scroll. Pages that come at once are told apart by their `turn`.
 */
export function useFilledWindow({ nextPage, loadMore }: Partial<NextPage>, isEmpty: boolean, turn?: unknown) {
  const heights = useRef({ list: 0, content: 0 });
  const [isShort, setShort] = useState(false);
  const measure = (changed: Partial<typeof heights.current>) => {
    const { list, content } = Object.assign(heights.current, changed);
    setShort(list > 0 && content <= 1.3 * list);
  };

  const ask = useEffectEvent(() => void loadMore?.({ isFilling: true }));
  const isWanted = (isShort || isEmpty) && nextPage === 'possible';
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => ask(), SETTLED);
    return () => clearTimeout(timer);
  }, [isWanted, turn]);

  return {
    onLayout: ({ nativeEvent }) => measure({ list: nativeEvent.layout.height }),
    onContentSizeChange: (_, content) => measure({ content }),
  } satisfies Partial<FlatListProps<unknown>>;
}
