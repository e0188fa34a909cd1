export const chatScreens = {
  ActiveChats: () => import('./screens/ActiveChats'),
  GroupChannel: () => import('./screens/GroupChannel'),
};

/** What these screens take besides `Opening`. */
export interface ChatParams {
  GroupChannel: { channelUrl: string };
}
