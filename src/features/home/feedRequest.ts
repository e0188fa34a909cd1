import { brandOfSchool } from '../../../brands';
import { AppConstants, DATE_FORMAT_IS, DATE_MONTH_FORMAT, HOME_FEED_TYPES } from '../../core/constants/app';
import { brand } from '../../core/config';
import { formatDate } from '../../core/dates';
import type { ChildRelation } from '../../core/types';
import { isCompanionOnly } from '../../frame/childOfPage';
import type { HomeFeedRequest } from './types';

export interface HomeFeedFilter {
  /** In the order in which they were picked; none means all. */
  activityType: string[];
  /** "DD MMM YYYY", or empty. */
  fromDate: string;
  toDate: string;
}

const { POST, ALBUM, VARNELLE, CHILD_AT_WORK, CHILD_WORK_SAMPLE, RECORD_OF_LEARNING } = HOME_FEED_TYPES;

export const defaultFilter: HomeFeedFilter = {
  activityType: [POST, ALBUM, brand.learningRecords],
  fromDate: '',
  toDate: '',
};

export const getActiveFilterCount = ({ activityType, fromDate, toDate }: HomeFeedFilter): number =>
  activityType.length + (fromDate ? 1 : 0) + (toDate ? 1 : 0);

/** What the backend calls the picked types: a record of learning is one of three. */
function typeCodes(picked: string[]): string[] {
  const codes = picked.length ? picked : Object.values(HOME_FEED_TYPES);
  if (!codes.includes(RECORD_OF_LEARNING)) return codes;
  return [...codes, VARNELLE, CHILD_AT_WORK, CHILD_WORK_SAMPLE].filter(code => code !== RECORD_OF_LEARNING);
}

/** What a feed is asked for, whatever the page. */
export type FeedQuestion = Omit<HomeFeedRequest, 'schoolId' | 'page'>;

/** What to ask for; nothing for a child who is in no class, or whom the parent may merely bring and fetch. */
export function feedRequestFor(
  relation: ChildRelation | undefined,
  { activityType, fromDate, toDate }: HomeFeedFilter,
): FeedQuestion | undefined {
  const classId = relation?.child.currentClass?.class?.ID;
  if (!relation || !classId || isCompanionOnly(relation)) return undefined;
  const startDate = formatDate(fromDate, DATE_FORMAT_IS, DATE_MONTH_FORMAT);
  const endDate = formatDate(toDate, DATE_FORMAT_IS, DATE_MONTH_FORMAT);
  return {
    childIdList: [relation.child.ID],
    classIdList: [classId],
    dataTypeList: typeCodes(activityType),
    ...(startDate && { startDate }),
    ...(endDate && { endDate }),
    perPage: AppConstants.PERPAGE_DEFAULT_MINIMAL,
  };
}

/** A brand may have taken observations over from a former system; they are found by date. */
export const asksForMigrated = ({ schoolId, dataTypeList, startDate, endDate }: HomeFeedRequest): boolean =>
  !!brandOfSchool(schoolId)?.hasMigratedRecords &&
  dataTypeList.includes(VARNELLE) &&
  !!(startDate || endDate);

/** The child and the filter behind a list of posts: those of another are never shown in its place. */
export const ownerOf = ({ childIdList, dataTypeList, startDate, endDate }: FeedQuestion) => ({
  child: childIdList[0],
  types: dataTypeList.join(),
  startDate,
  endDate,
});
