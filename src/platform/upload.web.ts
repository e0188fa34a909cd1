export type PickedContent = string | Blob;

export async function putFile(url: string, file: PickedContent, contentType: string): Promise<number> {
  if (!file) throw new Error('No file to upload');
  const body = typeof file === 'string' ? await (await fetch(file)).blob() : file;
  const reply = await fetch(url, { method: 'PUT', headers: { 'Content-Type': contentType }, body });
  return reply.status;
}
