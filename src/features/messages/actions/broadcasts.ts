import { askGraphQL, askService } from '../../../core/ask';
import { Config } from '../../../core/config';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { makeServiceClient } from '../../../core/service';
import type { Dispatch, Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { checkMsDisabled, isObjectId } from '../../notifications/twoBackends';
import { gqlMarkBroadcastingAsRead, gqlMessageList } from '../documents';
import { filterBroadcasts, mapBroadcastFromMS } from '../serviceReplies';
import { broadcastRead, messagesLoaded, type NextPage } from '../slices';
import type { BroadcastRecord } from '../types';

const ERR_REPO_DATA_NOT_FOUND = 'ERR_REPO_DATA_NOT_FOUND';

const RECALLED_STATUS = 'recalled';

const BROADCAST_ENDPOINT = {
  BY_ID: (id: string) => `/id/${id}`,
  LIST_BY_CHILD_ID: (id: number) => `/child/${id}`,
  MARK_READ: (id: string) => `/read/${id}`,
};
const module = MODULE_NAME.ANNOUNCEMENTS;
const perPage = AppConstants.PERPAGE_DEFAULT;

const service = () => makeServiceClient({ baseURL: Config.BROADCAST_MS_API_URL });

const getBroadcastingMs = (dispatch: Dispatch, child: number, page: number) =>
  askService(dispatch, {
    name: 'getBroadcastingMs',
    module,
    isQuiet: true,
    async ms() {
      const params = { page, perPage, sort: 'broadcast.createdAt', customSort: 'desc' };
      const { data } = await service().get(BROADCAST_ENDPOINT.LIST_BY_CHILD_ID(child), params);
      return (data?.data ?? []).map(mapBroadcastFromMS) as BroadcastRecord[];
    },
  });

const getBroadcasting = (dispatch: Dispatch, variables: object) =>
  askGraphQL<BroadcastRecord[]>(dispatch, {
    name: 'getBroadcasting',
    module,
    query: gqlMessageList,
    variables,
    read: (data: { getBroadcasting?: Listed<BroadcastRecord> }) =>
      filterBroadcasts(data.getBroadcasting?.data),
  });

/** The broadcasts that are being marked as read: a list that is fetched meanwhile may bring them back unread. */
const marking = new Set<BroadcastRecord['ID']>();

/**
 * Fetches a page of a child's broadcasts into the store: the service's, then the backend's, as if they were one list.
 * Resolves to nothing when nothing could be had; the store then stays as it was. The list ends with an empty answer.
 */
export const getMessages =
  (child: number, page: number): Thunk<Promise<object | undefined>> =>
  async (dispatch, getState) => {
    const request = startRequest('messages', { child }, page);
    const marked = new Set(marking);
    const isFirst = page === 1;
    let next: NextPage = { of: 'service', page: 1 };
    if (!isFirst) next = getState().messages.next ?? next;
    if (await checkMsDisabled()) next = { of: 'backend', page: next.of === 'backend' ? next.page : 1 };

    const value: BroadcastRecord[] = [];
    let isMissing = false;
    if (next.of === 'service') {
      const entries = await getBroadcastingMs(dispatch, child, next.page);
      isMissing = !entries;
      value.push(...filterBroadcasts(entries));
      // A page that isn't full is the last one.
      next =
        (entries?.length ?? 0) < perPage
          ? { of: 'backend', page: 1 }
          : { of: 'service', page: next.page + 1 };
    }
    if (next.of === 'backend') {
      const entries = await getBroadcasting(dispatch, { page: next.page, perPage, IDChild: child });
      value.push(...(entries ?? []));
      if (entries) next = { of: 'backend', page: next.page + 1 };
      else isMissing = true;
    }
    if (isMissing && !value.length) return undefined;
    const seen = value.map(entry => (marked.has(entry.ID) ? { ...entry, isRead: true } : entry));
    dispatch(messagesLoaded({ value: seen, next, reqParam: { page }, request }));
    return next.of === 'backend' ? value : {};
  };

/** "gone" when staff have withdrawn it or it never was; nothing when it couldn't be had, which is then shown. */
export const getBroadcastByID =
  (id: string, child: number): Thunk<Promise<BroadcastRecord | 'gone' | undefined>> =>
  async dispatch => {
    if (!isObjectId(id)) {
      const found = await getBroadcasting(dispatch, { broadcastID: id, perPage, IDChild: child });
      return found && (found[0] ?? 'gone');
    }
    return askService<BroadcastRecord | 'gone'>(dispatch, {
      name: 'getBroadcastingByIdMs',
      module,
      async ms() {
        const reply = await service()
          .get(BROADCAST_ENDPOINT.BY_ID(id))
          .catch(failure => {
            if (failure.response?.status === 404) return { data: undefined };
            throw failure;
          });
        const found = reply.data;
        const isGone =
          !found?.id || found.errCode === ERR_REPO_DATA_NOT_FOUND || found.status === RECALLED_STATUS;
        return isGone ? 'gone' : mapBroadcastFromMS(found);
      },
    });
  };

/** Marks a broadcast read where it is kept, and in the list. A failure is only logged. */
export const markBroadcastingAsRead =
  (id: BroadcastRecord['ID']): Thunk<Promise<void>> =>
  async dispatch => {
    dispatch(broadcastRead({ value: id }));
    marking.add(id);
    await (isObjectId(id)
      ? askService(dispatch, {
          name: 'markBroadcastingAsRead - MS',
          module,
          isQuiet: true,
          ms: () => service().post(BROADCAST_ENDPOINT.MARK_READ(id)),
        })
      : askGraphQL(dispatch, {
          name: 'markBroadcastingAsRead',
          module,
          mutation: gqlMarkBroadcastingAsRead,
          variables: { IDBroadcastings: [id], isRead: true },
          isRepeatable: true,
          showGenericError: false,
          read: (data: { markBroadcastingAsRead?: boolean }) => data,
        }));
    marking.delete(id);
  };
