export type PickedContent = string | Blob;

const contentOf = async (file: PickedContent) =>
  typeof file === 'string' ? (await fetch(file)).blob() : file;

export async function putFile(url: string, file: PickedContent, contentType: string): Promise<number> {
  if (!file) throw new Error('No file to upload');
  const body = await contentOf(file);
  const reply = await fetch(url, { method: 'PUT', headers: { 'Content-Type': contentType }, body });
  return reply.status;
}

export const asFile = async (file: PickedContent, name: string, type: string) =>
  new File([await contentOf(file)], name, { type });
