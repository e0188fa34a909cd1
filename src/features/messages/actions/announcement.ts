import { AppConstants } from '../../../core/constants/app';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import { log } from '../../../core/log';
import type { Thunk } from '../../../core/types';
import { gqlGetCurrentSystemAnnouncement } from '../documents';
import { announcementLoaded } from '../slices';

/** Fetches what the school group tells all parents at the moment, signed in or not. Without an answer it is nothing. */
export const getCurrentSystemAnnouncement = (): Thunk<Promise<void>> => async dispatch => {
  try {
    const value = await graphQLQueryOrMutation({
      dispatch,
      params: {
        query: gqlGetCurrentSystemAnnouncement,
        variables: { target: AppConstants.APP_TARGET_ID },
      },
      auth: false,
    });
    dispatch(announcementLoaded({ value }));
  } catch (e) {
    dispatch(announcementLoaded({}));
    log(String((e as Error)?.message), {}, 'error');
  }
};
