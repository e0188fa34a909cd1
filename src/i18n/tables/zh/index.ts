import { common } from '../en/common';
import { careJournal } from './careJournal';

/** Only the care journal is kept in Chinese; the common texts stay English. */
export const zh = { common, careJournal };
