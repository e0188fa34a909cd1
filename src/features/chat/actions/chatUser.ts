import { askEitherForm, askGraphQL, askService } from '../../../core/ask';
import type { Dispatch, Listed, Thunk } from '../../../core/types';
import { readId } from '../../../core/text';
import { runEitherForm } from '../../../core/flags';
import { gqlGetUserSendbird, gqlParticipantsForChatCreation, gqlSendbirdIdForUsers } from '../documents';
import { ofParentInteraction, PIM_SERVICE_ENDPOINTS, pimService } from '../endpoints';
import { mapChatParticipants, mapSendbirdUser } from '../serviceReplies';
import { chatUserLoaded, sessionTokenLoaded } from '../slices';
import type { ChatParticipant, ChatParticipants, UserSendbird } from '../types';

/** Whoever opens a chat says themselves that it failed, once. */
const quietly = { ...ofParentInteraction, isQuiet: true };
const { flag, module } = ofParentInteraction;

/** Fetches a user as the chat knows them; a record without a `sendbirdID` when that couldn't be had. */
export const getUserSendbird =
  (userID: number): Thunk<Promise<UserSendbird>> =>
  async dispatch => {
    const value = await askEitherForm<UserSendbird>(dispatch, {
      ...quietly,
      name: 'GetUserSendbird',
      mono: {
        query: gqlGetUserSendbird,
        variables: { userID },
        read: (data: { getUserSendbird?: UserSendbird }) => data.getUserSendbird ?? {},
      },
      ms: async () =>
        mapSendbirdUser(
          (await pimService().get(`${PIM_SERVICE_ENDPOINTS.GET_USER_SENDBIRD}/${userID}`)).data,
        ),
    });
    dispatch(chatUserLoaded({ value: value ?? {} }));
    return value ?? {};
  };

export const dispatchSendbirdSessionToken = (dispatch: Dispatch, token = '') =>
  dispatch(sessionTokenLoaded({ value: token }));

/**
 * Lets the signed-in parent into the chat; empty when there is none, and the GraphQL backend issues none. Kept in
 * memory only, and never logged.
 */
export const getSendbirdSessionToken = (): Thunk<Promise<string>> => dispatch =>
  runEitherForm(flag, {
    mono: async () => '',
    async ms() {
      const token = await askService<string | undefined>(dispatch, {
        name: 'msGetSendbirdSessionToken',
        module,
        isQuiet: true,
        ms: async () =>
          (await pimService().get(PIM_SERVICE_ENDPOINTS.GET_SENDBIRD_USER_SESSION_TOKEN)).data?.token,
      });
      dispatchSendbirdSessionToken(dispatch, token);
      return token ?? '';
    },
  });

/** Has the backend make the chat user of somebody who has none. */
export const fetchSendbirdId =
  ({ userIds }: { userIds: number[] }): Thunk<Promise<string | null>> =>
  async dispatch =>
    (await askGraphQL<string | undefined>(dispatch, {
      module,
      name: 'fetchSendbirdId',
      mutation: gqlSendbirdIdForUsers,
      variables: { userIDs: userIds },
      isQuiet: true,
      read: (data: { makeSendBirdIDForUsers?: Listed<{ sendbirdID?: string }> }) =>
        data.makeSendBirdIDForUsers?.data?.[0]?.sendbirdID,
    })) ?? null;

interface NewChat {
  centreId: number | string;
  childId: number | string;
  categoryId: number | string;
  /** Covers the page meanwhile; the service form never does. */
  showLoader?: boolean;
}

interface FoundParticipants {
  classID?: number;
  user?: ChatParticipant[];
}

const split = (found?: FoundParticipants): ChatParticipants => ({
  classId: found?.classID ?? null,
  users: (found?.user ?? []).filter(({ role }) => !role),
  staff: (found?.user ?? []).filter(({ role }) => role),
});

/** Who takes part in a new chat: the child's parents and the staff who answer. */
export const fetchChatParticipants =
  ({ centreId, childId, categoryId, showLoader }: NewChat): Thunk<Promise<ChatParticipants>> =>
  async dispatch => {
    const asked = {
      pimCentreID: readId(centreId),
      pimCentreCategoryID: readId(categoryId),
      childID: readId(childId),
    };
    const people = await askEitherForm<ChatParticipants>(dispatch, {
      ...quietly,
      name: 'FetchChatParticipants',
      mono: {
        query: gqlParticipantsForChatCreation,
        variables: asked,
        shouldShowLoader: showLoader,
        read: (data: { getParticipantsForChatCreation?: FoundParticipants }) =>
          split(data.getParticipantsForChatCreation),
      },
      ms: async () =>
        split(
          mapChatParticipants(
            (await pimService().get(PIM_SERVICE_ENDPOINTS.GET_PARTICIPANTS_FOR_CHAT_CREATION, asked)).data,
          ),
        ),
    });
    return people ?? split();
  };
