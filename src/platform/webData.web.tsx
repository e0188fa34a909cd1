/** A page may only touch what its own site keeps. */
export async function clearWebData(): Promise<void> {
  for (const cookie of document.cookie.split('; ')) {
    document.cookie = `${cookie.split('=')[0]}=; path=/; max-age=0`;
  }
}

export const WebDataCleaner = (_: { sites: string[] }) => null;
