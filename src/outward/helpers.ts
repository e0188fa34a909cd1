/** Small functions and constants by name, for other apps; ours calls none of them. */
import './texts';
import { findChild, getChildName } from '../core/children';
import { Config, getSchoolIdByBundleID } from '../core/config';
import { DATE_MONTH_FORMAT } from '../core/constants/app';
import { now, readDate } from '../core/dates';
import { showLoader } from '../core/errors';
import type { HttpReply } from '../core/http';
import { retrieveObjectMapper } from '../core/mapping';
import { saveImageToDevice } from '../core/media/download';
import { withoutPrivate } from '../core/privacy';
import {
  AS_KEYS,
  getSchoolConfigPersistStorage,
  retrieveAsyncStorage,
  setItem,
  storeAsyncStorage,
} from '../core/storage';
import { checkIfJson } from '../core/text';
import type { ChildRelation, Dispatch } from '../core/types';
import { t } from '../i18n/t';

export * from './constants';
export { handleResponse, ktRequest } from './ktRequest';

const VALID_CHILDREN_KEY = 'validChildren';

/**
 * `withoutPrivate` filters what is written, so relations read back may hold less than was given.
 * `isValidChild` still needs enough of each child to find it by ID.
 */
export const setValidChildren = (relations: ChildRelation[]): Promise<void> =>
  storeAsyncStorage(VALID_CHILDREN_KEY, JSON.stringify(relations, withoutPrivate));

/**
 * Any falsy outcome of the parsing becomes an empty list, so `isValidChild` answers false before
 * anything was stored.
 */
export const getValidChildren = async (): Promise<ChildRelation[]> =>
  checkIfJson(await retrieveAsyncStorage(VALID_CHILDREN_KEY)) || [];

export const isValidChild = async (childId: number): Promise<boolean> =>
  !!findChild(childId, await getValidChildren());

/**
 * Without a match it returns what `findChild` gave, so callers must expect a falsy result. A child
 * without an enrolment status gets an empty string there, not undefined.
 */
export function getActiveChild(childId: number, relations?: ChildRelation[] | null) {
  const relation = findChild(childId, relations);
  return (
    relation && {
      fullName: getChildName(relation),
      id: relation.child.ID,
      currentClass: relation.child.currentClass,
      currentLevel: relation.child.currentLevel,
      enrolmentStatus: relation.child.enrolmentStatus?.status ?? '',
    }
  );
}

export async function getSchoolIdByConfigOrStorage(): Promise<number> {
  const cache = await getSchoolConfigPersistStorage();
  // Takes the first stored entry alone. `||` lets an ID of 0 fall through to the build's school
  // too, as a missing entry does.
  return cache?.data?.[0]?.school?.ID || getSchoolIdByBundleID(Config.BUNDLE_ID);
}

export const setOnboardingStatus = (open: boolean) => setItem(AS_KEYS.ONBOARDING_KEY, open);

/** Saves a picture, which may be a data URI, without a word on the screen. */
export const downloadImageToDevice = (url: string): Promise<boolean> => saveImageToDevice(url, false);

export function showLoaderPage(visible: boolean, wanted: boolean, dispatch?: Dispatch): void {
  // Both a dispatch and the wish are needed; without either the call does nothing.
  if (dispatch && wanted) dispatch(showLoader(visible));
}

/**
 * Hours 0 to 11 are morning, 12 to 17 afternoon and 18 to 23 evening, so 17:59 still gets the
 * afternoon's words.
 */
export function getGreetingTime(): string {
  const hour = now().hour();
  if (hour < 12) return t('common.goodMorning');
  return t(hour < 18 ? 'common.goodAfternoon' : 'common.goodEvening');
}

/** True for tomorrow as well; callers ask about days up to today. */
export const isToday = (day: string): boolean => now().diff(readDate(day, DATE_MONTH_FORMAT), 'day') === 0;

export const getTotalCountPath = (prefix = 'data') => `${prefix}.totalCount`;
export const getConstantPath = (path: string) => path;
/**
 * Yields undefined when any step of the path is missing.
 */
export const fetchData = (key: string, reply: any) => reply?.data?.[key]?.data;

/**
 * The two spreads only group the names: the result is one flat list of twelve.
 */
const ACTIVITY = [
  ...['id', 'fk_child', 'fk_activity_item', 'date', 'start_time', 'end_time'],
  ...['quantity', 'measurement', 'next_due', 'remarks', 'fk_parent', 'fk_staff'],
];

export const transformChildActivities = (reply: Pick<HttpReply, 'data'>) =>
  retrieveObjectMapper(reply.data, ACTIVITY);
