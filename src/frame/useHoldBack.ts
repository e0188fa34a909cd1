import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect } from 'react';

const WAYS_BACK = ['GO_BACK', 'POP', 'POP_TO_TOP'];

/** Keeps the parent on the screen while something is being sent: no back key, gesture or arrow leaves it. */
export function useHoldBack(isHeld: boolean) {
  const navigation = useNavigation<NavigationProp<any, any, any, any, { gestureEnabled?: boolean }>>();
  useEffect(() => {
    if (!isHeld) return;
    navigation.setOptions({ gestureEnabled: false });
    const stop = navigation.addListener('beforeRemove', event => {
      // Requests for another screen pass, or an ended session could not lead to the sign-in.
      if (WAYS_BACK.includes(event.data.action.type)) event.preventDefault();
    });
    return () => {
      stop();
      navigation.setOptions({ gestureEnabled: undefined });
    };
  }, [isHeld, navigation]);
}
