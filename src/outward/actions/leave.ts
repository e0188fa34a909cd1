/*
 * Asks which days are barred for a child's leave and changes the status of a leave. The first puts
 * the days into the store and answers them; the second passes its request on and navigates back
 * after a truthy result.
 */
import { askGraphQL } from '../../core/ask';
import { MODULE_NAME } from '../../core/constants/app';
import { registered } from '../../core/registry';
import type { Thunk } from '../../core/types';
import { changeLeaveStatus, type Days, type StatusRequest } from '../../features/events/actions/leave';
import { leaveDatesValidated } from '../../features/events/slices';
import type { LeaveChange } from '../../features/events/types';
import { goBack } from '../../kit/NavigationUtils';
import { gqlValidateLeaveDates } from './documents';

/** The days among these on which the child can't take a leave. */
export const getValidateLeaveDates =
  (variables: Days & { childId: number }): Thunk<Promise<string[] | undefined>> =>
  async dispatch => {
    const days = await askGraphQL(dispatch, {
      name: 'getValidateLeaveDates',
      module: MODULE_NAME.CALENDAR,
      query: gqlValidateLeaveDates,
      variables,
      // A missing list is read as `[]`, so it means that no day is barred, not that there was no
      // answer.
      read: (data: { validateLeaveDates?: { invalidDates?: string[] } }) =>
        data.validateLeaveDates?.invalidDates ?? [],
    });
    // `[]` is truthy, so it replaces the days of an earlier check, while undefined leaves them in
    // the store.
    if (days) dispatch(leaveDatesValidated({ payload: days }));
    return days;
  };

/** Changes a leave, and then goes back to the screen before. */
export const modifyLeaveStatus =
  ({
    navigation,
    ...request
  }: StatusRequest & { navigation?: Parameters<typeof goBack>[0] }): Thunk<
    Promise<LeaveChange | undefined>
  > =>
  async dispatch => {
    const done = await dispatch(changeLeaveStatus(request));
    // `navigation` was split off from the request, so it isn't sent along. Without it the
    // registered `goBack` does the same job.
    if (done && navigation) goBack(navigation);
    else if (done) registered.goBack();
    return done;
  };
