export const healthScreens = {
  Health: () => import('./screens/Health'),
  PastHealthRecords: () => import('./screens/PastHealthRecords'),
  Temperature: () => import('./screens/Temperature'),
  ClassAttendance: () => import('./screens/ClassAttendance'),
};
