import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppSelector } from '../state/store';
import { Can } from './Can';

/**
 * Asks, each time the screen comes into focus, whether this parent may see it; who may not is told so. Answers the same,
 * for a screen that loads nothing then.
 */
export function useGuard(action: string): boolean {
  const navigation = useNavigation();
  useAppSelector(({ userRole }) => userRole); // `Can` asks for it, unseen by React
  useFocusEffect(
    useCallback(() => Can({ action, no: () => navigation.navigate('PageNotFound') }), [action, navigation]),
  );
  return Can({ action, yes: () => true }) ?? false;
}
