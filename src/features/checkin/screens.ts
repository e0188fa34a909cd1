export const checkinScreens = {
  CheckInOutHome: () => import('./screens/CheckInOutHome'),
};
