import { createMMKV } from 'react-native-mmkv';

/** Where the chat service's client keeps the messages, so that a chat opens before the network has answered. */
export const chatCache = () => createMMKV({ id: 'chat' });

/** Forgets the messages, whoever they were for, also when nobody has opened a chat since the start. */
export const clearChatCache = async () => chatCache().clearAll();
