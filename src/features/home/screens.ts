export const homeScreens = {
  HomeFeed: () => import('./screens/HomeFeed'),
  CustomWebView: () => import('./screens/CustomWebView'),
};

/** What these screens take besides `Opening`. */
export interface HomeParams {
  CustomWebView: { url: string };
}
