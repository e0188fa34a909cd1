/*
 * Prepares the account page at each focus: it reads the version, asks whether the role may see the
 * page, and then either leaves for PageNotFound or shows the message found in the route's
 * parameters. A shown message is taken out of the parameters.
 */
import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { TOAST_MODE } from '../../core/constants/kit';
import { threePartVersion } from '../../core/version';
import { getAppVersion } from '../../platform/device';
import { useBriefly } from '../../kit/base/useBriefly';
import { Can } from '../../frame/Can';

interface Toast {
  desc: string;
  toastMode: string;
}

interface Params {
  toastParam?: Toast;
  message?: string;
}

/** What another screen has to say here about what was done there. */
const toastOf = ({ toastParam, message }: Params): Toast | undefined =>
  toastParam ?? (message ? { desc: message, toastMode: TOAST_MODE.SUCCESS_TOAST } : undefined);

export function useAccountSettings() {
  const navigation = useNavigation<any>();
  const { params = {} } = useRoute() as { params?: Params };
  const [toast, showToast] = useBriefly<Toast>();
  const [appVersion, setAppVersion] = useState('');

  // Taken apart into strings, which the effect below compares by value. toastOf can build a new
  // object at each drawing, and that would start the effect again every time. A toastParam wins
  // over a message.
  const { desc, toastMode = '' } = toastOf(params) ?? {};

  useFocusEffect(
    useCallback(() => {
      setAppVersion(current => threePartVersion(getAppVersion()) || current);
      Can({
        action: 'AccountSettings:view',
        no: () => navigation.navigate('PageNotFound'),
        yes: () => {
          // Clearing the parameters empties desc and so runs the effect once more; that run ends
          // here.
          if (!desc) return;
          showToast({ desc, toastMode });
          // Once: the page keeps its parameters, and would say it at each return.
          navigation.setParams({ message: undefined, toastParam: undefined });
        },
      });
    }, [navigation, desc, toastMode, showToast]),
  );

  return { appVersion, toast, openMenu: () => navigation.navigate('MoreOptions') };
}
