/** Phones need no help with these. */
export const asInBrowsers = {};
