/*
 * Opens a form whose route carries kept values and checks that a field starts with them only if
 * they belong to the child in view, and only the first time it mounts.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { showChild } from '../state/coreActions';
import { store } from '../state/store';
import { useKeptState } from './useKeptState';

const Stack = createNativeStackNavigator();
const Field = () => <Text>{useKeptState('text', 'empty')[0]}</Text>;

function Form() {
  const [count, setCount] = useState(0);
  return (
    <>
      <Field key={count} />
      <Text onPress={() => setCount(1)}>anew</Text>
    </>
  );
}

test.each([
  ['for its child', 1, 'typed'],
  ['for no other', 2, 'empty'],
])('what a form held comes back once, %s', async (_, child, text) => {
  // Must come before `render`: the hook compares the children when it sets its first state and
  // doesn't look again later.
  store.dispatch(showChild(child));
  // Kept for child 1, so the row with child 2 starts from 'empty'.
  const kept = { child: 1, held: { text: 'typed' } };
  render(
    <Provider store={store as any}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Form" component={Form} initialParams={{ kept }} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  expect(await screen.findByText(text)).toBeTruthy();
  // The new `key` mounts the field afresh, and it reads the route again. By then the hook has
  // cleared `kept`, so 'typed' must not return.
  fireEvent.press(screen.getByText('anew'));
  expect(screen.getByText('empty')).toBeTruthy();
});
