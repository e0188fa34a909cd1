import { accountAndSettings } from './accountAndSettings';
import { auth } from './auth';
import { common } from './common';
import { error } from './error';

/** What can be on screen before somebody is signed in. The other groups join it with `later.ts`. */
export const start = {
  accountAndSettings,
  auth,
  common,
  error,
};
