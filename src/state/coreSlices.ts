/*
 * Defines the actions and slices for the login, the child on show, shared variables, the app
 * version and the calling codes. Thunks such as showChild and fetchChildDetail dispatch the
 * creators, and reducer runs the change that a slice lists under the action's type. Two marks
 * steer a slice from outside: stored: false keeps it out of the device storage, as with the token
 * in login, and ofChild: true has rootReducer empty it when another child is shown.
 */
import { action } from '../core/action';
import type { Known, Listed } from '../core/types';
import { callingCodes } from './callingCodes';
import { merge, on, slice, type Kept, type Reply } from './slice';

/** The store hands the token on to the secure store; the slice lives as long as the app. */
export const tokenReceived = action<{ value: string }>('LOGIN_USER', 'login');
/** Empties the whole store. */
export const loggedOut = action('LOG_OUT');
/** Empties what the screens fetch, so that they ask anew. */
export const fetchedDropped = action('DROP_FETCHED');

/**
 * activeChildId keeps this whole value under childId, while the two slices about enrolment and
 * withdrawal keep only its data.
 */
interface Found<Data> {
  value: { inProgress?: boolean; data: Data; error: unknown };
}

/**
 * rootReducer compares the child before and after this action as strings. Going from 1 to 2
 * empties the slices marked ofChild; going from no child to 1 empties nothing.
 */
export const activeChildFound = action<Found<number>>('ACTIVE_CHILD_ID', 'currentChild');
/**
 * childEnrolled and childWithdrawned are not marked ofChild, so a switch of child doesn't empty
 * them. showChild therefore sends both answers right after the new id, false included.
 */
export const futureEnrolledFound = action<Found<boolean>>('IS_FUTURE_ENROLLED_CHILD', 'isFutureEnrolled');
export const temporaryWithdrawnFound = action<Found<boolean>>(
  'IS_TEMPORARY_WITHDRAWNED_CHILD',
  'isTemporaryWithdrawned',
);

type Person = Known<{ ID: number; firstname: string; lastname: string; email: string }>;

/** A child with its class, its parents and its guardians. */
export type ChildDetail = { ID: number } & Known<{
  firstname: string;
  lastname: string;
  gender: string;
  dateOfBirth: string;
  imageKey: string;
  imageKeyPresignedURL: string;
  childAttributes: Listed<Known<{ fkChild: number; fkSchool: number }>>;
  currentClass: Known<{
    class: Known<{
      description: string;
      fkLevel: number;
      fkCentre: number;
      label: string;
      classTeachers: Listed<{
        /**
         * Both the user and its staff list may be missing or null, so a reader has to check each
         * before reaching displayName.
         */
        user?: (Person & { staffsByFkUser?: Listed<Known<{ displayName: string }>> | null }) | null;
      }>;
    }>;
  }>;
  currentLevel: Known<{ level: Known<{ label: string }> }>;
  childRelations: Listed<
    Known<{
      role: Known<{ name: string }>;
      fkRelation: number;
      type: string;
      user: Person &
        Known<{
          gender: string;
          homePhoneCountryCode: string;
          homePhone: string;
          mobilePhoneCountryCode: string;
          mobilePhone: string;
          imageKey: string;
          imageKeyPresignedURL: string;
          parent: Person &
            Known<{
              identificationNo: string;
              nationality: string;
              race: string;
              monthlyIncome: string;
              highestQualification: string;
              maritalStatus: string;
              nricStatus: string;
            }>;
          childRelations: Listed<{
            child?: (Person & Known<{ imageKey: string; imageKeyPresignedURL: string }>) | null;
          }>;
        }>;
    }>
  >;
  guardianChildRelations: Listed<
    Known<{
      ID: number;
      from: string;
      to: string;
      guardian: Person & Known<{ identificationNo: string; verification: Known<{ status: string }> }>;
    }>
  >;
}>;

/**
 * fetchChildDetail sends its request mark along with the value. dropLateReplies uses the action to
 * decide whether the answer still counts, before merge takes it into childDetails.
 */
export const childDetailLoaded = action<Reply<'childByID', ChildDetail>>('GET_CHILD_BY_ID', 'childDetail');

/** What several screens share under a free name. */
interface CommonVariables {
  localAppVersion?: string;
  /**
   * Any other name is allowed but comes back as unknown, so the reader has to check the type
   * itself.
   */
  [name: string]: unknown;
}

export const commonVariableSet = action<{ value: CommonVariables }>('SET_COMMON_VARIABLE', 'setVariable');

export type LatestVersion = Known<{
  version: string;
  minSupportVersion: string;
  downloadURL: string;
  message: string;
}>;

export const latestVersionLoaded = action<{
  /**
   * The reply lies two levels deep: checkMobileVersion wraps it as { data: { data: reply }, error:
   * null }. From a reply with getLatestMobileVersion { version: '2.6.0' }, mobileVersion keeps {
   * data: { version: '2.6.0' } }; without that member it keeps an empty record as data.
   */
  value: { data: Reply<'getLatestMobileVersion', LatestVersion>['value']; error: unknown };
}>('CHECK_MOBILE_VERSION');

/** What the frame and every feature share: who is looked at, and in which app. */
export const coreSlices = {
  login: slice<{ data?: string }>({
    initial: {},
    on: [on(tokenReceived, (held, { value }) => (value ? { data: value } : held))],
    stored: false,
  }),

  activeChildId: slice<{ childId?: Found<number>['value'] }>({
    initial: {},
    on: [on(activeChildFound, (held, { value }) => (value ? { childId: value } : held))],
  }),

  childEnrolled: slice<{ isFutureEnrolled?: boolean }>({
    initial: {},
    on: [on(futureEnrolledFound, (_, { value }) => ({ isFutureEnrolled: value.data }))],
  }),

  childWithdrawned: slice<{ isTemporaryWithdrawned?: boolean }>({
    initial: {},
    on: [on(temporaryWithdrawnFound, (_, { value }) => ({ isTemporaryWithdrawned: value.data }))],
  }),

  childDetails: slice<Kept<'childByID', ChildDetail>>({
    initial: {},
    on: [on(childDetailLoaded, merge)],
    ofChild: true,
  }),

  commonVariableValues: slice<CommonVariables>({
    initial: {},
    on: [on(commonVariableSet, merge)],
  }),

  mobileVersion: slice<{ data?: LatestVersion }>({
    initial: {},
    on: [
      on(latestVersionLoaded, (_, { value }) => ({
        data: (value.data && value.data.data?.getLatestMobileVersion) || {},
      })),
    ],
  }),

  countryCodes: slice({
    initial: callingCodes
      .split(' ')
      .map(entry => ({ value: `+${entry.slice(2)}`, country: entry.slice(0, 2) })),
    stored: false,
  }),
};
