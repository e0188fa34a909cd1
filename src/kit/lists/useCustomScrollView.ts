import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { KitConstants } from '../../core/constants/kit';

/** One counter for all lists: a screen resets it through a handler of its own before it fetches page 1 again. */
const pages = { current: KitConstants.PAGE_DEFAULT as number };

export interface PagingOptions {
  /** Without a number it is a refresh: page 1. */
  onPageChangeCB?: (page?: number) => unknown;
  isHeaderAutoHide?: boolean;
}

export function useCustomScrollView({ onPageChangeCB, isHeaderAutoHide }: PagingOptions) {
  const scrollRef = useRef<ScrollView>(null);
  const [isRefreshing, setIsRefreshing] = useState(false);

  const resetPagination = () => void (pages.current = KitConstants.PAGE_DEFAULT);

  return {
    scrollRef,
    isRefreshing,
    currentPage: pages.current,
    resetPagination,

    async onPageChange() {
      pages.current += 1;
      onPageChangeCB?.(pages.current);
    },

    async onPullToRefresh() {
      resetPagination();
      setIsRefreshing(true);
      try {
        await onPageChangeCB?.();
      } finally {
        setIsRefreshing(false);
      }
    },

    onComponentWillBlur() {
      resetPagination();
      if (isHeaderAutoHide) scrollRef.current?.scrollTo({ y: 0, animated: false });
    },
  };
}
