import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { Can } from './Can';

/** Asks, each time the screen comes into focus, whether this parent may see it; who may not is told so. */
export function useGuard(action: string) {
  const navigation = useNavigation<any>();
  useFocusEffect(
    useCallback(() => Can({ action, no: () => navigation.navigate('PageNotFound') }), [action, navigation]),
  );
}
