/**
 * A built page is served by the backend itself, on whatever port. Only while developing does Metro serve it,
 * from a port of its own.
 */
export const localBackendOrigin = (configured: string) =>
  __DEV__ || typeof window === 'undefined' ? configured : window.location.origin;
