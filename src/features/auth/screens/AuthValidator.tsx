/*
 * Starts the look-ahead at once and dispatches the redirect 1.5 seconds after mounting.
 */
import { useEffect } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useAppDispatch } from '../../../state/store';
import { lookAhead, redirectByAuthStatus } from '../actions/landing';

const PAUSE = 1500;

/** The first screen shows nothing; it finds out where the parent goes. */
export default function AuthValidator() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();

  useEffect(() => {
    const timer = setTimeout(() => dispatch(redirectByAuthStatus(navigation)), PAUSE);
    // A failed look-ahead is ignored, so the redirect still runs on its timer.
    dispatch(lookAhead()).catch(() => {});
    // Unmounting within the pause cancels the redirect.
    return () => clearTimeout(timer);
  }, [dispatch, navigation]);

  return null;
}
