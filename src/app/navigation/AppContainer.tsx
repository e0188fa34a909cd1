import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { useRef } from 'react';
import { Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { enableScreens } from 'react-native-screens';
import { NavigationService, type TopLevelNavigator } from './NavigationService';
import { createSwitchNavigator } from './SwitchNavigator';
import { lazyScreen } from './lazyScreen';
import { authStack, tree } from './routes';
import { screenOf } from './screens';
import { stackOver } from './stackOver';

// Off by default in browsers, where the tabs that don't show would stay visible to screen readers.
enableScreens(true);

const Switch = createSwitchNavigator() as any;

const TabNavigator = lazyScreen(() => import('./TabNavigator'));

const AuthStack = stackOver(authStack, {
  gestureEnabled: false,
  presentation: Platform.OS === 'ios' ? 'modal' : 'card',
});

interface Props {
  /** Called after every move, with the state before it and after it. */
  onStateChange?: (previous: NavigationState | undefined, next: NavigationState | undefined) => void;
}

/** Every screen of the app, in one tree. */
export function AppContainer({ onStateChange }: Props) {
  const state = useRef<NavigationState>(undefined);
  const container = useRef<TopLevelNavigator>(null);
  return (
    <SafeAreaProvider>
      <NavigationContainer
        ref={next => {
          container.current = next;
          NavigationService.setTopLevelNavigator(next);
        }}
        // Parameters can hold a PIN, and the library would write what it can't handle to the console.
        onUnhandledAction={() => {}}
        documentTitle={{ enabled: false }}
        onReady={() => (state.current = container.current?.getRootState())}
        onStateChange={next => {
          const previous = state.current;
          state.current = next;
          onStateChange?.(previous, next);
        }}
      >
        <Switch.Navigator tree={tree}>
          <Switch.Screen name="OVAuthValidator" component={screenOf('AuthValidatorRoute')} />
          <Switch.Screen name="OVLogin" component={screenOf('Login')} />
          <Switch.Screen name="OVTabNavigator" component={TabNavigator} />
          <Switch.Screen name="OVAuth" component={AuthStack} />
          <Switch.Screen name="Maintenance" component={screenOf('Maintenance')} />
          <Switch.Screen name="PageNotFound" component={screenOf('PageNotFound')} />
        </Switch.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  );
}
