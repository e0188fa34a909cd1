import { useIsFocused } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useContext, useLayoutEffect, type ReactElement } from 'react';
import { isClosedToChild } from '../../frame/childOfPage';
import { handBack } from '../../frame/switchChild';
import { AboveTabBar } from '../../kit/base/useBottomBar';
import { Surrounding } from '../../kit/base/windowTurn';
import { useAppDispatch, useAppSelector } from '../../state/store';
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

const here = { ids: [], isStaying: true };
const elsewhere = { ids: [], isStaying: false };

/** A window covers every screen, so it goes when a link or a tapped notification leads away from its own. */
const Windows = ({ children }: { children: ReactElement }) => (
  <Surrounding value={useIsFocused() ? here : elsewhere}>{children}</Surrounding>
);

/** No page shows a child for whom it isn't open to the parent: before it is drawn, the former one is in view again. */
function useChildOfPage(route: string) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isClosed = useAppSelector(state => isFocused && isClosedToChild(route, state));
  useLayoutEffect(() => {
    if (isClosed) dispatch(handBack(route));
  }, [dispatch, isClosed, route]);
}

interface Layout {
  route: { name: string; params?: { showTabBar?: boolean } };
  children: ReactElement;
}

function ScreenLayout({ route, children }: Layout) {
  useChildOfPage(route.name);
  const hasTabs = useContext(AboveTabBar) && route.params?.showTabBar !== false;
  return (
    <AboveTabBar value={hasTabs}>
      <Windows>{children}</Windows>
    </AboveTabBar>
  );
}
const screenLayout = (layout: object) => <ScreenLayout {...(layout as Layout)} />;

/** A stack of the node's screens. They draw their own header. */
export function stackOver(node: NavigatorNode, options?: NativeStackNavigationOptions) {
  const Stack = createNativeStackNavigator();
  const router = innerRouter(node) as any;
  const StackOverTable = () => (
    <Stack.Navigator
      screenOptions={{ ...plain, ...options }}
      screenLayout={screenLayout}
      UNSTABLE_router={router}
    >
      {Object.keys(node.routes).map(key => (
        <Stack.Screen key={key} name={key} component={screenOf(key)} options={screenOptions[key]} />
      ))}
    </Stack.Navigator>
  );
  return StackOverTable;
}
