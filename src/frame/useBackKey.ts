import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { handleBackPress } from '../kit/NavigationUtils';

/** The phone's back key leaves the screen as its arrow does: for the route that its opener named, if any. */
export function useBackKey() {
  const navigation = useNavigation();
  useEffect(() => handleBackPress(navigation).remove, [navigation]);
}
