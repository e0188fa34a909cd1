import { useEffect } from 'react';

let count = 0;

export const isViewerOpen = () => count > 0;

/** For a viewer of photos: the list under it has to keep its later pages. */
export const useOpenViewer = () =>
  useEffect(() => {
    count++;
    return () => void count--;
  }, []);
