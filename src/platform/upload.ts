import { transfer } from './transfer';

/** The location of a local file; in a browser also the picked file itself. */
export type PickedContent = string | Blob;

/** PUTs a local file and resolves to the status of the answer. */
export async function putFile(url: string, file: PickedContent, contentType: string): Promise<number> {
  if (typeof file !== 'string' || !file) throw new Error('No file to upload');
  const { default: BlobUtil } = await import('react-native-blob-util');
  const path = file.replace('file://', '');
  // Some pickers hand out an encoded location ("my%20bill.pdf"), others a plain one.
  const plainPath = (await BlobUtil.fs.exists(path)) ? path : decodeURIComponent(path);
  return transfer({ url, headers: { 'Content-Type': contentType }, file: plainPath });
}

/** A local file as the chat's client wants it. */
export const asFile = async (file: PickedContent, name: string, type: string) =>
  typeof file === 'string' ? { uri: file, name, type } : file;
