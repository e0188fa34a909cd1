/** A browser hides other sites' replies, and its frame follows redirects by itself. */
export const expandUrl = async (address: string): Promise<string> => address;
