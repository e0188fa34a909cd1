/*
 * Draws the bottom tab bar and decides what a press on a tab does. `Footer` gathers the keyboard,
 * unread count, child and permission, and gives either nothing or one cell per route listed in
 * `known`. A press goes to `pressTab`, which first tidies the stack of the tab being left or
 * pressed again and then navigates. `useLateRedraw` draws the bar once more after a delay, because
 * the colours are read from a shared object that doesn't announce changes.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions, StackActions, type NavigationState } from '@react-navigation/native';
import { useEffect, useReducer } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { KitConstants } from '../core/constants/kit';
import { spokenControl } from '../kit/base/screenReader';
import { useKeyboardShown } from '../kit/base/useKeyboardShown';
import { baseStylesV2, SharedConfig } from '../kit/theme';
import { isChildAway } from '../state/selectors';
import { useAppSelector } from '../state/store';
import { FooterIconList, type FooterIconName } from './FooterIconList';
import { useCan } from './useCan';

/** `first` is the screen that a tab starts with: its navigator tells only once the tab has been opened. */
const known: Record<string, { icon: FooterIconName; label: string; first: string }> = {
  OVCheckInOutNavigator: { icon: 'CHECK_IN_OUT', label: 'Check in and out', first: 'CheckInOutHome' },
  OVHomeNavigator: { icon: 'HOME', label: 'Home', first: 'HomeFeed' },
  OVNotificationsNavigator: { icon: 'NOTIFICATION', label: 'Notifications', first: 'Notifications' },
  OVMessageNavigator: { icon: 'BROADCAST', label: 'Messages', first: 'Message' },
  OVCalendarNavigator: { icon: 'CALENDAR', label: 'Calendar', first: 'Calendar' },
  OVMoreOptionsNavigator: { icon: 'MOREOPTIONS', label: 'More options', first: 'MoreOptions' },
};

type Props = Pick<BottomTabBarProps, 'state' | 'navigation' | 'insets'>;

/** The tab bar. */
export function Footer({ state, navigation, insets }: Props) {
  // The bar counts as hidden while the keyboard is up; the flag is passed as data to the
  // permission check, which has the last word.
  const showFooter = !useKeyboardShown();
  useLateRedraw();

  // Zero until a count has been loaded, and with zero neither the badge nor the spoken "unread"
  // appears.
  const unread = useAppSelector(({ notification }) => notification.notificationCount?.totalCountUnRead ?? 0);
  const isAway = useAppSelector(isChildAway);
  const can = useCan();
  // Placed after the hooks, since React needs them to run in the same order on each drawing,
  // whether or not the child is away.
  if (isAway) return null;

  // The width is an equal share of all routes: with five of them a cell takes 20%. The bottom
  // inset is added inside the cell, so the area under the icon can be pressed as well.
  const tab = (route: Props['state']['routes'][number], index: number) => {
    // A route without an entry in `known` has no icon or label, so it gets no cell.
    if (!known[route.name]) return null;
    const { icon, label, first } = known[route.name];
    const isActive = index === state.index;
    // Read on each drawing and not kept in the styles, so a colour that arrives late shows after
    // the next redraw.
    const colour = isActive ? SharedConfig.Colors.btnPrimaryBgColor : grey;
    return (
      <Pressable
        key={route.key}
        testID={`Footer.${first}`}
        {...spokenControl('tab')}
        aria-selected={isActive}
        accessibilityLabel={icon === 'NOTIFICATION' && unread > 0 ? `${label}, ${unread} unread` : label}
        style={[styles.cell, { width: `${100 / state.routes.length}%`, paddingBottom: insets.bottom + 8 }]}
        onPress={() => pressTab({ state, navigation }, route.name)}
      >
        <View style={[styles.marker, { backgroundColor: isActive ? colour : white }]} />
        <View style={styles.icon}>
          <View>
            <FooterIconList iconName={icon} iconColor={colour} isActive={isActive} />
            {icon === 'NOTIFICATION' && unread > 0 && (
              <View style={[styles.badge, !isActive && styles.badgeOnGrey]}>
                <Text
                  allowFontScaling={false}
                  style={[styles.count, { backgroundColor: SharedConfig.Colors.btnPrimaryBgColor }]}
                >
                  {unread}
                </Text>
              </View>
            )}
          </View>
        </View>
      </Pressable>
    );
  };

  // A function, so the cells are built only if the permission check calls it.
  const draw = () => (
    <View accessibilityRole="tablist" style={styles.bar}>
      {state.routes.map(tab)}
    </View>
  );
  // A refusal has no `no` to run, so the missing result is turned into null, which draws nothing.
  return can({ action: 'BottomTabBar:view', data: { showFooter }, yes: draw }) ?? null;
}

/** A school's own colours can arrive after the bar stands. */
function useLateRedraw() {
  // The number itself isn't used. Counting up gives React a changed state, from 0 to 1, and so a
  // reason to draw again.
  const [, redraw] = useReducer(count => count + 1, 0);
  useEffect(() => {
    const timer = setTimeout(redraw, KitConstants.RERENDER_FOOTER_TIME);
    // Without this a bar that goes away early would still have its timer fire.
    return () => clearTimeout(timer);
  }, []);
}

/** Opens the tab as it was left; the one that shows goes back to its first screen, as does one that asked for it. */
function pressTab({ state, navigation }: Pick<Props, 'state' | 'navigation'>, name: string) {
  // This is the tab in front at the time of the press, which may differ from the one named by
  // `name`.
  const active = state.routes[state.index];
  // Undefined as long as that tab's navigator has no state yet; then there is nothing to pop and
  // the press just navigates.
  const stack = active.state as NavigationState | undefined;
  // The first route in the stack that has any parameters at all, and only its `backNavigation` is
  // considered.
  const carrier = stack?.routes.find(route => Object.keys(route.params ?? {}).length > 0);
  const goesBack = (carrier?.params as { backNavigation?: unknown } | undefined)?.backNavigation;
  // Two cases lead here: the active tab is pressed again, or its stack carries the flag and is
  // being left for another tab. In the second, the tab stands at its first screen when the parent
  // comes back.
  if (stack && (goesBack || name === active.name)) {
    // `target` addresses the nested stack by its key; without it the action would go to the tab
    // navigator, whose own state isn't that stack.
    navigation.dispatch({ ...StackActions.popToTop(), target: stack.key });
  }
  if (stack && carrier && goesBack) {
    // Clears the flag once it has been followed, or each later press would send the stack back
    // again. `source` names the route whose parameters change, and `target` the stack that holds
    // it.
    const cleared = CommonActions.setParams({ backNavigation: undefined });
    navigation.dispatch({ ...cleared, source: carrier.key, target: stack.key });
  }
  // Runs in each case. For the tab already in front it changes nothing more, as the pop above has
  // done the work.
  navigation.navigate(name);
}

/**
 * Below the components but read by them only when they draw, by which time the module has run
 * through.
 */
const { grey, white } = baseStylesV2.baseColor.neutral;

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: white, boxShadow: '0 -3px 3px rgba(0, 0, 0, 0.1)' },
  cell: { alignItems: 'center' },
  marker: { width: '30%', height: 4 },
  icon: { height: 36, alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', left: 15, bottom: 10, borderRadius: 10 },
  badgeOnGrey: { backgroundColor: white },
  count: {
    minWidth: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
    color: white,
  },
});
