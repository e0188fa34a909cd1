/** A browser shows none. */
export const hideSplash = () => {};
