import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { useCan } from './useCan';

/**
 * Asks, each time the screen comes into focus, whether this parent may see it; who may not is told so. Answers the same,
 * for a screen that loads nothing then.
 */
export function useGuard(action: string): boolean {
  const navigation = useNavigation();
  const can = useCan();
  useFocusEffect(
    useCallback(
      () => can({ action, no: () => navigation.navigate('PageNotFound') }),
      [action, can, navigation],
    ),
  );
  return can({ action, yes: () => true }) ?? false;
}
