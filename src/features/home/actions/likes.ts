import { askEitherForm, sendChange } from '../../../core/ask';
import type { GraphQLResult, Listed, Thunk } from '../../../core/types';
import { activeChild } from '../../../state/selectors';
import { gqlLikeOrUnlikeClassActivity, gqlLikesOfClassActivity } from '../documents';
import { ofClassActivity } from '../endpoints';
import { likeEnded, likeStarted } from '../slices';
import type { ClassActivity } from '../types';
import { msFindLikes, msLikeOrUnlikeClassActivity } from './classOps';

const usersWhoLike = (post?: ClassActivity) =>
  post?.classActivityParentInteractions?.data?.map(({ fkUser }) => fkUser) ?? [];

/** The users who like a post, as the backend has it now; nothing when it doesn't say. */
const askWhoLikes =
  (post: ClassActivity, child: number): Thunk<Promise<number[] | undefined>> =>
  dispatch =>
    askEitherForm<number[] | undefined>(dispatch, {
      ...ofClassActivity,
      name: 'FindLikesOfClassActivity',
      mono: {
        query: gqlLikesOfClassActivity,
        variables: { types: [post.type], idChildren: [child], classActivityId: post.ID },
        read: ({ findClassActivities: found }: { findClassActivities?: Listed<ClassActivity> }) =>
          found?.data?.[0] && usersWhoLike(found.data[0]),
      },
      ms: () => msFindLikes(post.ID),
      isQuiet: true,
    });

/** Posts whose heart has been pressed, until that has come to an end. */
const underWay = new Set<number>();

/**
 * Likes a post, or takes the like back: whichever the feed offers. The backend has one switch for both, so it is asked
 * how that stands before it is turned. The feed follows only when the backend took it.
 */
export const likeOrUnlikeClassActivity =
  (IDClassActivity: number): Thunk<Promise<GraphQLResult | boolean>> =>
  async (dispatch, getState) => {
    if (underWay.has(IDClassActivity)) return false;
    underWay.add(IDClassActivity);
    dispatch(likeStarted({ IDClassActivity }));
    const userData: number | undefined = getState().userDetails.data?.me?.ID;
    const shown = () => getState().classActivity.homeFeedsV2.data?.find(({ ID }) => ID === IDClassActivity);
    const post = shown();
    const child = activeChild(getState());
    const isLiked = (users: number[]) => users.some(user => user === userData);
    const isWanted = !isLiked(usersWhoLike(post));
    const isAsWanted = async () => {
      const users = post && child && (await dispatch(askWhoLikes(post, child)));
      return !!users && isLiked(users) === isWanted;
    };
    let value: GraphQLResult | boolean = false;
    try {
      value = await isAsWanted();
      if (!value) {
        const { done } = await sendChange<GraphQLResult | boolean>(dispatch, {
          ...ofClassActivity,
          name: 'LikeOrUnlikeClassActivity',
          mono: {
            mutation: gqlLikeOrUnlikeClassActivity,
            variables: { IDClassActivity },
            read: (data: { likeAndUnlikeClassActivity?: boolean }) => ({ data }),
          },
          ms: () => msLikeOrUnlikeClassActivity(IDClassActivity),
          isServiceQuiet: true,
          identity: isWanted,
          findOut: isAsWanted,
        });
        value = done ?? false;
      }
    } finally {
      underWay.delete(IDClassActivity);
      // The feed may have loaded again meanwhile, and know of it.
      const isShown = isLiked(usersWhoLike(shown())) === isWanted;
      dispatch(likeEnded({ IDClassActivity, userData, value: !isShown && value }));
    }
    return value;
  };
