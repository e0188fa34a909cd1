/*
 * Registers the two journal screens with their link patterns, and imports the code of each only
 * when its load function is called.
 */
import type { ScreenTable } from '../../core/routes';

export const careJournalScreens = {
  CareJournal: {
    link: 'OVMoreOptionRoutes/CareJournal/:tabId?/:childId?/:date?',
    load: () => import('./screens/CareJournal'),
  },
  CreateCareJournal: {
    link: 'OVMoreOptionRoutes/CreateCareJournal/:type?/:childId',
    load: () => import('./screens/CreateCareJournal'),
  },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface CareJournalParams {
  CareJournal: { tabId?: string | number; date?: string };
  /**
   * The type is optional in the link too, but the child is not.
   */
  CreateCareJournal: { type?: string | number };
}
