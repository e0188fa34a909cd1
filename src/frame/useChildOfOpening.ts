import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { PlainRoute } from '../core/routes';
import type { Right } from './permissionRules';
import { useAllowedChild } from './useAllowedChild';

/**
 * The child for whom a page was opened, whatever is chosen in the header meanwhile: what was entered is for that child.
 * Another choice leads back to the page `home`, where this one is opened for the other child.
 */
export function useChildOfOpening(action: Right, home: PlainRoute): number | undefined {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const active = useAllowedChild(action);
  const [child, setChild] = useState(active);
  if (!child && active) setChild(active);

  const isOther = !!child && !!active && child !== active;
  useEffect(() => {
    // Not on top of this page: the way back would lead here, and on again.
    if (isFocused && isOther) navigation.dispatch(StackActions.popTo(home, {}, { merge: true }));
  }, [isFocused, isOther, navigation, home]);
  return child;
}
