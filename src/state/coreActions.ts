import { askGraphQL } from '../core/ask';
import { checkIsFutureEnrolled, checkIsTemporaryWithdrawned } from '../core/children';
import { MODULE_NAME } from '../core/constants/app';
import { gqlCheckMobileVersion, gqlChildByID } from '../core/documents';
import { getCurrentChildId } from '../core/storage';
import type { Dispatch, Thunk } from '../core/types';
import {
  activeChildFound,
  childDetailLoaded,
  commonVariableSet,
  futureEnrolledFound,
  latestVersionLoaded,
  temporaryWithdrawnFound,
  type ChildDetail,
  type LatestVersion,
} from './coreSlices';
import { startRequest } from './requests';

/** Asks for the latest version of this app. Shows nothing: whoever can't be answered needs no update. */
export const checkMobileVersion =
  (variables: { platform: string; bundleIdentifier: string }) => async (dispatch: Dispatch) => {
    const data = await askGraphQL(dispatch, {
      name: 'checkMobileVersion',
      module: MODULE_NAME.APP_VERSION,
      query: gqlCheckMobileVersion,
      variables,
      auth: false,
      isQuiet: true,
      read: (reply: { getLatestMobileVersion?: LatestVersion }) => ({ data: reply }),
    });
    if (data) dispatch(latestVersionLoaded({ value: { data, error: null } }));
    return data;
  };

export const fetchChildDetail = (IDChild: number, centreID: number) => async (dispatch: Dispatch) => {
  const request = startRequest('childDetail');
  const value = await askGraphQL(dispatch, {
    name: 'fetchChildDetail',
    module: MODULE_NAME.CHILD_DETAILS,
    query: gqlChildByID,
    variables: { IDChild, centreID },
    read: (data: { childByID?: ChildDetail }) => ({ data }),
  });
  if (value) dispatch(childDetailLoaded({ value, request }));
  return value;
};

/** Keeps a value under a free name, for screens that share it. */
export const setCommonVariable = (name: string, value: unknown) => async (dispatch: Dispatch) => {
  dispatch(commonVariableSet({ value: { [name]: value } }));
};

/** Shows a child, and says whether it attends yet or still. */
export const showChild =
  (id: number): Thunk<void> =>
  (dispatch, getState) => {
    const list = getState().childList;
    dispatch(activeChildFound({ value: { inProgress: false, data: id, error: null } }));
    const isFuture = checkIsFutureEnrolled(id, list) === true;
    dispatch(futureEnrolledFound({ value: { data: isFuture, error: null } }));
    const isAway = checkIsTemporaryWithdrawned(id, list) === true;
    dispatch(temporaryWithdrawnFound({ value: { data: isAway, error: null } }));
  };

/** Tells the store which child the device has noted as the one to show. */
export const fetchActiveChildId = (): Thunk<Promise<unknown>> => async dispatch => {
  try {
    const id = await getCurrentChildId();
    if (!id) return null;
    dispatch(showChild(id));
    return id;
  } catch (failure) {
    return failure;
  }
};
