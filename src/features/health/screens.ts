export const healthScreens = {
  Health: () => import('./screens/Health'),
  PastHealthRecords: () => import('./screens/PastHealthRecords'),
  Temperature: () => import('./screens/Temperature'),
  ClassAttendance: () => import('./screens/ClassAttendance'),
};

/** What these screens take besides `Opening`. */
export interface HealthParams {
  ClassAttendance: { CIDate?: string };
}
