/** Where files lie in passing, out of an iPhone's backups. What is left there goes with the sign-out. */
export const PASSING = 'Passing';

/** As addresses, the phone takes paths only encoded. */
export const addressOf = (path: string) => `file://${path.split('/').map(encodeURIComponent).join('/')}`;

const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

let count = 0;

/** A path in a folder of its own, so that a file can have the name that it shall keep. */
export async function passingPath(fileName: string): Promise<string> {
  const { fs } = (await import('react-native-blob-util')).default;
  return `${fs.dirs.CacheDir}/${PASSING}/${Date.now()}-${++count}/${fileName}`;
}

export async function forgetPassing(path: string): Promise<void> {
  const { fs } = (await import('react-native-blob-util')).default;
  await fs.unlink(folderOf(path)).catch(() => {});
}

/** Forgets what a package keeps in the phone's cache under this name. */
export async function forgetCached(name: string): Promise<void> {
  const { fs } = (await import('react-native-blob-util')).default;
  await fs.unlink(`${fs.dirs.CacheDir}/${name}`).catch(() => {});
}
