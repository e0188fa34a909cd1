export const careJournalScreens = {
  CareJournal: () => import('./screens/CareJournal'),
  CreateCareJournal: () => import('./screens/CreateCareJournal'),
};
