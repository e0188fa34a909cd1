import { useEffect } from 'react';
import { useNavigation } from '@react-navigation/native';
import { getStartLink } from '../../../platform/links';
import { useAppDispatch } from '../../../state/store';
import { lookAhead, redirectByAuthStatus } from '../actions/landing';
import { isMatchingRoute } from '../matchingRoutes';

const PAUSE = 1500;

/** The first screen shows nothing; it finds out where the parent goes. */
export default function AuthValidator() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isGone = false;
    getStartLink()
      .catch(() => null)
      .then(link => {
        if (isGone) return;
        const match = isMatchingRoute(link);
        if (match) navigation.navigate(match.route);
        else {
          timer = setTimeout(() => dispatch(redirectByAuthStatus(navigation)), PAUSE);
          dispatch(lookAhead()).catch(() => {});
        }
      });
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [dispatch, navigation]);

  return null;
}
