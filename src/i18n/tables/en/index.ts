/*
 * Gathers the English texts into one object with a key for each topic, so that a text has a path
 * such as `leave.applyLeave`. Importing it loads all these tables at once, while `start` and
 * `later` hold the same topics in two parts.
 */
import { accountAndSettings } from './accountAndSettings';
import { auth } from './auth';
import { careJournal } from './careJournal';
import { common } from './common';
import { error } from './error';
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

/**
 * `common` is the full table here; `start` begins with `commonAtStart` under that key.
 */
export const en = {
  accountAndSettings,
  auth,
  careJournal,
  common,
  error,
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
