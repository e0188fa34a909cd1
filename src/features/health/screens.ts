/*
 * Ties the names of the health screens to their link patterns and loads each screen's module only
 * when its load is called.
 */
import type { ScreenTable } from '../../core/routes';

export const healthScreens = {
  Health: { link: 'OVMoreOptionRoutes/Health/:childID', load: () => import('./screens/Health') },
  PastHealthRecords: {
    link: 'OVMoreOptionRoutes/PastHealthHistory',
    load: () => import('./screens/PastHealthRecords'),
  },
  Temperature: { link: 'OVMoreOptionRoutes/Temperature', load: () => import('./screens/Temperature') },
  ClassAttendance: {
    link: 'OVMoreOptionRoutes/ClassAttendance/:childID/:CIDate?',
    load: () => import('./screens/ClassAttendance'),
  },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface HealthParams {
  /**
   * Optional, as the link's `:CIDate?` is: without it the screen opens on today's month.
   */
  ClassAttendance: { CIDate?: string };
}
