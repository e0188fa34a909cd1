import { log } from '../../../core/log';
import type { Thunk } from '../../../core/types';
import { nricReminderSet } from '../slices';

/** From "toast" on, the parent is reminded of the identity card by a note instead of an alert. */
export const updateNricAlertOrToast =
  (payload?: 'toast'): Thunk<void> =>
  dispatch => {
    try {
      dispatch(nricReminderSet({ payload }));
    } catch (failure) {
      log("Nric Need Update Alert doesn't display", failure, 'error');
    }
  };
