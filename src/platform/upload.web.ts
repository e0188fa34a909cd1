/*
 * Uploads a picked file in a browser and wraps one for the chat's client: a string is fetched into
 * a `Blob` first, while a `Blob` goes through as it is.
 */
import { transfer } from './transfer.web';

export type PickedContent = string | Blob;

const contentOf = async (file: PickedContent) =>
  typeof file === 'string' ? (await fetch(file)).blob() : file;

export async function putFile(url: string, file: PickedContent, contentType: string): Promise<number> {
  if (!file) throw new Error('No file to upload');
  const headers = { 'Content-Type': contentType };
  return (await transfer({ url, headers, file: await contentOf(file) })).status;
}

export const asFile = async (file: PickedContent, name: string, type: string) =>
  new File([await contentOf(file)], name, { type });
