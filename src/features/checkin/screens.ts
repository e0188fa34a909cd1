export const checkinScreens = {
  CheckInOutHome: () => import('./screens/CheckInOutHome'),
  CheckInCheckOutSuccess: () => import('./screens/CheckInCheckOutSuccess'),
};
