import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { ActionTypes } from '../../../state/actionTypes';
import { gqlLikeOrUnlikeClassActivity } from '../documents';
import { msLikeOrUnlikeClassActivity } from './classOps';
import { askEitherForm, askGraphQL, logFailure } from './common';

const monoLikeOrUnlikeClassActivity = async (dispatch: Dispatch, IDClassActivity: number) =>
  (await askGraphQL(dispatch, 'monoLikeOrUnlikeClassActivity', {
    query: false,
    params: { mutation: gqlLikeOrUnlikeClassActivity, variables: { IDClassActivity } },
  })) ?? false;

/** Switches the parent's like of a post; the feed follows only when the backend took it. */
export const likeOrUnlikeClassActivity =
  (IDClassActivity: number): Thunk<Promise<GraphQLResult | boolean>> =>
  async (dispatch, getState) => {
    const key = 'likeOrUnlikeClassActivity';
    dispatch({ type: ActionTypes.SHOW_CLASS_ACTIVITY_LIKE_UNLIKE_LOADER, key, IDClassActivity });
    let value: GraphQLResult | boolean = false;
    try {
      value = await askEitherForm<number, GraphQLResult | boolean>(dispatch, IDClassActivity, {
        monoHandler: monoLikeOrUnlikeClassActivity,
        msHandler: msLikeOrUnlikeClassActivity,
      });
    } catch (e) {
      logFailure(e, key, { IDClassActivity });
    }
    const userData = getState().userDetails.data?.me?.ID;
    dispatch({ type: ActionTypes.LIKE_UNLIKE_CLASS_ACTIVITY, key, IDClassActivity, userData, value });
    return value;
  };
