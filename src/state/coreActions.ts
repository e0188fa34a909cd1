import { checkIsFutureEnrolled, checkIsTemporaryWithdrawned } from '../core/children';
import { MODULE_NAME } from '../core/constants/app';
import { gqlCheckMobileVersion, gqlChildByID } from '../core/documents';
import { ShowErrorWithLog } from '../core/errors';
import { graphQLQueryOrMutation } from '../core/graphql';
import { getCurrentChildId } from '../core/storage';
import type { Dispatch, Thunk } from '../core/types';
import { ActionTypes } from './actionTypes';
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
      dispatch({ type: ActionTypes.CHECK_MOBILE_VERSION, value: { data, error: null } });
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
    dispatch({ type: ActionTypes.GET_CHILD_BY_ID, key: 'childDetail', value, request });
    return value;
  } catch (e) {
    ShowErrorWithLog(
      { e, extraData: { query, params: { IDChild } }, module: MODULE_NAME.CHILD_DETAILS },
      { functionName: 'fetchChildDetail' },
    );
  }
};

/** Keeps a value under a free name, for screens that share it. */
export const setCommonVariable = (name: string, value: unknown) => async (dispatch: Dispatch) => {
  dispatch({ type: ActionTypes.SET_COMMON_VARIABLE, key: 'setVariable', value: { [name]: value } });
};

/** Tells the store which child is shown, and whether that child attends yet or still. */
export const fetchActiveChildId = (): Thunk<Promise<any>> => async (dispatch, getState) => {
  try {
    const id = await getCurrentChildId();
    if (!id) return null;
    const list = getState().childList ?? [];
    const post = (type: string, key: string, data: unknown) =>
      dispatch({
        type,
        key,
        value: { ...(key === 'currentChild' && { inProgress: false }), data, error: null },
      });
    post(ActionTypes.ACTIVE_CHILD_ID, 'currentChild', id);
    post(ActionTypes.IS_FUTURE_ENROLLED_CHILD, 'isFutureEnrolled', checkIsFutureEnrolled(id, list) === true);
    post(
      ActionTypes.IS_TEMPORARY_WITHDRAWNED_CHILD,
      'isTemporaryWithdrawned',
      checkIsTemporaryWithdrawned(id, list) === true,
    );
    return id;
  } catch (failure) {
    return failure;
  }
};
