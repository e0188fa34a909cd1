export const homeScreens = {
  HomeFeed: () => import('./screens/HomeFeed'),
};
