/*
 * Gives the account settings their version text, the arrival toast and the way to the menu, after
 * calling the guard for viewing them.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { threePartVersion } from '../../core/version';
import { useArrivalToast } from '../../frame/useArrivalToast';
import { useGuard } from '../../frame/useGuard';
import { getAppVersion } from '../../platform/device';

export function useAccountSettings() {
  useGuard('AccountSettings:view');
  const navigation = useNavigation();
  const toast = useArrivalToast();
  const [appVersion, setAppVersion] = useState('');

  // Reads the version again on each focus; an empty result keeps the text already shown.
  useFocusEffect(
    useCallback(() => setAppVersion(current => threePartVersion(getAppVersion()) || current), []),
  );

  return { appVersion, toast, openMenu: () => navigation.navigate('MoreOptions') };
}
