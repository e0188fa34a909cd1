/** How long a closed window stands in the way of the next at the longest, in milliseconds. */
export const windowPause = 0;
