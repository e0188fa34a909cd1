import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { createMMKV, type MMKV } from 'react-native-mmkv';

/** As much of the phone's store as the chat service's client uses. */
type Store = Pick<MMKV, 'getString' | 'set' | 'remove' | 'getAllKeys' | 'clearAll' | 'trim'>;

/** An iPhone's backups take along whatever doesn't lie in its cache, and there anybody with the computer can read it. */
function openStore(): Store | undefined {
  try {
    const path = Platform.OS === 'ios' ? `${BlobUtil.fs.dirs.CacheDir}/chat` : undefined;
    return createMMKV({ id: 'chat', ...(path && { path }) });
  } catch {
    return undefined;
  }
}

/** What a full phone doesn't take counts while the app runs: the client opens no chat that it can't write down. */
function makeCache(): Store {
  const store = openStore();
  const unwritten = new Map<string, string>();
  return {
    getString: key => unwritten.get(key) ?? store?.getString(key),
    set(key, value) {
      try {
        store?.set(key, value);
        if (store) return void unwritten.delete(key);
      } catch {}
      unwritten.set(key, String(value));
    },
    remove(key) {
      const wasUnwritten = unwritten.delete(key);
      return !!store?.remove(key) || wasUnwritten;
    },
    getAllKeys: () => [...new Set([...(store?.getAllKeys() ?? []), ...unwritten.keys()])],
    clearAll() {
      unwritten.clear();
      store?.clearAll();
    },
    trim: () => store?.trim(),
  };
}

let cache: Store | undefined;

/** Where the chat service's client keeps the messages, so that a chat opens before the network has answered. */
export const chatCache = () => (cache ??= makeCache()) as MMKV;

/** Forgets the messages, whoever they were for, also when nobody has opened a chat since the start. */
export const clearChatCache = async () => chatCache().clearAll();
