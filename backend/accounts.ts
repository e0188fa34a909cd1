/*
 * Holds the people that a new world of the backend starts with, and the sign-on accounts that can
 * be tied to them. The short table of accounts is spread by `seededPeople` into whole records,
 * with defaults for what a row leaves out. Sign-on accounts are matched to people by plain values,
 * `omnigateUID`, e-mail and phone number, so a change on one side must be made on the other too.
 */
import { codeId } from './core/codes';
import type { Person } from './family';

/**
 * Shared by people and sign-on accounts alike; the tests of the control door spell it out, so it
 * can't change here alone.
 */
export const PASSWORD = 'sandpit';

/**
 * `who`, `role` and `of` only steer the seeding and don't reach the record; whatever else a row
 * gives goes into it. `of` lists the IDs of children.
 */
type Account = Partial<Person> & { email: string; who: string; role?: string; of?: number[] };

/** Everybody who can sign in. `npm start` prints this table; the first is the one to use. */
export const accounts: Account[] = [
  {
    who: 'full access, Omnigate account linked',
    email: 'parent@example.com',
    firstname: 'Mei',
    lastname: 'Tan',
    omnigateUID: 'omni-1',
    role: 'guardian_admin_access',
    of: [1, 2, 3],
  },
  {
    who: 'full access, no Omnigate account linked',
    email: 'unlinked@example.com',
    firstname: 'Jun',
    lastname: 'Tan',
    gender: 'male',
    role: 'guardian_all_access',
    of: [1, 2],
  },
  {
    who: 'partial access',
    email: 'partial@example.com',
    firstname: 'Siti',
    lastname: 'Rahim',
    role: 'guardian_partial_access',
    of: [1],
  },
  {
    who: 'check-in and check-out only',
    email: 'grandpa@example.com',
    firstname: 'Hock',
    lastname: 'Tan',
    gender: 'male',
    role: 'guardian_check_in_out_access',
    of: [1, 2],
  },
  {
    who: 'child starts later',
    email: 'upcoming@example.com',
    firstname: 'Rui',
    lastname: 'Lim',
    role: 'guardian_admin_access',
    of: [4],
  },
  {
    who: 'child temporarily withdrawn',
    email: 'paused@example.com',
    firstname: 'Ivy',
    lastname: 'Goh',
    role: 'guardian_admin_access',
    of: [6],
  },
  {
    who: 'only a pending registration',
    email: 'pending@example.com',
    firstname: 'Priya',
    lastname: 'Nair',
    registrations: ['waitlisted'],
  },
  {
    who: 'child withdrawn',
    email: 'withdrawn@example.com',
    firstname: 'Wei',
    lastname: 'Ong',
    role: 'guardian_admin_access',
    of: [5],
  },
  {
    who: 'registration cancelled',
    email: 'cancelled@example.com',
    firstname: 'Carl',
    lastname: 'Ng',
    gender: 'male',
    registrations: ['cancelled'],
  },
];

/**
 * How a role shows in the relation to a child; a role that isn't here, such as partial access,
 * becomes "other".
 */
const applicants: Record<string, string> = {
  guardian_admin_access: 'applicant',
  guardian_all_access: 'second_applicant',
};

/**
 * ID, phone number and identification number come from the place in the table: the second row gets
 * 102, 91234561 and S8800001A. Put new accounts at the end, or the later people change their IDs.
 * `given` is spread last so that a row wins over the defaults: the pending parent has no role,
 * hence no children, but keeps the registration "waitlisted".
 */
export const seededPeople = (): Person[] =>
  accounts.map(({ who, role, of = [], ...given }, index) => ({
    ID: 101 + index,
    password: PASSWORD,
    omnigateUID: null,
    firstname: '',
    lastname: '',
    gender: 'female',
    birthdate: '1988-04-12',
    homePhone: '61234567',
    mobilePhone: `9123456${index}`,
    mobilePhoneCountryCode: '+65',
    imageKey: `people/${101 + index}.png`,
    nricStatus: 'approved',
    identificationNo: `S88${String(index).padStart(5, '0')}A`,
    registrations: role ? ['enrolled'] : [],
    children: Object.fromEntries(
      of.map(child => [
        child,
        {
          role: role ?? '',
          fkRelation: codeId('Relation_Child', given.gender === 'male' ? 'father' : 'mother'),
          type: applicants[role ?? ''] ?? 'other',
        },
      ]),
    ),
    ...given,
  }));

/** Accounts of the sign-on service; the first belongs to the parent above, the others to nobody yet. */
export const signOnAccounts = [
  {
    who: 'linked to parent@example.com',
    UID: 'omni-1',
    email: 'parent@example.com',
    countryCode: '+65',
    phoneNumber: '91234560',
  },
  {
    who: 'not linked, same contact details as unlinked@example.com',
    UID: 'omni-2',
    email: 'unlinked@example.com',
    countryCode: '+65',
    phoneNumber: '91234561',
  },
  {
    who: "not linked, contact details are nobody's",
    UID: 'omni-3',
    email: 'other@example.com',
    countryCode: '+65',
    phoneNumber: '98765432',
  },
].map(account => ({ ...account, password: PASSWORD }));
