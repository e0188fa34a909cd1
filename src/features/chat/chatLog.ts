import { Platform } from 'react-native';
import { log } from '../../core/log';

/** An error as the log keeps it; nothing for none, or for a blank text. */
function formattedError(error: unknown): object | undefined {
  if (error === undefined || error === null || (typeof error === 'string' && !error.trim())) return undefined;
  if (typeof error !== 'object') return { message: String(error) };
  const { message, stack } = error as Error;
  return { message: message || 'An error occurred', stack: stack || 'No stack trace available' };
}

function write(level: 'info' | 'error', message: string, context: object) {
  // An error in the console would mean that the app itself is broken.
  console[level === 'info' ? 'info' : 'warn'](message);
  log(message, context, level);
}

const ofPhone = (text: string) => `[Platform: ${Platform.OS}]: ${text}`;
const info = (text: string, logData?: unknown) => write('info', ofPhone(text), { logData });

/** Ids, flags and outcomes only: never what people write, what they are called, or what lets them in. */
export const ChatLogger = {
  logConnection: (user: string) => info(`Connecting user ${user} to Sendbird`),
  logConnectionSuccess: (user: string) => info(`User ${user} connected to Sendbird successfully`),
  logMessageSend: (url: string, details?: object) =>
    write('info', `Sending message to channel ${url}: `, { logData: details }),
  logChannelCreation: (category: number) => info(`Creating channel of category ${category}`),
  logGeneralError: (message: string, error: unknown) =>
    write('error', message, { logErr: formattedError(error) }),
  logData: (value: unknown, label = '') => info(label, value),
};

/** Where every failure of the chat ends that no caller has to know of. */
export const baseErrorCatch = (error: unknown) => log(String((error as Error)?.message), {}, 'error');
