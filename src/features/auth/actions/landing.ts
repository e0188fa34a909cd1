import { answerAhead } from '../../../core/ahead';
import { settleWithin } from '../../../core/async';
import { AppConstants } from '../../../core/constants/app';
import { showErrorMessage } from '../../../core/errors';
import { registered } from '../../../core/registry';
import { followSession } from '../../../core/session';
import { getAuthToken } from '../../../core/storage';
import type { Dispatch, GetState, Thunk } from '../../../core/types';
import { t } from '../../../i18n/t';
import { forgetPushTokens } from '../../../platform/push';
import { isChildAway } from '../../../state/selectors';
import { restored } from '../../../state/store';
import { waitingChannelSet } from '../../chat/slices';
import { userRoleSet } from '../slices';
import { refuse } from './signOut';
import {
  askUserDetails,
  followDetails,
  followFlagsOf,
  isRefusal,
  type AccountRefusal,
  type UserDetails,
} from './userDetails';

/** A phone that knows nothing of last time waits no longer than this for the answer who the parent is. */
const PATIENCE = 3000;

type Who = UserDetails | AccountRefusal | undefined;
export const whoAhead = answerAhead<Who>();

/** Asks for what the first screen needs while the start screen stands, so that it opens with it. */
export const lookAhead = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  await restored;
  if (!(await getAuthToken())) return;
  const known = getState().userDetails.data?.me;
  const asked = whoAhead.hold(dispatch(askUserDetails(true, false)));
  const { childrenAhead, findAllChildrenByParent } = await import('../../checkin/actions/children');
  const askForChildren = async () => {
    await (known ? followFlagsOf(known) : asked);
    return dispatch(findAllChildrenByParent({ isQuiet: true }));
  };
  void childrenAhead.hold(askForChildren());
};

export const setUserRole = (value?: string | false) => userRoleSet({ value });

/** Opens the first screen that fits the role and the child. `restricted`: something else has opened one already. */
export function navigateByRole(
  dispatch: Dispatch,
  role: string | false | undefined,
  getState: GetState,
  restricted = false,
) {
  dispatch(setUserRole(role));
  // Whose child attends not yet, or not for now, has only the menu.
  if (role === AppConstants.UPCOMING_ENROLLED_ACCESS || isChildAway(getState())) {
    registered.navigate('MoreOptions', { showTabBar: false, preventFirstBackPress: true });
  } else if (!restricted) {
    registered.navigate('CheckInOutHome');
  }
}

/**
 * The way in for a phone that may still be signed in. `restricted`: a link has opened a page already, and only who the
 * parent is has to be found out.
 */
export const redirectByAuthStatus =
  (navigation: { navigate: (route: 'Login') => void }, restricted = false): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    await restored;
    if (!(await getAuthToken())) {
      // Without a network the phone has kept them when the last parent left.
      forgetPushTokens();
      return navigation.navigate('Login');
    }
    const isOver = followSession();
    const asked = whoAhead.share() ?? whoAhead.hold(dispatch(askUserDetails(true, false)));
    const known = getState().userRole;
    // A link may lead to a child of whom only the answer tells.
    const isLate = !(await settleWithin(known && !restricted ? 0 : PATIENCE, asked));
    if (isLate && !isOver()) {
      if (known) void asked.then(answer => isOver() || dispatch(followDetails(answer)));
      // Nobody knows yet where this parent belongs.
      else navigation.navigate('Login');
    }
    const result = isLate && known ? {} : await asked;
    if (!result || isOver()) return;
    if (isRefusal(result)) return dispatch(refuse(result));

    // Without an answer the app opens as it was left: the role that was valid then, never none at all,
    // since a parent without a role would pass every check.
    const role = result.data?.me ? result.role : getState().userRole;
    if (!result.data?.me && (!role || !(await getAuthToken()))) return navigation.navigate('Login');
    const { sendbirdChannelUrl: channelUrl } = getState().parentInteractionReducer;
    if (!channelUrl.trim()) return navigateByRole(dispatch, role, getState, restricted);
    dispatch(waitingChannelSet({ value: '' }));
    dispatch(setUserRole(role));
    registered.navigate('GroupChannel', { channelUrl, showTabBar: false });
  };

/**
 * The sign-in has run out and could not be renewed. The phone may have been lost, or the parent's access withdrawn:
 * nothing of the family stays on it.
 */
export const endSession = () => refuse({ errorTitle: '', errorMessage: t('auth.omnigateNotAvailableError') });

/** What follows every sign-in: who is it, and where do they start? */
export const handleLoginSuccess =
  ({ navigateToScreen }: { navigateToScreen?: () => void } = {}): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const result = await dispatch(askUserDetails(false, false));
    if (!result) return;
    if (isRefusal(result)) return dispatch(refuse(result));
    // Without the user's record nothing is known of the role: the parent stays and reads the banner.
    if (!result.data?.me) {
      if (!result.errors?.length) dispatch(showErrorMessage(true, t('error.somethingWentWrong')));
      return;
    }
    if (navigateToScreen) return navigateToScreen();
    navigateByRole(dispatch, result.role, getState);
  };
