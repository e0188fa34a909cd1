import { askEitherForm, askGraphQL } from '../../../core/ask';
import { ShowErrorWithLog } from '../../../core/errors';
import type { Listed, Thunk } from '../../../core/types';
import { readId } from '../../../core/text';
import { runEitherForm } from '../../../core/flags';
import { gqlGetUserSendbird, gqlParticipantsForChatCreation, gqlSendbirdIdForUsers } from '../documents';
import { ofParentInteraction, PIM_SERVICE_ENDPOINTS, pimService } from '../endpoints';
import { mapChatParticipants, mapSendbirdUser } from '../serviceReplies';
import type { ChatParticipant, ChatParticipants, UserSendbird } from '../types';

/** Whoever opens a chat says themselves that it failed, once. */
const quietly = { ...ofParentInteraction, isQuiet: true };
const showGenericError = false;

export const getUserSendbird =
  (userID: number): Thunk<Promise<UserSendbird | undefined>> =>
  dispatch =>
    askEitherForm<UserSendbird>(dispatch, {
      ...quietly,
      name: 'GetUserSendbird',
      mono: {
        query: gqlGetUserSendbird,
        variables: { userID },
        showGenericError,
        read: (data: { getUserSendbird?: UserSendbird }) => data.getUserSendbird ?? {},
      },
      ms: async () =>
        mapSendbirdUser(
          (await pimService().get(`${PIM_SERVICE_ENDPOINTS.GET_USER_SENDBIRD}/${userID}`)).data,
        ),
    });

/** Lets the signed-in parent into the chat; the GraphQL backend issues none. Never stored and never logged. */
export const getSendbirdSessionToken = (): Promise<string> =>
  runEitherForm(ofParentInteraction.flag, {
    mono: async () => '',
    async ms() {
      try {
        const { data } = await pimService().get(PIM_SERVICE_ENDPOINTS.GET_SENDBIRD_USER_SESSION_TOKEN);
        return data?.token ?? '';
      } catch (e) {
        ShowErrorWithLog(
          { e, module: ofParentInteraction.module },
          { functionName: 'msGetSendbirdSessionToken' },
        );
        return '';
      }
    },
  });

/** Has the backend make the chat user of somebody who has none. */
export const fetchSendbirdId =
  ({ userIds }: { userIds: number[] }): Thunk<Promise<string | undefined>> =>
  dispatch =>
    askGraphQL<string | undefined>(dispatch, {
      ...ofParentInteraction,
      name: 'fetchSendbirdId',
      mutation: gqlSendbirdIdForUsers,
      variables: { userIDs: userIds },
      showGenericError,
      read: (data: { makeSendBirdIDForUsers?: Listed<{ sendbirdID?: string }> }) =>
        data.makeSendBirdIDForUsers?.data?.[0]?.sendbirdID,
    });

interface NewChat {
  centreId: number | string;
  childId: number | string;
  categoryId: number | string;
}

interface FoundParticipants {
  classID?: number;
  user?: ChatParticipant[];
}

const split = (found?: FoundParticipants): ChatParticipants => ({
  classId: found?.classID,
  users: (found?.user ?? []).filter(({ role }) => !role),
  staff: (found?.user ?? []).filter(({ role }) => role),
});

/** Who takes part in a new chat: the child's parents and the staff who answer. */
export const fetchChatParticipants =
  ({ centreId, childId, categoryId }: NewChat): Thunk<Promise<ChatParticipants | undefined>> =>
  dispatch => {
    const asked = {
      pimCentreID: readId(centreId),
      pimCentreCategoryID: readId(categoryId),
      childID: readId(childId),
    };
    return askEitherForm<ChatParticipants>(dispatch, {
      ...quietly,
      name: 'FetchChatParticipants',
      mono: {
        query: gqlParticipantsForChatCreation,
        variables: asked,
        showGenericError,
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
  };
