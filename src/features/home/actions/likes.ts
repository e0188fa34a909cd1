import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { gqlLikeOrUnlikeClassActivity } from '../documents';
import { likeEnded, likeStarted } from '../slices';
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
    dispatch(likeStarted({ IDClassActivity }));
    let value: GraphQLResult | boolean = false;
    try {
      value = await askEitherForm<number, GraphQLResult | boolean>(dispatch, IDClassActivity, {
        monoHandler: monoLikeOrUnlikeClassActivity,
        msHandler: msLikeOrUnlikeClassActivity,
      });
    } catch (e) {
      logFailure(e, 'likeOrUnlikeClassActivity', { IDClassActivity });
    }
    const userData = getState().userDetails.data?.me?.ID;
    dispatch(likeEnded({ IDClassActivity, userData, value }));
    return value;
  };
