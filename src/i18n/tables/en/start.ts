import { accountAndSettings } from './accountAndSettings';
import { auth } from './auth';
import { commonAtStart } from './commonAtStart';
import { error } from './error';

/** What can be on screen before somebody is signed in. The others join it with `later.ts`. */
export const start = {
  accountAndSettings,
  auth,
  common: commonAtStart,
  error,
};
