/** A browser does it by itself; ours would also take the focus from the input that was tapped. */
export const tapAway = {};
