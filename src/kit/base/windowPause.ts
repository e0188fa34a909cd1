/** How long a closed window still stands in the way of the next, in milliseconds. */
export const windowPause = 0;
