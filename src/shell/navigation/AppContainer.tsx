import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { enableScreens } from 'react-native-screens';
import { getAuthToken } from '../../core/storage';
import { onBackPress } from '../../platform/backPress';
import { NavigationService } from './NavigationService';
import { createSwitchNavigator } from './SwitchNavigator';
import { followLinks } from './followLinks';
import { followPushes } from './followPushes';
import { lazyScreen } from './lazyScreen';
import { authStack, tree } from './routes';
import { preload, screenOf } from './screens';
import { stackOver } from './stackOver';

// Off by default in browsers, where the tabs that don't show would stay visible to screen readers.
enableScreens(true);

// Browsers know no insets before the first drawing, and the app would wait a frame for them.
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const { setTopLevelNavigator } = NavigationService;

const Switch = createSwitchNavigator() as any;

const TabNavigator = lazyScreen(() => import('./TabNavigator'));

const AuthStack = stackOver(authStack, {
  gestureEnabled: false,
  // Not an iPhone's "modal", which would cover the alerts, banners and the busy screen.
  animation: Platform.OS === 'ios' ? 'slide_from_bottom' : 'default',
});

interface Props {
  /** Called after every move, with the state before it and after it. */
  onStateChange?: (previous: NavigationState | undefined, next: NavigationState | undefined) => void;
}

/** The back key goes back inside the app as long as it can; the browser's twin has no other way. */
const goBack = () => {
  const canGoBack = NavigationService.canGoBack();
  if (canGoBack) NavigationService.goBack();
  return canGoBack;
};

/** While the start screen waits anyway, the next one loads. */
const loadFirstScreen = async () =>
  (await getAuthToken())
    ? Promise.all([TabNavigator.preload?.(), preload('CheckInOutHome')])
    : preload('Login');

/** Every screen of the app, in one tree. */
export function AppContainer({ onStateChange }: Props) {
  const state = useRef<NavigationState>(undefined);
  useEffect(() => onBackPress(goBack), []);
  useEffect(followLinks, []);
  useEffect(followPushes, []);
  useEffect(() => void loadFirstScreen(), []);

  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <NavigationContainer
        ref={setTopLevelNavigator}
        // Parameters can hold a PIN, and the library would write what it can't handle to the console.
        onUnhandledAction={() => {}}
        documentTitle={{ enabled: false }}
        onReady={() => (state.current = NavigationService.getState())}
        onStateChange={() => {
          const previous = state.current;
          state.current = NavigationService.getState();
          onStateChange?.(previous, state.current);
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
