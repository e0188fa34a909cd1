import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { showLoader, type CustomLoader } from '../../core/errors';
import { useAppDispatch } from '../../state/store';

const PATIENCE = 60_000;

/**
 * Shows the app's busy screen while this screen loads. It covers every way out, so it also goes when the parent has
 * left, and when nobody says that the loading has ended.
 */
export function useScreenLoader(isLoading: boolean, customLoader?: CustomLoader) {
  const dispatch = useAppDispatch();
  const isShown = useIsFocused() && isLoading;
  useEffect(() => {
    if (!isShown) return;
    const hide = () => dispatch(showLoader(false));
    dispatch(showLoader(true, customLoader));
    const timer = setTimeout(hide, PATIENCE);
    return () => {
      clearTimeout(timer);
      hide();
    };
  }, [dispatch, isShown, customLoader]);
}
