import { AppConstants } from '../core/constants/app';

/** The way out of a refused page: to where the role lands after sign-in, with its parameters. */
export function landingOf(role: string, isAway: boolean): [route: string, params: Record<string, unknown>] {
  if (role === AppConstants.UPCOMING_ENROLLED_ACCESS) return ['MoreOptions', { showTabBar: false }];
  if (isAway) return ['MoreOptions', { showTabBar: false, preventFirstBackPress: true }];
  return ['CheckInOutHome', {}];
}
