import type { ScreenTable } from '../../core/routes';

/** The menu and the screens of its own by route; each loads when it is first opened. */
export const moreScreens = {
  MoreOptions: { link: 'OVMoreOptionRoutes/MoreOptions', load: () => import('./MoreOptions') },
  AccountSettings: { link: 'OVMoreOptionRoutes/AccountSettings', load: () => import('./AccountSettings') },
  Support: { link: 'OVMoreOptionRoutes/Support', load: () => import('./Support') },
  AboutUs: { link: 'OVMoreOptionRoutes/AboutUs', load: () => import('./AboutUs') },
  Enrichment: { link: 'OVMoreOptionRoutes/Enrichment', load: () => import('./Enrichment') },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface MoreParams {
  AccountSettings: { message?: string };
}
