import type { Media } from './download';
import { transfer } from './transfer.web';

export const isAddedToPhotos = (_media: Media): boolean => false;

export async function saveMedia(media: Media, _stamp: string, _directly: boolean): Promise<void> {
  await saveDocument(media.url, media.fileName);
}

export async function saveAttachment(
  url: string,
  fileName: string,
): Promise<'photos' | 'documents' | undefined> {
  await saveDocument(url, fileName);
  return 'documents';
}

/** Chromium drops, without a word, what goes beyond ten downloads a second. In milliseconds. */
const APART = 150;
let lastTurn = Promise.resolve();

function turn(): Promise<void> {
  const mine = lastTurn;
  lastTurn = mine.then(() => new Promise(resolve => setTimeout(resolve, APART)));
  return mine;
}

/** Fetched first, so that an error page never passes for the document. */
export async function saveDocument(url: string, fileName: string): Promise<string> {
  // An empty address is that of the app's own page.
  if (!url) throw new Error('No address');
  const { status, content } = await transfer({ url, headers: { 'Cache-Control': 'no-cache' } });
  if (status !== 200) throw new Error(`Unexpected response status: ${status}`);
  const address = URL.createObjectURL(content);
  await turn();
  const link = document.createElement('a');
  link.href = address;
  link.download = fileName;
  link.click();
  // The browser reads the address after the click has returned.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
  return fileName;
}
