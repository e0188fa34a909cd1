/**
 * Does nothing when run; the empty export makes it a module.
 */
export {};
