export const careJournalScreens = {
  CareJournal: () => import('./screens/CareJournal'),
  CreateCareJournal: () => import('./screens/CreateCareJournal'),
};

/** What these screens take besides `Opening`. */
export interface CareJournalParams {
  CareJournal: { tabId?: string | number; date?: string };
  CreateCareJournal: { type?: string | number };
}
