/** A page has its title for it: "(3) Parents". */
export async function setBadge(count: number): Promise<void> {
  const title = document.title.replace(/^\(\d+\) /, '');
  document.title = count ? `(${count}) ${title}` : title;
}
