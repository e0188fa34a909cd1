export const messageScreens = {
  Message: () => import('./screens/Message'),
  MessageDetail: () => import('./screens/MessagePreview'),
};
