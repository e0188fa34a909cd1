import { askEitherForm, sendChange } from '../../../core/ask';
import type { GraphQLResult, Listed, Thunk } from '../../../core/types';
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

/** Switches the parent's like of a post; the feed follows only when the backend took it. */
export const likeOrUnlikeClassActivity =
  (IDClassActivity: number): Thunk<Promise<GraphQLResult | boolean>> =>
  async (dispatch, getState) => {
    dispatch(likeStarted({ IDClassActivity }));
    const { classActivity, activeChildId, userDetails } = getState();
    const userData: number | undefined = userDetails.data?.me?.ID;
    const post = classActivity.homeFeedsV2.data?.find(({ ID }) => ID === IDClassActivity);
    const isLiked = (users: number[]) => users.some(user => user === userData);
    const { done: value = false } = await sendChange<GraphQLResult | boolean>(dispatch, {
      ...ofClassActivity,
      name: 'LikeOrUnlikeClassActivity',
      mono: {
        mutation: gqlLikeOrUnlikeClassActivity,
        variables: { IDClassActivity },
        read: (data: { likeAndUnlikeClassActivity?: boolean }) => ({ data }),
      },
      ms: () => msLikeOrUnlikeClassActivity(IDClassActivity),
      isServiceQuiet: true,
      identity: isLiked(usersWhoLike(post)),
      // It is one switch for both ways: a like that was taken for lost would be taken back by the next press.
      async findOut() {
        const child = activeChildId.childId?.data;
        const users = post && child && (await dispatch(askWhoLikes(post, child)));
        return !!users && isLiked(users) !== isLiked(usersWhoLike(post));
      },
    });
    dispatch(likeEnded({ IDClassActivity, userData, value }));
    return value;
  };
