import { MODULE_NAME } from '../../core/constants/app';

/** What all requests about guardians have in common. */
export const ofGuardians = {
  module: MODULE_NAME.ACCOUNTS_AND_SETTINGS,
  /** Identity numbers and the guardian's PIN; `masked` knows the PIN by its usual names. */
  secrets: ['identificationNo', 'nric', 'password', 'newPassword'],
};
