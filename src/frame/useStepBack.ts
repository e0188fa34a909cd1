import { useNavigation, usePreventRemove } from '@react-navigation/native';

const WAYS_BACK = ['GO_BACK', 'POP', 'POP_TO_TOP'];

/** For a screen of several steps: the phone's back key and an iPhone's swipe do what the header's arrow does. */
export function useStepBack(isHeld: boolean, goBack: () => void) {
  const navigation = useNavigation();
  usePreventRemove(isHeld, ({ data }) => {
    // Requests for another screen pass.
    if (WAYS_BACK.includes(data.action.type)) goBack();
    else navigation.dispatch(data.action);
  });
}
