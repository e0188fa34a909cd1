import type { Dispatch, Thunk } from '../../core/types';
import {
  askBackend,
  askServiceList,
  markHeld,
  marks,
  type PageRequest,
} from '../../features/messages/actions/broadcasts';
import { messagesLoaded } from '../../features/messages/slices';
import type { BroadcastRecord } from '../../features/messages/types';
import { startRequest } from '../../state/requests';

type Found = Thunk<Promise<BroadcastRecord[] | undefined>>;

/** Puts one backend's page into the list of a child; our own screen makes one list of both. */
const listed =
  (
    ask: (dispatch: Dispatch) => Promise<BroadcastRecord[] | undefined>,
    child: number,
    reset: boolean,
  ): Found =>
  async dispatch => {
    const request = startRequest('messages', { child }, reset ? 1 : 2);
    const asSeen = marks.asSeen();
    const value = await ask(dispatch);
    if (value) dispatch(messagesLoaded({ value: asSeen(value), reset, request }));
    return value;
  };

/** A page of the GraphQL backend's broadcasts; with an id that one alone, which leaves the list as it is. */
export const getBroadcasting = (
  shouldShowLoader = true,
  broadcastID: number | string | undefined,
  { perPage, IDChild }: PageRequest,
  page?: number,
  isServiceOff = false,
): Found => {
  const variables = { broadcastID, page, perPage, IDChild };
  const ask = (dispatch: Dispatch) => askBackend(dispatch, variables, shouldShowLoader);
  return broadcastID ? ask : listed(ask, IDChild, isServiceOff && page === 1);
};

/** A page of the service's broadcasts. The first two arguments are those of `getBroadcasting` and mean nothing here. */
export const getBroadcastingMs = (
  _shouldShowLoader: boolean,
  _broadcastID: undefined,
  reqParam: PageRequest,
  reset = false,
  page?: number,
): Found => listed(() => askServiceList(reqParam, page), reqParam.IDChild, reset);

/** Shows the entry at this place of the list as read. */
export const saveBroadcastAsRead = (index: number) => markHeld((_, at) => at === index);
