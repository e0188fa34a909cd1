/** Where an address leads after its redirects. */
export const expandUrl = async (address: string): Promise<string> => (await fetch(address)).url;
