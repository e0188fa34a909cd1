/** A phone's windows keep their touches and their fields' focus by themselves. */
export const ownPresses = {};
