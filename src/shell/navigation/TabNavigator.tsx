import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, useRef } from 'react';
import '../../i18n/tables/en/later';
import { preloadHtml } from '../../kit/html/HtmlText';
import { AboveTabBar } from '../../kit/base/useBottomBar';
import { activeChild, isChildAway } from '../../state/selectors';
import { useAppSelector } from '../../state/store';
import { Footer } from '../../frame/Footer';
import { NavigationService } from './NavigationService';
import { innerRouter } from './SwitchNavigator';
import { getActiveRouteName } from './getActiveRouteName';
import { tabs, tabsNode } from './routes';
import { preload } from './screens';
import { stackOver } from './stackOver';
import { hasAllTabs } from './withinReach';

const Tabs = createBottomTabNavigator();
const stacks = Object.entries(tabs).map(([key, node]) => ({ key, Stack: stackOver(node) }));
const router = innerRouter(tabsNode) as any;

const hideable = ['OVCheckInOutNavigator', 'OVHomeNavigator', 'OVMoreOptionsNavigator'];

/** A screen can ask for the whole height; those of the notification and message tabs can't. */
function TabBar(props: BottomTabBarProps) {
  const { name, state } = props.state.routes[props.state.index];
  const top = state?.routes[state.index ?? state.routes.length - 1];
  const isHidden = (top?.params as { showTabBar?: boolean } | undefined)?.showTabBar === false;
  return isHidden && hideable.includes(name) ? null : <Footer {...props} />;
}

const tabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

/** Once the first screen has had its time, the other tabs' load, and what their texts need, so that each opens at once. */
function loadOtherTabs() {
  const timer = setTimeout(async () => {
    for (const { routes } of Object.values(tabs)) await preload(Object.keys(routes)[0])?.catch(() => {});
    await preloadHtml().catch(() => {});
  }, 1000);
  return () => clearTimeout(timer);
}

/**
 * Which tabs are open changes with the child in view, and with what the school changes while the app is open. Without
 * them there is only the menu; they come back with a child who attends, and on its first day the parent starts where
 * all others do.
 */
function useTabsWithinReach() {
  const isOpen = useAppSelector(hasAllTabs);
  const child = useAppSelector(activeChild);
  const before = useRef({ isOpen, child });
  useEffect(() => {
    const { isOpen: wasOpen, child: former } = before.current;
    before.current = { isOpen, child };
    if (!isOpen) return NavigationService.comeWithinReach();
    if (wasOpen) return;
    NavigationService.restoreTabBar();
    const isAtMenu = getActiveRouteName(NavigationService.getState()) === 'MoreOptions';
    if (isAtMenu && child === former) NavigationService.navigate('CheckInOutHome');
  }, [isOpen, child]);
}

export default function TabNavigator() {
  useEffect(loadOtherTabs, []);
  useTabsWithinReach();
  const isAway = useAppSelector(isChildAway);
  return (
    <AboveTabBar value={!isAway}>
      <Tabs.Navigator
        screenOptions={{ headerShown: false }}
        backBehavior="initialRoute"
        tabBar={tabBar}
        UNSTABLE_router={router}
      >
        {stacks.map(({ key, Stack }) => (
          <Tabs.Screen key={key} name={key} component={Stack} />
        ))}
      </Tabs.Navigator>
    </AboveTabBar>
  );
}
