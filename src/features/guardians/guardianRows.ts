/*
 * Turns parents and guardians into the texts and pictures of list rows. Guardians go through
 * `guardianGroups` first, which keeps those linked to the child and sorts them by the centre's
 * finding; `guardianRow` then takes a guardian with the status and title of her group. Parents
 * need no grouping: `getParentDetails` picks the applicants and `parentRow` words them. Nothing is
 * stored here, but texts are looked up at each call, so they must be installed before.
 */
import { AppConstants } from '../../core/constants/app';
import { formatDate } from '../../core/dates';
import type { ConfigCode } from '../../core/types';
import { joinNames, ownWord } from '../../core/text';
import { getRelationship } from '../../core/utils';
import { t } from '../../i18n/t';
import type { ChildDetail } from '../../state/coreSlices';
import { isOver, linkTo, LONG_DAY, relationshipText } from './relations';
import type { Guardian, GuardianChildRelation } from './types';

/** The access that a role or a kind of relation gives. */
const ACCESS: Record<string, string> = {
  [AppConstants.MAIN_APPLICANT]: AppConstants.MAIN_APPLICANT_TEXT,
  [AppConstants.ALL_ACCESS]: AppConstants.ALL_ACCESS_TEXT,
  [AppConstants.PARTIAL_ACCESS]: AppConstants.PARTIAL_ACCESS_TEXT,
  [AppConstants.CHECK_IN_OUT_ACCESS]: AppConstants.CHECK_IN_OUT_ACCESS_TEXT,
  [AppConstants.APPLICANT]: AppConstants.ALL_ACCESS_TEXT,
  [AppConstants.SECOND_APPLICANT]: AppConstants.ALL_ACCESS_TEXT,
};

/**
 * An unknown role gives "". Asking for own keys keeps a role such as "constructor" from fetching
 * what objects inherit.
 */
export const getAccessLabel = (role: string | undefined): string =>
  role && Object.hasOwn(ACCESS, role) ? ACCESS[role] : '';

export type ParentRelation = NonNullable<NonNullable<ChildDetail['childRelations']>['data']>[number];

export const isApplicant = (type: string | undefined) =>
  type === AppConstants.APPLICANT || type === AppConstants.SECOND_APPLICANT;

/** The parents who applied for the child's place. */
export const getParentDetails = (relations: ParentRelation[] | undefined): ParentRelation[] =>
  (relations ?? []).filter(({ type, user }) => isApplicant(type) && user);

/**
 * A role without a label leaves nothing behind the slash.
 */
export const parentRow = ({ user, fkRelation, role }: ParentRelation, relationships: ConfigCode[] = []) => ({
  title: joinNames(user?.firstname, user?.lastname),
  subTitle: `${getRelationship(fkRelation, relationships).name} / ${getAccessLabel(role?.name)}`,
  thumbnailURL: user?.imageKeyPresignedURL,
});

/**
 * A missing or empty status counts as unverified, so each guardian falls into exactly one group.
 */
const statusOf = ({ verification }: Guardian): string => verification?.status || 'unverified';

/**
 * Functions, since the texts may not be installed yet when this module loads. The order of the
 * keys is the order of the groups.
 */
const titles: Record<string, () => string> = {
  rejected: () => t('common.rejectedByStaff'),
  unverified: () => t('common.unverifiedByStaff'),
  verified: () => t('common.verifiedByStaff'),
};

interface GuardianGroup {
  status: string;
  title: string;
  guardians: Guardian[];
}

/** The child's guardians by what the centre found, also where the app has no words for that: they may fetch the child. */
export function guardianGroups(guardians: Guardian[], childId: number): GuardianGroup[] {
  const linked = guardians.filter(each => linkTo(each, childId));
  // A set keeps the order of insertion: the three known statuses come first, others such as
  // "on_hold" follow as they turn up, each once. Groups without guardians drop out at the end.
  return [...new Set([...Object.keys(titles), ...linked.map(statusOf)])]
    .map(status => ({
      status,
      title: Object.hasOwn(titles, status) ? titles[status]() : ownWord(status),
      guardians: linked.filter(each => statusOf(each) === status),
    }))
    .filter(group => group.guardians.length);
}

/** Until when the guardian may bring and fetch the child. */
function validityOf({ from, to }: GuardianChildRelation) {
  // Without a first day nothing is said about validity; without a last day the link is active with
  // no date.
  if (!from) return undefined;
  if (!to) return { isActive: true, validityStatus: t('common.active') };
  // The last day still counts: a link to today is "Active, Till" today, one to yesterday is
  // "Inactive, since" yesterday.
  const isActive = !isOver(to);
  return {
    isActive,
    validityStatus: t(isActive ? 'common.active' : 'common.inactive'),
    validityType: t(isActive ? 'common.till' : 'common.since'),
    validityDate: formatDate(to, LONG_DAY),
  };
}

const OTHER_REASON = 'other';

/** Why the centre turned the guardian down, in the staff's words where no reason of the list fits. */
function reasonOf({ verification }: Guardian, reasons: ConfigCode[]) {
  const reason = reasons.find(({ ID }) => ID === verification?.fkReason);
  // "Other" without a remark gives "", as does an unlisted reason; `remarkOf` then says just that
  // the guardian was rejected.
  return (reason?.label === OTHER_REASON ? verification?.remark : reason?.description) ?? '';
}

function remarkOf(guardian: Guardian, status: GuardianGroup['status'], reasons: ConfigCode[]) {
  if (status === 'unverified') return t('guardian.unverifiedGuardianNote');
  // Verified guardians and statuses unknown to the app get no remark.
  if (status !== 'rejected') return undefined;
  const reason = reasonOf(guardian, reasons);
  return reason ? t('common.rejectedWithReason', { reason }) : t('common.rejected');
}

export function guardianRow(
  guardian: Guardian,
  { status, title }: Pick<GuardianGroup, 'status' | 'title'>,
  { childId, options, reasons }: { childId: number; options: ConfigCode[]; reasons: ConfigCode[] },
) {
  // `childId` should be the one the groups were made for. With no link to that child, the row has
  // no validity.
  const link = linkTo(guardian, childId);
  const { name, label } = getRelationship(link?.fkRelation, options);
  return {
    title: joinNames(guardian.firstname, guardian.lastname),
    subTitle: relationshipText(name, label, link?.otherRelation),
    thumbnailURL: guardian.profilePhotoKeyPreSignedUrl,
    guardianStatus: title,
    validityDates: link && validityOf(link),
    remarkText: remarkOf(guardian, status, reasons),
  };
}
