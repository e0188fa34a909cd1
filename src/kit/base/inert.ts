/** For a view that a screen reader is to pass over, with all that is in it. */
export const useInert = (isInert: boolean) => ({ 'aria-hidden': isInert });
