/*
 * Shows a tab bar over the one child whose label is current, all in one scroll view. The children
 * are the tabs: their props feed the bar. A press in the bar and a call from the parent both end
 * in `goToPage`, which changes the tab and reports it. A changed `initialPage` also moves the
 * view, but without a report.
 */
import { Children, useEffect, useEffectEvent, useState, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import { baseStyles, baseStylesV2 } from '../../kit/theme';
import type { ScrollFollower } from '../../kit/lists/passOnScroll';
import { ScrollViewWithLoadMore } from '../../kit/lists/ScrollViewWithLoadMore';
import { TabBar, type TabLook, type TabProps } from '../../kit/lists/TabBar';

type GoToPage = (label: string, extraData?: object) => void;

export interface TabbedViewProps extends ScrollFollower, Pick<ScrollViewProps, 'refreshControl'>, TabLook {
  initialPage: string;
  children: ReactElement<TabProps> | ReactElement<TabProps>[];
  /**
   * `i` and `from` are labels, not positions. A press in the bar sends an empty `extraData`.
   */
  onChangeTab: (change: { i: string; from: string; extraData: object }) => void;
  /**
   * Appears under the standard bar on the initial tab only. Passing it also pins the first child
   * of the scroll view, which holds the bar as well.
   */
  stickyHeader?: ReactNode;
  loadMoreData?: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Gets the handle after mounting and null on unmounting.
   */
  childRef?: (view: { goToPage: GoToPage } | null) => void;
}

/** Tabs known by their labels, over the content of the current one. */
export function TabbedView({
  initialPage,
  children,
  onChangeTab,
  stickyHeader,
  childRef,
  ...props
}: TabbedViewProps) {
  const [current, setCurrent] = useState(initialPage);
  const [lastInitialPage, setLastInitialPage] = useState(initialPage);
  // Only a change of the prop moves the view. With 'Class' as the initial page and the user on
  // 'Events', another render with 'Class' leaves 'Events' open. Setting state while rendering
  // makes React start over before the old tab is painted.
  if (initialPage !== lastInitialPage) {
    setLastInitialPage(initialPage);
    setCurrent(initialPage);
  }

  // Turns a single child into a list and drops null and false, so a tab may be left out by a
  // condition.
  const tabs = Children.toArray(children) as ReactElement<TabProps>[];
  const withLabel = (label: string) => tabs.find(tab => tab.props.tabLabel === label);

  // Reports a press on the current tab too, with `i` equal to `from`. A label that no tab has is
  // kept as current, while the content falls back to the initial page.
  const goToPage: GoToPage = (label, extraData = {}) => {
    setCurrent(label);
    onChangeTab({ i: label, from: current, extraData });
  };

  // The parent receives its handle once. Going through an effect event lets that handle see the
  // latest `current` and `onChangeTab` instead of those of the first render.
  const goFromOutside = useEffectEvent(goToPage);
  const hand = useEffectEvent((view: { goToPage: GoToPage } | null) => childRef?.(view));
  useEffect(() => {
    hand({ goToPage: (...page) => goFromOutside(...page) });
    return () => hand(null);
  }, []);

  const isStandardBar = !props.sessionMode && !props.isChildAttendance;
  return (
    <View style={styles.box}>
      <ScrollViewWithLoadMore
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
        style={[props.style, styles.fill]}
        refreshControl={props.refreshControl}
        loadMoreData={props.loadMoreData}
        onScrollAnimated={props.onScrollAnimated}
        isContentScroll={props.isContentScroll}
        stickyHeaderIndices={stickyHeader ? [0] : undefined}
        contentContainerStyle={[styles.content, props.isChildAttendance && styles.grey]}
      >
        <View>
          <TabBar
            {...props}
            tabs={tabs.map(tab => tab.props)}
            current={current}
            onPress={label => goToPage(label)}
          />
          {isStandardBar && current === initialPage && stickyHeader}
        </View>
        {withLabel(current) ?? withLabel(initialPage)}
      </ScrollViewWithLoadMore>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, width: '100%', backgroundColor: baseStyles.white },
  fill: { flex: 1 },
  content: { flexGrow: 1, backgroundColor: baseStyles.white },
  grey: { backgroundColor: baseStylesV2.baseColor.neutral.lightestGrey },
});
