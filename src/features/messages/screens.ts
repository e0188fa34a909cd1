import type { BroadcastRecord } from './types';

export const messageScreens = {
  Message: () => import('./screens/Message'),
  MessageDetail: () => import('./screens/MessagePreview'),
};

/** What these screens take besides `Opening`. */
export interface MessageParams {
  /** The app's own pages hold the message already; a link only names it. */
  MessageDetail: { message: BroadcastRecord; broadcastID?: string };
}
