/*
 * Gives each chat screen its link and a function that imports it when called; `channelUrl` in the
 * link is the parameter typed in `ChatParams`.
 */
import type { ScreenTable } from '../../core/routes';

export const chatScreens = {
  ActiveChats: {
    link: 'OVMoreOptionRoutes/ParentInteraction/ActiveChats',
    load: () => import('./screens/ActiveChats'),
  },
  GroupChannel: {
    link: 'OVMoreOptionRoutes/ParentInteraction/GroupChannel/:channelUrl',
    load: () => import('./screens/GroupChannel'),
  },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface ChatParams {
  GroupChannel: { channelUrl: string };
}
