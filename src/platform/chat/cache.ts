import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { createMMKV } from 'react-native-mmkv';

/**
 * Where the chat service's client keeps the messages, so that a chat opens before the network has answered. An iPhone's
 * backups take along whatever doesn't lie in its cache, and there anybody with the computer can read it.
 */
export const chatCache = () =>
  createMMKV({ id: 'chat', ...(Platform.OS === 'ios' && { path: `${BlobUtil.fs.dirs.CacheDir}/chat` }) });

/** Forgets the messages, whoever they were for, also when nobody has opened a chat since the start. */
export const clearChatCache = async () => chatCache().clearAll();
