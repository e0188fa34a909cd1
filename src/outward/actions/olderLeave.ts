/*
 * Sends three older leave operations to the calendar module, all through `sendAndKeep`. That
 * helper stores a successful reply in the form `{ data, error: null }` by the slice action it was
 * handed and answers the reply under `data`. Without a reply it answers undefined and leaves the
 * slice as it was.
 */
import { gqlFindAllLeaveType } from '../../features/events/documents';
import { sendChange } from '../../core/ask';
import { MODULE_NAME } from '../../core/constants/app';
import type { Dispatch, GraphQLResult, Thunk } from '../../core/types';
import { t } from '../../i18n/t';
import { gqlCancelAndSliceLeaves, gqlOlderApplyChildLeave } from './documents';
import { allLeaveTypesLoaded, childLeaveApplied, childLeaveCancelled } from '../../features/events/slices';

// No screen starts any of these; the backend still serves them.

type Loaded<Data> = (change: { value: { data: GraphQLResult<Data>; error: null } }) => any;
/**
 * Derived from the parameter of `sendChange`, from the variant that has a `read`. `module` and
 * `read` are left out because `sendAndKeep` sets them itself; `findOut` and `watch` can't be
 * passed from here.
 */
type Ask = Omit<
  Extract<Parameters<typeof sendChange>[1], { read: unknown }>,
  'module' | 'read' | 'findOut' | 'watch'
>;

/** Keeps the whole answer in the store. */
async function sendAndKeep<Data extends object>(dispatch: Dispatch, loaded: Loaded<Data>, ask: Ask) {
  const { done: data } = await sendChange<Data>(dispatch, {
    ...ask,
    module: MODULE_NAME.CALENDAR,
    // Keeps the reply whole instead of picking the operation's field.
    read: (reply: Data) => reply,
  });
  if (!data) return undefined;
  // The outer `data` belongs to the stored state, the inner one to the GraphQL answer. A
  // cancellation is thus stored as `{ data: { data: { cancelAndSliceLeaves: … } }, error: null }`.
  dispatch(loaded({ value: { data: { data }, error: null } }));
  return { data };
}

export const findAllLeaveType = (): Thunk<Promise<GraphQLResult | undefined>> => dispatch =>
  sendAndKeep(dispatch, allLeaveTypesLoaded, {
    name: 'findAllLeaveType',
    query: gqlFindAllLeaveType,
  });

interface Application {
  IDChild: number;
  from: string;
  to: string;
  leaveTypeCode: string;
  remark: string;
}

/**
 * The alert's texts are looked up at dispatch, so they are those installed at that time.
 */
export const applyChildLeave =
  (variables: Application): Thunk<Promise<GraphQLResult | undefined>> =>
  dispatch =>
    sendAndKeep(dispatch, childLeaveApplied, {
      name: 'applyChildLeave',
      mutation: gqlOlderApplyChildLeave,
      variables,
      alert: { title: t('common.recordUpdateFailed'), text: t('common.recordUpdateFailedMessage') },
    });

interface Cancellation {
  id: number;
  forChild: boolean;
  /** The first day that is free again. */
  partition: string;
}

export const cancelChildLeave =
  (variables: Cancellation): Thunk<Promise<GraphQLResult | undefined>> =>
  dispatch =>
    sendAndKeep(dispatch, childLeaveCancelled, {
      name: 'cancelChildLeave',
      mutation: gqlCancelAndSliceLeaves,
      variables,
    });
