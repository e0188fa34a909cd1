import { AppConstants } from '../core/constants/app';
import type { Destination } from '../core/routes';

/** The way out of a refused page: to where the role lands after sign-in, with its parameters. */
export function landingOf(role: string, isAway: boolean): Destination<'MoreOptions' | 'CheckInOutHome'> {
  if (role === AppConstants.UPCOMING_ENROLLED_ACCESS) return ['MoreOptions', { showTabBar: false }];
  if (isAway) return ['MoreOptions', { showTabBar: false, preventFirstBackPress: true }];
  return ['CheckInOutHome', {}];
}
