/*
 * Takes a notice out of the route's parameters when the screen gains focus, shows it for a while
 * and empties the parameters, so that coming back doesn't repeat it.
 */
import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { TOAST_MODE } from '../core/constants/kit';
import { useBriefly } from '../kit/base/useBriefly';

export interface Toast {
  desc: string;
  toastMode: string;
}

interface Params {
  toastParam?: Toast | null;
  message?: string;
}

/** What another screen has to say here about what was done there. It is said once. */
export function useArrivalToast(): Toast | undefined {
  const navigation = useNavigation();
  const { params = {} } = useRoute() as { params?: Params };
  const [toast, show] = useBriefly<Toast | undefined>();
  // A `toastParam` wins over a plain `message`, which has no mode of its own and so shows as a
  // success.
  const desc = params.toastParam?.desc ?? params.message;
  const toastMode = params.toastParam?.toastMode ?? TOAST_MODE.SUCCESS_TOAST;

  useFocusEffect(
    useCallback(() => {
      // Emptying the parameters below changes `desc` and runs this effect again; returning here
      // leaves the toast up that was just shown.
      if (!desc) return;
      show({ desc, toastMode });
      navigation.setParams({ toastParam: null, message: undefined });
    }, [navigation, show, desc, toastMode]),
  );
  // Takes the toast down when the screen loses focus. It stands apart because a cleanup in the
  // effect above would also run when `desc` changes, and wipe the toast at once.
  useFocusEffect(useCallback(() => () => show(undefined), [show]));
  return toast;
}
