/*
 * Gives a page-not-found screen its two ways on: to the landing screen that fits the role and the
 * child's absence, or out through signing out. The role and the absence come from the store, so
 * navigateByRole follows their latest values.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { AppConstants } from '../core/constants/app';
import { registered } from '../core/registry';
import { useOnce } from '../kit/base/useOnce';
import { onBackPress } from '../platform/backPress';
import { isChildAway } from '../state/selectors';
import { useAppDispatch, useAppSelector } from '../state/store';
import { landingOf } from './landingOf';

export function usePageNotFound() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const role = useAppSelector(state => state.userRole);
  const isAway = useAppSelector(isChildAway);

  const [signOut, isSigningOut] = useOnce(() => dispatch(registered.signOutUser()));

  // The focus is asked for at each press, not once when the effect runs. What onBackPress returns
  // serves as the effect's cleanup.
  useEffect(() => onBackPress(() => navigation.isFocused()), [navigation]);

  return {
    // This role's landing screen is refused to it as well: signing out is the only way on.
    isStuck: role === AppConstants.CHECK_IN_OUT_ACCESS,
    signOut,
    isSigningOut,
    navigateByRole: () => navigation.navigate(...landingOf(role, isAway)),
  };
}
