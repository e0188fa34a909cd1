/** Phones read codes by themselves. */
export async function prepareReader() {}
