export const notificationScreens = {
  Notifications: () => import('./screens/Notification'),
};
