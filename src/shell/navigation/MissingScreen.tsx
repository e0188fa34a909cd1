/*
 * Tells the parent that a page isn't available, with a button only when there is a way back.
 */
import { useNavigation } from '@react-navigation/native';
import { PlainPage } from './PlainPage';

export function MissingScreen() {
  const navigation = useNavigation();
  return (
    <PlainPage
      message="This page isn't available yet."
      button="Go back"
      onPress={navigation.canGoBack() ? navigation.goBack : undefined}
    />
  );
}
