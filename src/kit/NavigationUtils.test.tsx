import { NavigationContainer, createNavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { goBack } from './NavigationUtils';

test.each([
  [{ backNavigation: 'Menu' }, ['Home', 'Menu']],
  [undefined, ['Home', 'List']],
])('from a screen opened with %j, back leads to %j', (params, names) => {
  const container = createNavigationContainerRef<any>();
  let leave = () => {};
  const Stack = createNativeStackNavigator<any>();
  const Nothing = () => null;
  const Form = ({ navigation }: any) => {
    leave = () => goBack(navigation);
    return null;
  };
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Nothing} />
        <Stack.Screen name="List" component={Nothing} />
        <Stack.Screen name="Menu" component={Nothing} />
        <Stack.Screen name="Form" component={Form} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => container.navigate('List'));
  act(() => container.navigate('Form', params));
  act(() => leave());
  expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual(names);
});
