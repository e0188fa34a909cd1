import { askGraphQL, askService } from '../../../core/ask';
import { Config } from '../../../core/config';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { makeServiceClient } from '../../../core/service';
import type { Dispatch, Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { checkMsDisabled, isObjectId, readMarks } from '../../notifications/twoBackends';
import { gqlMarkBroadcastingAsRead, gqlMessageList } from '../documents';
import { filterBroadcasts, mapBroadcastFromMS } from '../serviceReplies';
import { broadcastsMarked, messagesLoaded, type NextPage } from '../slices';
import type { BroadcastRecord } from '../types';

const ERR_REPO_DATA_NOT_FOUND = 'ERR_REPO_DATA_NOT_FOUND';

const RECALLED_STATUS = 'recalled';

export const BROADCAST_ENDPOINT = {
  BY_ID: (id: string) => `/id/${id}`,
  LIST_BY_CHILD_ID: (id: number) => `/child/${id}`,
  MARK_READ: (id: string) => `/read/${id}`,
};
const module = MODULE_NAME.ANNOUNCEMENTS;
const perPage = AppConstants.PERPAGE_DEFAULT;

const service = () => makeServiceClient({ baseURL: Config.BROADCAST_MS_API_URL });

export const marks = readMarks<BroadcastRecord>(entry => ({ ...entry, isRead: true }));

export interface PageRequest {
  page?: number;
  perPage?: number;
  IDChild: number;
}

export const askBackend = (dispatch: Dispatch, variables: object, shouldShowLoader = false) =>
  askGraphQL<BroadcastRecord[]>(dispatch, {
    name: 'getBroadcasting',
    module,
    query: gqlMessageList,
    variables,
    shouldShowLoader,
    read: (data: { getBroadcasting?: Listed<BroadcastRecord> }) =>
      filterBroadcasts(data.getBroadcasting?.data),
  });

export const askServiceList = ({ IDChild, perPage: size = 1 }: PageRequest, page = 1) =>
  askService(null, {
    name: 'getBroadcastingMs',
    module,
    async ms() {
      const params = { page, perPage: size, sort: 'broadcast.createdAt', customSort: 'desc' };
      const { data } = await service().get(BROADCAST_ENDPOINT.LIST_BY_CHILD_ID(IDChild), params);
      return (data?.data ?? []).map(mapBroadcastFromMS) as BroadcastRecord[];
    },
  });

type Found = Thunk<Promise<BroadcastRecord[] | undefined>>;

/**
 * Fetches a page of a child's broadcasts into the store: the service's, then the backend's, as if they were one list.
 * Resolves to nothing when nothing could be had; the store then stays as it was. When one of the two doesn't answer for
 * the first page, what is held of it stays. The list ends with an empty answer.
 */
export const getMessages =
  (child: number, page: number): Thunk<Promise<object | undefined>> =>
  async (dispatch, getState) => {
    const request = startRequest('messages', { child }, page);
    const asSeen = marks.asSeen();
    const isFirst = page === 1;
    let next: NextPage = (!isFirst && getState().messages.next) || { of: 'service', page: 1 };
    if (await checkMsDisabled()) next = { of: 'backend', page: next.of === 'backend' ? next.page : 1 };
    const held = (isOfService: boolean) =>
      isFirst ? (getState().messages.data ?? []).filter(({ ID }) => isObjectId(ID) === isOfService) : [];

    const value: BroadcastRecord[] = [];
    let isPartial = false;
    if (next.of === 'service') {
      const entries = await askServiceList({ perPage, IDChild: child }, next.page);
      // The backend's come after all of the service's.
      if (!entries && !isFirst) return undefined;
      isPartial = !entries;
      value.push(...(entries ? filterBroadcasts(entries) : held(true)));
      // A page that isn't full is the last one.
      next =
        (entries?.length ?? 0) < perPage
          ? { of: 'backend', page: 1 }
          : { of: 'service', page: next.page + 1 };
    }
    if (next.of === 'backend') {
      const entries = await askBackend(dispatch, { page: next.page, perPage, IDChild: child });
      value.push(...(entries ?? held(false)));
      if (entries) next = { of: 'backend', page: next.page + 1 };
      else isPartial = true;
    }
    if (isPartial && !value.length) return undefined;
    const reply = { value: asSeen(value), next, reset: isFirst, isPartial: isFirst && isPartial, request };
    dispatch(messagesLoaded(reply));
    return next.of === 'backend' ? value : {};
  };

/**
 * One broadcast of the service, in a list. One that doesn't exist comes with an `errCode` and no `ID`; nothing comes
 * when it couldn't be had.
 */
export const getBroadcastingByIdMs =
  (broadcastID: string): Found =>
  dispatch =>
    askService(dispatch, {
      name: 'getBroadcastingByIdMs',
      module,
      async ms() {
        const { data } = await service()
          .get(BROADCAST_ENDPOINT.BY_ID(broadcastID))
          .catch(failure => {
            if (failure.response?.status === 404) return { data: { errCode: ERR_REPO_DATA_NOT_FOUND } };
            throw failure;
          });
        return [mapBroadcastFromMS(data || {})];
      },
    });

/** "gone" when staff have withdrawn it or it never was; nothing when it couldn't be had, which is then shown. */
export const getBroadcastByID =
  (id: string, child: number): Thunk<Promise<BroadcastRecord | 'gone' | undefined>> =>
  async dispatch => {
    const found = await (isObjectId(id)
      ? dispatch(getBroadcastingByIdMs(id))
      : askBackend(dispatch, { broadcastID: id, perPage, IDChild: child }));
    if (!found) return undefined;
    const [record] = found;
    const isGone =
      !record?.ID || record.errCode === ERR_REPO_DATA_NOT_FOUND || record.status === RECALLED_STATUS;
    return isGone ? 'gone' : record;
  };

export const markHeld =
  (isMeant: (entry: BroadcastRecord, index: number) => boolean): Thunk<void> =>
  (dispatch, getState) => {
    const { data = [] } = getState().messages;
    const value = data.map((entry, index) => (isMeant(entry, index) ? { ...entry, isRead: true } : entry));
    if (data.some(isMeant)) dispatch(broadcastsMarked({ value }));
  };

/**
 * Marks broadcasts read where they are kept, and in the list. The service takes one at a time: the first. A failure is
 * only logged.
 */
export const markBroadcastingAsRead =
  (
    IDBroadcastings: BroadcastRecord['ID'][],
    shouldShowLoader = true,
  ): Thunk<Promise<{ markBroadcastingAsRead?: boolean } | undefined>> =>
  async dispatch => {
    const [first] = IDBroadcastings;
    const ids = isObjectId(first) ? [first] : IDBroadcastings;
    dispatch(markHeld(({ ID }) => ids.includes(ID)));
    return marks.during(ids, async () => {
      if (!isObjectId(first))
        return askGraphQL(dispatch, {
          name: 'markBroadcastingAsRead',
          module,
          mutation: gqlMarkBroadcastingAsRead,
          variables: { IDBroadcastings, isRead: true },
          shouldShowLoader,
          isRepeatable: true,
          isQuiet: true,
          read: (data: { markBroadcastingAsRead?: boolean }) => data,
        });
      await askService(null, {
        name: 'markBroadcastingAsRead - MS',
        module,
        ms: () => service().post(BROADCAST_ENDPOINT.MARK_READ(first)),
      });
      return undefined;
    });
  };
