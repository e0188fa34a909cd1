/** How many of the app's windows stand over its screen. The kit counts them, for those who don't know the kit. */
export const openWindows = { count: 0 };
