/** A browser keeps its own copies, and forgets them by its own rules. */
export const forgetKeptFiles = async (): Promise<void> => {};
export const forgetOldFiles = forgetKeptFiles;
