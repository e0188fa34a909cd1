import { askEitherForm } from '../../../core/ask';
import type { GraphQLResult, Thunk } from '../../../core/types';
import { gqlLikeOrUnlikeClassActivity } from '../documents';
import { ofClassActivity } from '../endpoints';
import { likeEnded, likeStarted } from '../slices';
import { msLikeOrUnlikeClassActivity } from './classOps';

/** Switches the parent's like of a post; the feed follows only when the backend took it. */
export const likeOrUnlikeClassActivity =
  (IDClassActivity: number): Thunk<Promise<GraphQLResult | boolean>> =>
  async (dispatch, getState) => {
    dispatch(likeStarted({ IDClassActivity }));
    const answer = await askEitherForm<GraphQLResult | boolean>(dispatch, {
      ...ofClassActivity,
      name: 'LikeOrUnlikeClassActivity',
      mono: {
        mutation: gqlLikeOrUnlikeClassActivity,
        variables: { IDClassActivity },
        read: data => ({ data }),
      },
      ms: () => msLikeOrUnlikeClassActivity(IDClassActivity),
      isQuiet: true,
    });
    const value = answer ?? false;
    const userData = getState().userDetails.data?.me?.ID;
    dispatch(likeEnded({ IDClassActivity, userData, value }));
    return value;
  };
