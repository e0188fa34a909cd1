import { addTexts } from '../../t';
import { careJournal } from './careJournal';
import { common } from './common';
import { event } from './event';
import { giro } from './giro';
import { guardian } from './guardian';
import { health } from './health';
import { leave } from './leave';
import { message } from './message';
import { omnigateFAQs } from './omnigateFAQs';
import { photoAlbum } from './photoAlbum';
import { statementOfAccounts } from './statementOfAccounts';
import { survey } from './survey';
import { transferAndWithdraw } from './transferAndWithdraw';
import { start } from './start';

/** What the other screens say, which load it: the sign-in form doesn't wait for texts of GIRO. */
export const later = {
  careJournal,
  common,
  event,
  giro,
  guardian,
  health,
  leave,
  message,
  omnigateFAQs,
  photoAlbum,
  statementOfAccounts,
  survey,
  transferAndWithdraw,
};

addTexts(start, later);
