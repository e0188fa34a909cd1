import { answerAhead } from '../../../core/ahead';
import { askEitherForm, askGraphQL } from '../../../core/ask';
import { DATE_FORMAT_IS, DATETIME_FORMAT } from '../../../core/constants/app';
import { atSchool, now } from '../../../core/dates';
import {
  CHILD_SERVICE_ENDPOINT,
  childReqBase,
  USER_SERVICE_ENDPOINT,
  userReqBase,
} from '../../../core/service';
import type { GraphQLResult, Thunk } from '../../../core/types';
import { retrieveListOrObject } from '../../../core/utils';
import { t } from '../../../i18n/t';
import { startRequest } from '../../../state/requests';
import { HEALTH_ATTENDANCE_ENDPOINT, ofCheckIn, requestBase } from '../attendanceService';
import { attendsNow, type ChildByParent } from '../childByParent';
import { gqlChildStates, gqlFindAllChildrenByParent } from '../documents';
import { transformFindChildrenByParent } from '../serviceReplies';
import { childrenLoaded, childrenLoading, childStatesLoaded } from '../slices';

interface Request {
  date: string;
  /** Only logs a failure: its caller says what it means, or nobody has asked. */
  isQuiet?: boolean;
}

type ChildrenResult = GraphQLResult<{ findAllChildrenByParent?: { data?: ChildByParent[] } }>;

/** The start asks for the children before the first screen does. */
export const childrenAhead = answerAhead<ChildrenResult | undefined>();

async function msFindAllChildrenByParent(): Promise<ChildrenResult> {
  const child = childReqBase();
  const children = await child.get(CHILD_SERVICE_ENDPOINT.FIND_ALL_CHILDREN_BY_PARENT);
  const child_ids = retrieveListOrObject(children).map(({ id }: { id: number }) => id);
  if (!child_ids.length) return transformFindChildrenByParent(children);

  const at = atSchool().format(DATETIME_FORMAT);
  const [levels, levelAt, classAt, relations, checkInOuts] = await Promise.all([
    child.post(CHILD_SERVICE_ENDPOINT.GET_LEVEL_BY_CHILD_IDS, { childIds: child_ids }),
    child.post(CHILD_SERVICE_ENDPOINT.GET_CHILD_LEVEL_AT_BY_CHILD_IDS, { child_ids, at }),
    child.post(CHILD_SERVICE_ENDPOINT.GET_CHILD_CLASS_AT_BY_CHILD_IDS, { child_ids, at }),
    userReqBase().post(USER_SERVICE_ENDPOINT.GET_CHILD_RELATIONS_BY_CHILD_IDS, { child_ids }),
    requestBase().post(HEALTH_ATTENDANCE_ENDPOINT.GET_CHILD_CHECK_IN_OUT_BY_IDS, { child_ids }),
  ]);
  return transformFindChildrenByParent(children, levels, levelAt, classAt, relations, checkInOuts);
}

/**
 * Fetches the parent's children with the day's check-ins and check-outs. Answers all of them, and stores those who
 * attend a level. After a failure the store keeps the former ones: a parent at the door needs the buttons.
 */
export const findAllChildrenByParent =
  ({ date = now().format(DATE_FORMAT_IS), isQuiet }: Partial<Request> = {}): Thunk<
    Promise<ChildrenResult | undefined>
  > =>
  async dispatch => {
    const request = startRequest('allChildByParent');
    dispatch(childrenLoading({ loading: true }));
    const result = await askEitherForm<ChildrenResult>(dispatch, {
      ...ofCheckIn,
      name: 'FindAllChildrenByParent',
      mono: {
        query: gqlFindAllChildrenByParent,
        variables: { date, time: date },
        // Without its records a child who is in would be offered to be checked in.
        read: (data: NonNullable<ChildrenResult['data']>, isPartial) =>
          isPartial && data.findAllChildrenByParent?.data?.some(child => !child.checkInOuts?.data)
            ? undefined
            : { data },
      },
      ms: msFindAllChildrenByParent,
      explain: ({ message }) => `${t('error.somethingWentWrong')} ( ${message} )`,
      isQuiet,
    });
    const children = result && (result.data?.findAllChildrenByParent?.data ?? []);
    dispatch(childrenLoaded({ value: children?.filter(attendsNow), day: children && date, request }));
    return result;
  };

interface ChildState {
  childId: number;
  checkInTime?: string;
  checkOutTime?: string;
}
type ChildStates = GraphQLResult<{ getChildrenStates?: { childStates?: ChildState[] } }>;

/** When the children came and left on a day. */
export const getChildStates =
  (variables: { childIds: number[]; date: string }): Thunk<Promise<ChildStates | undefined>> =>
  async dispatch => {
    const store = (value: ChildState[]) => dispatch(childStatesLoaded({ value }));
    store([]);
    const result = await askGraphQL<ChildStates>(dispatch, {
      name: 'getChildStates',
      query: gqlChildStates,
      variables,
      read: (data: NonNullable<ChildStates['data']>) => ({ data }),
    });
    store(result?.data?.getChildrenStates?.childStates ?? []);
    return result;
  };
