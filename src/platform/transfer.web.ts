/*
 * Sends or fetches one file with an XMLHttpRequest, which reports progress in both directions to
 * `whileAlive`, and answers with the status and the content.
 */
import { isPage, whileAlive } from './answers';

interface Transfer {
  url: string;
  headers: Record<string, string>;
  /** What is to be sent. Without it, the address is fetched. */
  file?: Blob;
}

/** `fetch` tells of no bytes that were sent. */
export async function transfer({ url, headers, file }: Transfer): Promise<{ status: number; content: Blob }> {
  const request = new XMLHttpRequest();
  request.open(file ? 'PUT' : 'GET', url);
  request.responseType = 'blob';
  for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
  await whileAlive(file ? 'going' : 'coming', alive => {
    // Set before `send`, so that no early progress is missed.
    request.upload.onprogress = request.onprogress = alive;
    const answer = new Promise((resolve, reject) => {
      // `load` comes for a 404 or 500 as well, so the caller has to look at the status.
      request.onload = resolve;
      request.onerror = request.onabort = () => reject(new Error('Failed to fetch'));
      request.send(file);
    });
    return { answer, stop: () => request.abort() };
  });
  const { status, response: content } = request;
  // An empty body passes, whatever type it claims.
  if (content.size && isPage(content.type)) throw new Error('A page came in the place of an answer');
  return { status, content };
}
