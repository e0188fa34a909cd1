/*
 * Ties the notification screen to its link and loads it on demand.
 */
import type { ScreenTable } from '../../core/routes';

export const notificationScreens = {
  Notifications: { link: 'OVNotificationRoutes/Notifications', load: () => import('./screens/Notification') },
} satisfies ScreenTable;
