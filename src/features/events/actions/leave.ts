import { askGraphQL, sendChange } from '../../../core/ask';
import { MODULE_NAME } from '../../../core/constants/app';
import { showErrorMessage } from '../../../core/errors';
import { newRecord } from '../../../core/findOut';
import { capFirstLetter } from '../../../core/text';
import type { Listed, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { gqlApplyChildLeave, gqlFindAllLeaveType, gqlFindLeaves, gqlModifyLeaveStatus } from '../documents';
import { leavesCleared, leaveTypesLoaded } from '../slices';
import type { AppliedLeave, ChildLeave, LeaveChange, LeaveRecord, LeaveStatus, LeaveType } from '../types';
import { getLeavesForCalendar } from './calendar';

const module = MODULE_NAME.CALENDAR;

export const getLeaveTypes = (): Thunk<Promise<LeaveType[] | undefined>> => async dispatch => {
  const types = await askGraphQL(dispatch, {
    name: 'getLeaveTypes',
    module,
    query: gqlFindAllLeaveType,
    read: (data: { findAllLeaveType?: Listed<LeaveType> }) => data.findAllLeaveType?.data ?? null,
  });
  if (types) dispatch(leaveTypesLoaded({ payload: types }));
  if (types === null) dispatch(showErrorMessage(true, t('error.defaultError')));
  return types ?? undefined;
};

export interface Days {
  /** "YYYY-MM-DD" */
  fromDate: string;
  toDate: string;
}

interface LeaveRequest extends Days {
  IDChild: number;
  remark: string;
  leaveTypeCode: string;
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
      isQuiet: true,
      // A leave that is missing from the list counts as cancelled.
      read: (data: { findLeaves?: Listed<ChildLeave> }, isPartial) =>
        isPartial ? undefined : data.findLeaves?.data,
    });

/** Resolves to the leave; whether it was applied for has been said, and the calendar's month loads again. */
export const applyLeave =
  (leave: LeaveRequest): Thunk<Promise<AppliedLeave | undefined>> =>
  async (dispatch, getState) => {
    const user: number | undefined = getState().userDetails.data?.me?.ID;
    // Both parents may tell the school of the same days, for different reasons.
    const isHers = (found: LeaveRecord) =>
      found.child?.ID === leave.IDChild &&
      !!found.from?.startsWith(leave.fromDate) &&
      !!found.to?.startsWith(leave.toDate) &&
      found.leaveType?.leaveTypeCode === leave.leaveTypeCode &&
      (found.remark ?? '') === leave.remark &&
      found.status !== 'rejected' &&
      (!found.userByFkUser || found.userByFkUser.ID === user);
    const { done } = await sendChange<AppliedLeave>(dispatch, {
      name: 'applyLeave',
      module,
      mutation: gqlApplyChildLeave,
      variables: leave,
      read: (data: { applyChildLeave?: AppliedLeave }) => data.applyChildLeave,
      watch: newRecord(
        async () => (await dispatch(leavesNow(leave.fromDate)))?.flatMap(found => found.leave ?? []),
        isHers,
      ),
      explainRefusal: words => `Server error occurred while applying leave : ${capFirstLetter(words)}`,
    });
    if (!done) return undefined;
    dispatch(showErrorMessage(true, t('common.successfullySubmitted')));
    void dispatch(getLeavesForCalendar(leave.fromDate));
    return done;
  };

export interface StatusRequest {
  IDLeave: number;
  status: LeaveStatus;
  /** The day on which the leave begins, "YYYY-MM-DD". */
  fromDate?: string;
}

/** What the leave has become; nothing when it stayed as it was, which has been said. */
export const changeLeaveStatus =
  ({ IDLeave, status, fromDate }: StatusRequest): Thunk<Promise<LeaveChange | undefined>> =>
  async dispatch => {
    const { done } = await sendChange<LeaveChange>(dispatch, {
      name: 'modifyLeaveStatus',
      module,
      mutation: gqlModifyLeaveStatus,
      variables: { IDLeave, status },
      read: (data: { modifyLeaveStatus?: LeaveChange }) => data.modifyLeaveStatus,
      async findOut() {
        const leaves = fromDate && (await dispatch(leavesNow(fromDate)));
        // Cancelled leaves aren't listed.
        const isNow =
          leaves && (leaves.find(({ leave }) => leave?.ID === IDLeave)?.leave?.status ?? 'cancelled');
        return isNow === status && { ID: IDLeave, status };
      },
      explainRefusal: () => t('error.defaultError'),
    });
    if (!done) return undefined;
    dispatch(leavesCleared({ ID: IDLeave }));
    if (fromDate) void dispatch(getLeavesForCalendar(fromDate));
    dispatch(showErrorMessage(true, t('leave.leaveSuccessfullyCancelled')));
    return done;
  };
