import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** What the calendar hands over. A link opens the screen without it: there is nothing to show, so it goes back. */
export function useRecord<Item>(item: Item | undefined): Item | undefined {
  const navigation = useNavigation();
  useEffect(() => {
    if (!item && navigation.isFocused()) navigation.goBack();
  }, [item, navigation]);
  return item;
}
