import { askGraphQL } from '../../../core/ask';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { showErrorMessage } from '../../../core/errors';
import { capFirstLetter } from '../../../core/text';
import type { Dispatch, GraphQLFailure, Thunk } from '../../../core/types';
import { switchChild } from '../../../frame/switchChild';
import { t } from '../../../i18n/t';
import { activeRelation } from '../../../state/selectors';
import { gqlApplyChildLeave, gqlFindAllLeaveType, gqlFindLeaves, gqlModifyLeaveStatus } from '../documents';
import { leavesCleared, leaveTypesLoaded } from '../slices';
import type { ChildLeave, LeaveType } from '../types';
import { getLeavesForCalendar } from './calendar';

const module = MODULE_NAME.CALENDAR;

export const getLeaveTypes = (): Thunk<Promise<LeaveType[] | undefined>> => async dispatch => {
  const types = await askGraphQL<LeaveType[] | null>(dispatch, {
    name: 'getLeaveTypes',
    module,
    query: gqlFindAllLeaveType,
    read: data => data.findAllLeaveType?.data ?? null,
  });
  if (types) dispatch(leaveTypesLoaded({ payload: types }));
  if (types === null) dispatch(showErrorMessage(true, t('error.defaultError')));
  return types ?? undefined;
};

interface LeaveRequest {
  IDChild: number;
  remark: string;
  leaveTypeCode: string;
  /** "YYYY-MM-DD" */
  fromDate: string;
  toDate: string;
}

/** A month's leaves as the backend has them now, without a word if they can't be had. */
const leavesNow =
  (dateString: string): Thunk<Promise<ChildLeave[] | undefined>> =>
  dispatch =>
    askGraphQL<ChildLeave[] | undefined>(dispatch, {
      name: 'findLeaves',
      module,
      query: gqlFindLeaves,
      variables: { dateString },
      showGenericError: false,
      read: data => data.findLeaves?.data,
    });

interface Change {
  name: string;
  mutation: string;
  variables: object;
  read: (data: any) => boolean;
  findOut: () => Promise<true | undefined>;
  /** What the banner says of a refusal. */
  refused: (reason?: string) => string;
}

async function change(dispatch: Dispatch, { refused, ...ask }: Change): Promise<boolean> {
  let refusal: string | undefined;
  const isDone = await askGraphQL<boolean>(dispatch, {
    module,
    ...ask,
    explain(failure) {
      refusal = (failure as GraphQLFailure).graphQLErrors?.[0]?.message;
      return failure.message;
    },
  });
  if (isDone === false || refusal !== undefined) dispatch(showErrorMessage(true, refused(refusal)));
  return isDone === true;
}

/** Resolves to whether the leave was applied for; either is said, and the calendar's month loads again. */
export const applyLeave =
  (leave: LeaveRequest): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const shown = Object.values(getState().calendar.leaves).flat();
    const isNew = (found: ChildLeave['leave']) =>
      found?.child?.ID === leave.IDChild &&
      !!found.from?.startsWith(leave.fromDate) &&
      !!found.to?.startsWith(leave.toDate) &&
      !shown.some(({ id }) => id === found.ID);
    const isApplied = await change(dispatch, {
      name: 'applyLeave',
      mutation: gqlApplyChildLeave,
      variables: leave,
      read: data => !!data.applyChildLeave,
      findOut: async () =>
        (await dispatch(leavesNow(leave.fromDate)))?.some(found => isNew(found.leave)) || undefined,
      refused: reason => `Server error occurred while applying leave : ${capFirstLetter(reason)}`,
    });
    if (!isApplied) return false;
    dispatch(showErrorMessage(true, t('common.successfullySubmitted')));
    void dispatch(getLeavesForCalendar(leave.fromDate));
    return true;
  };

/** Resolves to whether the leave, which begins on that day, is cancelled. */
export const cancelLeave =
  (IDLeave: number, fromDate: string): Thunk<Promise<boolean>> =>
  async dispatch => {
    const isCancelled = await change(dispatch, {
      name: 'modifyLeaveStatus',
      mutation: gqlModifyLeaveStatus,
      variables: { IDLeave, status: 'cancelled' },
      read: data => !!data.modifyLeaveStatus,
      findOut: async () => {
        const leaves = await dispatch(leavesNow(fromDate));
        return (leaves && !leaves.some(({ leave }) => leave?.ID === IDLeave)) || undefined;
      },
      refused: () => t('error.defaultError'),
    });
    if (!isCancelled) return false;
    dispatch(leavesCleared({ ID: IDLeave }));
    void dispatch(getLeavesForCalendar(fromDate));
    dispatch(showErrorMessage(true, t('leave.leaveSuccessfullyCancelled')));
    return true;
  };

/**
 * Who may only bring and fetch a child can still apply for its leave, but sees nothing else of it: the other screens go
 * back to the first child.
 */
export const letGoOfCompanionsChild = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const active = activeRelation(getState());
  const [first] = getState().childList;
  if (active?.role?.name !== AppConstants.CHECK_IN_OUT_ACCESS || active === first) return;
  await dispatch(switchChild(first.child.ID));
};
