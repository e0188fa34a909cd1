import { Platform } from 'react-native';
import { mimeTypeOf } from './mimeTypes';

/**
 * For tests: a phone's files and the network behind them, as react-native-blob-util has them, and as unkind. A missing
 * file can't be deleted, a lost connection leaves half a file, a silent one never ends, a slow one takes five minutes,
 * a weak one fifty seconds without a word, and a portal answers everything with its page.
 */
export const phone = {
  files: new Map<string, string>(),
  /** When a file was written, if not just now. */
  written: new Map<string, number>(),
  network: 200 as number | 'silent' | 'lost' | 'slow' | 'weak' | 'portal',
  /** How many transfers are under way. */
  busy: 0,
};

const isIPhone = Platform.OS === 'ios';
const home = isIPhone ? '/app' : '/data/app';
const dirs = {
  CacheDir: isIPhone ? `${home}/Library/Caches` : `${home}/cache`,
  DocumentDir: isIPhone ? `${home}/Documents` : `${home}/files`,
  PictureDir: isIPhone ? '' : '/sdcard/app/files/Pictures',
  LegacyDownloadDir: isIPhone ? undefined : '/Download',
};

const failure = (code: string) => Object.assign(new Error(code), { code });
const within = (folder: string) => [...phone.files.keys()].filter(path => path.startsWith(`${folder}/`));

const fs = {
  dirs,
  exists: async (path: string) => phone.files.has(path) || within(path).length > 0,
  async createFile(path: string, content: string) {
    if (phone.files.has(path)) throw failure('EEXIST');
    phone.files.set(path, content);
  },
  writeFile: async (path: string, content: string) => void phone.files.set(path, content),
  async cp(from: string, to: string) {
    if (!phone.files.has(from)) throw failure('ENOENT');
    phone.files.set(to, phone.files.get(from)!);
  },
  async unlink(path: string) {
    const gone = phone.files.has(path) ? [path] : within(path);
    if (!gone.length) throw failure('ENOENT');
    gone.forEach(each => phone.files.delete(each));
  },
  async ls(folder: string) {
    const inside = within(folder);
    if (!inside.length) throw failure('ENOENT');
    return [...new Set(inside.map(path => path.slice(folder.length + 1).split('/')[0]))];
  },
  stat: async (path: string) => ({ lastModified: phone.written.get(path) ?? Date.now() }),
  scanFile: async () => {},
};

function fetch({ path }: { path?: string }, method: string, url: string) {
  // Android's download manager ends the app over these.
  if (!/^https?:/.test(url)) throw new Error('The app has ended');
  const { network } = phone;
  let cancel = () => {};
  let tell = () => {};
  phone.busy++;
  const answer = new Promise<object>((resolve, reject) => {
    cancel = () => reject(new Error('canceled'));
    if (network === 'silent') return;
    const status = typeof network === 'number' ? network : 200;
    const [type, data] = network === 'portal' ? ['text/html', '<html>'] : ['', path];
    const end = () => resolve({ respInfo: { status, headers: { 'Content-Type': type } }, data });
    if (path) phone.files.set(path, network === 'lost' ? 'half' : `body of status ${status}`);
    if (network === 'lost') reject(new Error('Download interrupted.'));
    else if (network === 'weak') setTimeout(end, 50_000);
    else if (network !== 'slow') end();
    else for (let s = 10; s <= 300; s += 10) setTimeout(() => (s < 300 ? tell() : end()), s * 1000);
  }).finally(() => phone.busy--);
  const listen = (isRight: boolean) => (_: object, listener: () => void) => {
    if (isRight) tell = listener;
    return answer;
  };
  return Object.assign(answer, {
    cancel: () => cancel(),
    progress: listen(method === 'GET'),
    uploadProgress: listen(method === 'PUT'),
  });
}

/** The system numbers a name that is taken, before its ending only when the type says the same. */
async function copyToMediaStore(
  { name, mimeType }: { name: string; mimeType: string },
  _: string,
  from: string,
) {
  const ending = mimeTypeOf(name) === mimeType ? /\.[^.]*$/.exec(name)![0] : '';
  const base = name.slice(0, name.length - ending.length);
  let path = `/Download/${name}`;
  for (let count = 1; phone.files.has(path); count++) path = `/Download/${base} (${count})${ending}`;
  await fs.cp(from, path);
  return `content://media${path}`;
}

export default {
  fs,
  MediaCollection: { copyToMediaStore },
  wrap: (path: string) => path,
  config: (options: { path?: string }) => ({
    fetch: (method: string, url: string) => fetch(options, method, url),
  }),
};
