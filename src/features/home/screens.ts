export const homeScreens = {
  HomeFeed: () => import('./screens/HomeFeed'),
  CustomWebView: () => import('./screens/CustomWebView'),
};
