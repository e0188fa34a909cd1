/** The menu and the screens of its own by route; each loads when it is first opened. */
export const moreScreens = {
  MoreOptions: () => import('./MoreOptions'),
  AccountSettings: () => import('./AccountSettings'),
  Support: () => import('./Support'),
  AboutUs: () => import('./AboutUs'),
  Enrichment: () => import('./Enrichment'),
};

/** What these screens take besides `Opening`. */
export interface MoreParams {
  AccountSettings: { message?: string };
}
