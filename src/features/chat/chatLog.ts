import { Platform } from 'react-native';
import { log } from '../../core/log';
import type { ChannelPreview } from './channels';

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
const failure = (text: string, logErr: unknown) => write('error', ofPhone(text), { logErr });

/** Ids, flags and outcomes only: never what people write, what they are called, or what lets them in. */
export const ChatLogger = {
  logConnection: (user: string) => info(`Connecting user ${user} to Sendbird`),
  logConnectionSuccess: (user: string) => info(`User ${user} connected to Sendbird successfully`),
  logConnectionFailure: (user = '', error: unknown) =>
    failure(`Failed to connect user ${user} to Sendbird`, formattedError(error)),
  logMessageSend: (url: string, details?: object) =>
    write('info', `Sending message to channel ${url}: `, { logData: details }),
  logMessageSendSuccess: (url: string, details?: object) =>
    info(`Message sent to channel ${url} successfully: `, details),
  logMessageSendFailure: (url: string, message: object, error: unknown) =>
    failure(`Failed to send message to channel ${url}: `, { error: formattedError(error), message }),
  logChannelCreation: (name: string) => info(`Creating channel: ${name}`),
  logChannelCreationSuccess: (name: string, url: string) =>
    info(`Channel ${name} created successfully with URL: ${url}`),
  logChannelCreationFailure: (name: string, error: unknown) =>
    failure(`Failed to create channel ${name}`, formattedError(error)),
  logChannelPreviewData: ({ url, unreadMessageCount }: ChannelPreview, error?: unknown) =>
    info('Channel preview data', {
      channelData: { url, unreadMessageCount },
      error: formattedError(error),
    }),
  logGeneralError: (message: string, error: unknown) =>
    write('error', message, { logErr: formattedError(error) }),
  logData: (value: unknown, label = '') => info(label, value),
};

/** Where every failure of the chat ends that no caller has to know of. */
export const baseErrorCatch = (error: unknown) => log(String((error as Error)?.message), {}, 'error');
