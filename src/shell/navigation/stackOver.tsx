import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { innerRouter } from './SwitchNavigator';
import type { NavigatorNode } from './resolveNavigate';
import { screenOf } from './screens';

const plain: NativeStackNavigationOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: 'white' },
};

const screenOptions: Record<string, NativeStackNavigationOptions> = {
  DetailScreen: { gestureEnabled: false },
  // They ask before they let go what was entered.
  GiroOtherBank: { gestureEnabled: false },
  OCBCGiroWebview: { gestureEnabled: false },
  CheckInCheckOutSuccess: { gestureEnabled: false, animation: 'none' },
};

/** A stack of the node's screens. They draw their own header. */
export function stackOver(node: NavigatorNode, options?: NativeStackNavigationOptions) {
  const Stack = createNativeStackNavigator();
  const router = innerRouter(node) as any;
  const StackOverTable = () => (
    <Stack.Navigator screenOptions={{ ...plain, ...options }} UNSTABLE_router={router}>
      {Object.keys(node.routes).map(key => (
        <Stack.Screen key={key} name={key} component={screenOf(key)} options={screenOptions[key]} />
      ))}
    </Stack.Navigator>
  );
  return StackOverTable;
}
