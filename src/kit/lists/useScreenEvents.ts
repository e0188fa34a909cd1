import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/** When the screen around a widget is shown and left; nothing where there is no screen around it. */
export function useScreenEvents(on: { focus?: () => void; blur?: () => void }) {
  const navigation = use(NavigationContext);
  const focus = useEffectEvent(() => on.focus?.());
  const blur = useEffectEvent(() => on.blur?.());

  useEffect(() => {
    const stops = [
      navigation?.addListener('focus', () => focus()),
      navigation?.addListener('blur', () => blur()),
    ];
    return () => stops.forEach(stop => stop?.());
  }, [navigation]);
}
