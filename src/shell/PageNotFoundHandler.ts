import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { AppConstants } from '../core/constants/app';
import { registered } from '../core/registry';
import { useOnce } from '../kit/base/useOnce';
import { onBackPress } from '../platform/backPress';
import { useAppDispatch, useAppSelector } from '../state/store';

/** The way out of a refused page: to where the role lands after sign-in, with its parameters. */
export function landingOf(role: string, isAway: boolean): [route: string, params: Record<string, unknown>] {
  if (role === AppConstants.UPCOMING_ENROLLED_ACCESS) return ['MoreOptions', { showTabBar: false }];
  if (isAway) return ['MoreOptions', { showTabBar: false, preventFirstBackPress: true }];
  return ['CheckInOutHome', {}];
}

export function PageNotFoundHandler() {
  const navigation = useNavigation<any>();
  const dispatch = useAppDispatch();
  const role = useAppSelector(state => state.userRole);
  const isAway = useAppSelector(({ childEnrolled, childWithdrawned }) =>
    Boolean(childEnrolled?.isFutureEnrolled || childWithdrawned?.isTemporaryWithdrawned),
  );

  const [signOut, isSigningOut] = useOnce(() => dispatch(registered.signOutUser()));

  useEffect(() => onBackPress(() => navigation.isFocused()), [navigation]);

  return {
    // This role's landing screen is refused to it as well: signing out is the only way on.
    isStuck: role === AppConstants.CHECK_IN_OUT_ACCESS,
    signOut,
    isSigningOut,
    navigateByRole: () => navigation.navigate(...landingOf(role, isAway)),
  };
}
