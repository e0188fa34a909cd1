/*
 * Draws a row of equally wide tabs and marks the active one in the school's primary colour. The
 * active id lives in `useTabHeader`: a press goes there, changes the state and is then reported
 * through `onTabChanged`. The starting tab is reported in the same way without a press, so the
 * screen can wait to be told before it draws a section.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Touch } from '../base/Touch';
import { StyledText } from '../StyledText';
import { baseStylesV2, SharedConfig } from '../theme';
import { useTabHeader } from './useTabHeader';
import { sign } from '../base/screenReader';

export interface TabMenuItem {
  /**
   * Must differ within a menu: it is the React key, the value that marks a tab as active, and what
   * the owner is told.
   */
  id: number;
  label: string;
  showUnreadWarning?: boolean;
  /**
   * Stands after the label and takes up room in the tab, unlike the unread mark, which is laid
   * over it.
   */
  customAlert?: ReactNode;
  testID?: string;
}

export interface TabHeaderProps {
  /**
   * Null draws an empty row; the starting tab is reported even so.
   */
  tabMenu: TabMenuItem[] | null;
  /**
   * Called after the first render, whenever `initialTab` changes, and on each press, even on the
   * tab that is already active.
   */
  onTabChanged: (id: number) => void;
  /**
   * An id and not a position. Left out it is 0, so a menu without that id shows no active tab
   * until one is pressed.
   */
  initialTab?: number;
  additionalBottomMargin?: boolean;
  customTabHeaderContainer?: StyleProp<ViewStyle>;
  customTabMenuContainer?: StyleProp<ViewStyle>;
  customTabStyle?: StyleProp<ViewStyle>;
  /**
   * Comes after `customTabStyle` and after the active line's colour, so it wins over both.
   */
  customTabActiveStyle?: StyleProp<ViewStyle>;
  customTabTextStyle?: StyleProp<TextStyle>;
  customTabTextActiveStyle?: StyleProp<TextStyle>;
}

/** Tabs over a screen's sections; the screen draws the section that it is told of. */
export function TabHeader(props: TabHeaderProps) {
  // Tabs share the width by their number: three get about 33.3% each.
  const tabMenu = props.tabMenu ?? [];
  const { activeTab, handleTabChange } = useTabHeader(props);
  // Read at each render and not in the styles below, which are made only once.
  const activeColour = SharedConfig.Colors.primaryColor;
  // A single unread tab raises the whole header from 40 to 50. Tabs keep their 40 at the bottom of
  // the row, so the 10 gained lie above them, around the mark.
  const hasUnread = tabMenu.some(tab => tab.showUnreadWarning);

  return (
    <View style={[styles.header, hasUnread && styles.higher, props.customTabHeaderContainer]}>
      <View role="tablist" style={[styles.row, props.customTabMenuContainer]}>
        {tabMenu.map(({ id, label, showUnreadWarning, customAlert, testID = '' }) => {
          const isActive = id === activeTab;
          return (
            <Touch
              key={id}
              role="tab"
              aria-selected={isActive}
              testID={testID}
              onPress={() => handleTabChange(id)}
              style={[
                styles.tab,
                { width: `${100 / tabMenu.length}%` },
                isActive && { borderBottomColor: activeColour },
                props.customTabStyle,
                isActive && props.customTabActiveStyle,
              ]}
            >
              <View style={[styles.label, props.additionalBottomMargin && { marginBottom: 10 }]}>
                <StyledText
                  style={[
                    styles.text,
                    isActive && { color: activeColour },
                    props.customTabTextStyle,
                    isActive && props.customTabTextActiveStyle,
                  ]}
                >
                  {label}
                </StyledText>
                {showUnreadWarning && <View {...sign('New')} style={styles.unread} />}
                {customAlert && <View style={styles.alert}>{customAlert}</View>}
              </View>
            </Touch>
          );
        })}
      </View>
    </View>
  );
}

const { neutral, status } = baseStylesV2.baseColor;

/**
 * An inactive tab has the same line of 5 in white, so its label doesn't jump when it becomes
 * active. The unread mark is 15 wide and set 21 past the label's right edge, which leaves 6
 * between them.
 */
const styles = StyleSheet.create({
  header: { width: '100%', height: 40, backgroundColor: neutral.white },
  higher: { height: 50 },
  row: { flex: 1, flexDirection: 'row', justifyContent: 'space-evenly', alignItems: 'flex-end' },
  tab: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: neutral.white,
    borderBottomWidth: 5,
    borderBottomColor: neutral.white,
  },
  label: { flexDirection: 'row', alignItems: 'center' },
  text: {
    color: neutral.darkGrey,
    fontFamily: baseStylesV2.fontFamily.regular,
    fontSize: baseStylesV2.fontSize.size14,
  },
  unread: {
    position: 'absolute',
    top: -2,
    right: -21,
    width: 15,
    height: 15,
    borderRadius: 8,
    zIndex: 1,
    backgroundColor: status.error,
  },
  alert: { marginLeft: 10 },
});
