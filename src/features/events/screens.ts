export const eventScreens = {
  Event: () => import('./screens/Events'),
  EventList: () => import('./screens/EventList'),
  EventDetail: () => import('./screens/EventDetail'),
  DetailScreen: () => import('./screens/DetailScreen'),
};
