import { isPage, whileAlive } from './answers';

export interface Transfer {
  url: string;
  headers: Record<string, string>;
  /** A file of the phone's, to be sent. Without one, the address is fetched. */
  file?: string;
  /** Where what comes is written; else it is dropped. */
  path?: string;
}

/** Sends or fetches one file and resolves to the status of the answer. */
export async function transfer({ url, headers, file, path }: Transfer): Promise<number> {
  const { config, wrap } = (await import('react-native-blob-util')).default;
  const { respInfo, data } = await whileAlive(file ? 'going' : 'coming', alive => {
    const task = file
      ? config({}).fetch('PUT', url, headers, wrap(file))
      : config({ path }).fetch('GET', url, headers);
    const answer = file
      ? task.uploadProgress({ interval: 1000 }, alive)
      : task.progress({ interval: 1000 }, alive);
    return { answer, stop: () => task.cancel() };
  });
  const came: [string, string][] = Object.entries(respInfo.headers ?? {});
  const [, type] = came.find(([name]) => /^content-type$/i.test(name)) ?? [];
  if (data && isPage(type)) throw new Error('A page came in the place of an answer');
  return respInfo.status;
}
