import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useAllowedChild } from './useAllowedChild';

/**
 * The child for whom a page was opened, whatever is chosen in the header meanwhile: what was entered is for that child.
 * Another choice leads back to where a page is opened for the other one.
 */
export function useChildOfOpening(action: string): number | undefined {
  const navigation = useNavigation<any>();
  const isFocused = useIsFocused();
  const active = useAllowedChild(action);
  const [child, setChild] = useState(active);
  if (!child && active) setChild(active);

  const isOther = !!child && !!active && child !== active;
  useEffect(() => {
    if (isFocused && isOther) navigation.navigate('GiroSetup', { ocbcResult: false });
  }, [isFocused, isOther, navigation]);
  return child;
}
