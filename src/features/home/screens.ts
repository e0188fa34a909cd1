/*
 * Lists the home screens by route name, each with its link path and a loader that imports it when
 * called.
 */
import type { ScreenTable } from '../../core/routes';

export const homeScreens = {
  HomeFeed: { link: 'OVHomeRoutes/HomeFeed', load: () => import('./screens/HomeFeed') },
  CustomWebView: { link: 'OVHomeRoutes/CustomWebView', load: () => import('./screens/CustomWebView') },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface HomeParams {
  CustomWebView: { url: string };
}
