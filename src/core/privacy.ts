/**
 * What a thief could use. The device's storage lies open to whoever has the phone, and outlives a session that ended:
 * none of this is written there, in whatever record it stands. A screen that needs it waits for the backend.
 */
const MEMBERS = new Set([
  'identificationNo',
  'nric',
  'birthCertificate',
  'childBirthCertificate',
  'siblingBirthCertificate',
  'payerAccountNumber',
  'AccountNumber',
  'BankAccountNumber',
]);

/** Slices that are made of such records: what would be left of them misleads the forms that start from it. */
export const PRIVATE_SLICES = [
  'guardian',
  'oneTimeAuth',
  'childDetails',
  'payment',
  'bankAccountInfoByChild',
  'transferDrafts',
  'transferDraftsByID',
  'withdrawDrafts',
  'withdrawDraftsByID',
];

/** For `JSON.stringify`. */
export const withoutPrivate = (member: string, value: unknown) => (MEMBERS.has(member) ? undefined : value);
