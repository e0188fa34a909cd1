import { checkIsFutureEnrolled, checkIsTemporaryWithdrawned } from '../core/children';
import { MODULE_NAME } from '../core/constants/app';
import { gqlCheckMobileVersion, gqlChildByID } from '../core/documents';
import { ShowErrorWithLog } from '../core/errors';
import { graphQLQueryOrMutation } from '../core/graphql';
import { getCurrentChildId } from '../core/storage';
import type { Dispatch, Thunk } from '../core/types';
import {
  activeChildFound,
  childDetailLoaded,
  commonVariableSet,
  futureEnrolledFound,
  latestVersionLoaded,
  temporaryWithdrawnFound,
} from './coreSlices';
import { startRequest } from './requests';

/** Asks for the latest version of this app. Shows nothing: whoever can't be answered needs no update. */
export const checkMobileVersion =
  (variables: { platform: string; bundleIdentifier: string }) => async (dispatch: Dispatch) => {
    const query = gqlCheckMobileVersion;
    try {
      const data = await graphQLQueryOrMutation({
        params: { mutation: query, variables },
        query: false,
        auth: false,
        showGenericError: false,
      });
      dispatch(latestVersionLoaded({ value: { data, error: null } }));
      return data;
    } catch (e) {
      ShowErrorWithLog(
        { e, extraData: { query, params: variables }, module: MODULE_NAME.APP_VERSION },
        { functionName: 'checkMobileVersion' },
      );
    }
  };

export const fetchChildDetail = (IDChild: number, centreID: number) => async (dispatch: Dispatch) => {
  const query = gqlChildByID;
  const request = startRequest('childDetail');
  try {
    const value = await graphQLQueryOrMutation({
      dispatch,
      params: { query, variables: { IDChild, centreID } },
    });
    dispatch(childDetailLoaded({ value, request }));
    return value;
  } catch (e) {
    ShowErrorWithLog(
      { e, extraData: { query, params: { IDChild } }, module: MODULE_NAME.CHILD_DETAILS },
      { functionName: 'fetchChildDetail' },
    );
  }
};

/** Keeps a value under a free name, for screens that share it. */
export const setCommonVariable = (name: 'localAppVersion', value: string) => async (dispatch: Dispatch) => {
  dispatch(commonVariableSet({ value: { [name]: value } }));
};

/** Tells the store which child is shown, and whether that child attends yet or still. */
export const fetchActiveChildId = (): Thunk<Promise<unknown>> => async (dispatch, getState) => {
  try {
    const id = await getCurrentChildId();
    if (!id) return null;
    const list = getState().childList;
    dispatch(activeChildFound({ value: { inProgress: false, data: id, error: null } }));
    const isFuture = checkIsFutureEnrolled(id, list) === true;
    dispatch(futureEnrolledFound({ value: { data: isFuture, error: null } }));
    const isAway = checkIsTemporaryWithdrawned(id, list) === true;
    dispatch(temporaryWithdrawnFound({ value: { data: isAway, error: null } }));
    return id;
  } catch (failure) {
    return failure;
  }
};
