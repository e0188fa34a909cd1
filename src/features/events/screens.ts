export const eventScreens = {
  Event: () => import('./screens/Events'),
  EventList: () => import('./screens/EventList'),
  EventDetail: () => import('./screens/EventDetail'),
  DetailScreen: () => import('./screens/DetailScreen'),
  Calendar: () => import('./screens/Calendar'),
  HolidayDetailScreen: () => import('./screens/HolidayDetailScreen'),
  LeaveScreen: () => import('./screens/LeaveScreen'),
  LeaveStatusScreen: () => import('./screens/LeaveStatusScreen'),
};
