export const chatScreens = {
  ActiveChats: () => import('./screens/ActiveChats'),
  GroupChannel: () => import('./screens/GroupChannel'),
};
