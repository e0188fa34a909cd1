import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import type { Right } from './permissionRules';
import { useMay } from './useMay';

/**
 * Whether this parent may see the screen, for one that loads nothing otherwise. Who may not is told so, also when the
 * role changes while the screen is open.
 */
export function useGuard(action: Right): boolean {
  const navigation = useNavigation();
  const isAllowed = useMay(action);
  useFocusEffect(
    useCallback(() => {
      if (!isAllowed) navigation.navigate('PageNotFound');
    }, [isAllowed, navigation]),
  );
  return isAllowed;
}
