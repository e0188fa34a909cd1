import { HEALTH_ATTENDANCE_ENDPOINT, requestBase, runAttendanceForm } from '../attendanceService';
import { DATE_FORMAT_IS, DATETIME_FORMAT, MODULE_NAME } from '../../../core/constants/app';
import { atSchool, now } from '../../../core/dates';
import { extraWithEnv, ShowErrorWithLog } from '../../../core/errors';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import { transformFindChildrenByParent } from '../serviceReplies';
import {
  CHILD_SERVICE_ENDPOINT,
  childReqBase,
  USER_SERVICE_ENDPOINT,
  userReqBase,
} from '../../../core/service';
import { SessionEnded } from '../../../core/session';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { retrieveListOrObject } from '../../../core/utils';
import { t } from '../../../i18n/t';
import { startRequest } from '../../../state/requests';
import { attendsNow, type ChildByParent } from '../childByParent';
import { gqlChildStates, gqlFindAllChildrenByParent } from '../documents';
import { childrenLoaded, childrenLoading, childStatesLoaded } from '../slices';

interface Request {
  date: string;
  /** Leaves the busy screen away, for a fetch behind something that the parent has to read or press. */
  isQuiet?: boolean;
}

export type ChildrenResult = GraphQLResult<{ findAllChildrenByParent: { data: ChildByParent[] } }>;

/**
 * Fetches the parent's children with the day's check-ins and check-outs. Answers all of them, and stores those who
 * attend a level; after a failure, none.
 */
export const findAllChildrenByParent =
  ({ date = now().format(DATE_FORMAT_IS), isQuiet }: Partial<Request> = {}): Thunk<
    Promise<ChildrenResult | undefined>
  > =>
  async dispatch => {
    const request = startRequest('allChildByParent');
    dispatch(childrenLoading({ loading: true }));
    const result = await runAttendanceForm(dispatch, monoFindAllChildrenByParent, msFindAllChildrenByParent, {
      date,
      isQuiet,
    });
    const children = result?.data?.findAllChildrenByParent?.data ?? [];
    dispatch(childrenLoaded({ value: children.filter(attendsNow), request }));
    return result;
  };

/** The banner that tells of a failed fetch, with the reason in brackets. */
function showFailure(
  e: unknown,
  dispatch: Dispatch,
  module: string,
  extraData: object,
  functionName: string,
) {
  const { message, config } = e as Error & { config?: object };
  const reason = message.replace(/GraphQL error[^]?/, '');
  const text = `${t('error.somethingWentWrong', { defaultValue: 'Something went wrong.' })} ( ${reason} )`;
  const shown = e instanceof SessionEnded ? e : { message: text, config };
  ShowErrorWithLog({ e: shown, dispatch, module, extraData }, { functionName });
}

export async function monoFindAllChildrenByParent(
  dispatch: Dispatch,
  { date, isQuiet }: Request,
): Promise<ChildrenResult | undefined> {
  const query = gqlFindAllChildrenByParent;
  try {
    const result = await graphQLQueryOrMutation({
      dispatch,
      params: { query, variables: { date, time: date } },
      shouldShowLoader: !isQuiet,
    });
    return result || undefined;
  } catch (e) {
    showFailure(e, dispatch, '', { query, date }, 'monoFindAllChildrenByParent');
  }
}

export async function msFindAllChildrenByParent(dispatch: Dispatch, input: Request): Promise<ChildrenResult> {
  try {
    const children = await childReqBase().get(CHILD_SERVICE_ENDPOINT.FIND_ALL_CHILDREN_BY_PARENT);
    const child_ids = retrieveListOrObject(children).map(({ id }: { id: number }) => id);
    if (!child_ids.length) return transformFindChildrenByParent(children);

    const at = atSchool().format(DATETIME_FORMAT);
    const child = childReqBase();
    const [levels, levelAt, classAt, relations, checkInOuts] = await Promise.all([
      child.post(CHILD_SERVICE_ENDPOINT.GET_LEVEL_BY_CHILD_IDS, { childIds: child_ids }),
      child.post(CHILD_SERVICE_ENDPOINT.GET_CHILD_LEVEL_AT_BY_CHILD_IDS, { child_ids, at }),
      child.post(CHILD_SERVICE_ENDPOINT.GET_CHILD_CLASS_AT_BY_CHILD_IDS, { child_ids, at }),
      userReqBase().post(USER_SERVICE_ENDPOINT.GET_CHILD_RELATIONS_BY_CHILD_IDS, { child_ids }),
      requestBase().post(HEALTH_ATTENDANCE_ENDPOINT.GET_CHILD_CHECK_IN_OUT_BY_IDS, { child_ids }),
    ]);
    return transformFindChildrenByParent(children, levels, levelAt, classAt, relations, checkInOuts);
  } catch (e) {
    showFailure(e, dispatch, MODULE_NAME.CHECK_IN, extraWithEnv({ input }), 'msFindAllChildrenByParent');
    return { data: { findAllChildrenByParent: { data: [] } } };
  }
}

/** When the children came and left on a day. */
export const getChildStates =
  (variables: { childIds: number[]; date: string }): Thunk<Promise<GraphQLResult | undefined>> =>
  async dispatch => {
    const query = gqlChildStates;
    const store = (value: object[]) => dispatch(childStatesLoaded({ value }));
    store([]);
    try {
      const result = await graphQLQueryOrMutation({ dispatch, params: { query, variables } });
      store(result?.data?.getChildrenStates?.childStates ?? []);
      return result || undefined;
    } catch (e) {
      ShowErrorWithLog({ e, dispatch, extraData: { query, variables } }, { functionName: 'getChildStates' });
    }
  };
