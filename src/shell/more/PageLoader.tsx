import { useEffect, useState } from 'react';
import { Loader, type LoaderProps } from '../../kit/notices/Loader';

const PATIENCE = 60_000;

/**
 * Covers what a page shows until it has loaded, and never its header: the way out stays open. It goes by itself when
 * nobody says that the loading has ended.
 */
export function PageLoader({ isLoading, customLoader }: { isLoading: boolean } & LoaderProps) {
  const [isOverdue, setOverdue] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(setOverdue, PATIENCE, true);
    return () => {
      clearTimeout(timer);
      setOverdue(false);
    };
  }, [isLoading]);
  return <Loader isVisible={isLoading && !isOverdue} customLoader={customLoader} />;
}
