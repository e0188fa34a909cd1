import type { ScreenTable } from '../../core/routes';
import type { BroadcastRecord } from './types';

export const messageScreens = {
  Message: { link: 'OVMessageRoutes/Message', load: () => import('./screens/Message') },
  MessageDetail: {
    link: 'OVMessageRoutes/MessageDetail/:childID/:broadcastID',
    load: () => import('./screens/MessagePreview'),
  },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface MessageParams {
  /** The app's own pages hold the message already; a link only names it. */
  MessageDetail: { message: BroadcastRecord; broadcastID?: string };
}
