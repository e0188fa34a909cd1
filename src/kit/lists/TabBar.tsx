/*
 * Draws a row of tabs that scrolls sideways, in one of four looks. TabBar holds no selection: the
 * owner passes the current label and learns of presses through onPress. For each tab looksOf turns
 * the mode flags, the tab's colour and the window's width into styles, which TabBar then applies
 * to button, label and underline.
 */
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Touch } from '../base/Touch';
import { StyledTextV2 } from '../StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../theme';

const { neutral } = baseStylesV2.baseColor;
const { fontFamily, fontSize } = baseStylesV2;

/** What a tab's element carries beside its content. */
export interface TabProps {
  /**
   * Text and identity at once: it is the key, is compared with current and is what onPress gets,
   * so labels in a bar must differ.
   */
  tabLabel: string;
  tabColor?: string;
  /**
   * Follows the label, except in sessionMode and isChildAttendance. The number 0 and an empty
   * string show nothing.
   */
  tabDataCount?: number | string;
  /**
   * Drawn under the label in isChildAttendance only.
   */
  secondaryLabel?: string;
}

/**
 * The modes are tried in the order sessionMode, isChildAttendance, switchMode, and the first one
 * set wins; with none set the tabs are pills. In the first two tabShadow has no effect.
 */
export interface TabLook {
  sessionMode?: boolean;
  isChildAttendance?: boolean;
  switchMode?: boolean;
  tabShadow?: boolean;
  /**
   * Used as a colour, for the tabs that aren't current, and only in isChildAttendance. Setting it
   * also lowers the underline and lets photoCustomTabStyle apply.
   */
  tabHeadTextStyle?: string;
  photoCustomTabStyle?: StyleProp<ViewStyle>;
}

interface TabBarProps extends TabLook {
  tabs: TabProps[];
  current: string;
  onPress: (label: string) => void;
}

interface Looks {
  row: StyleProp<ViewStyle>;
  button: StyleProp<ViewStyle>;
  label: StyleProp<TextStyle>;
  /**
   * Missing for pills, which show the current tab by their fill.
   */
  underline?: StyleProp<ViewStyle>;
}

function looksOf(bar: TabLook, tab: TabProps, isCurrent: boolean, width: number): Looks {
  const { primaryColor, primaryTextColor } = SharedConfig.Colors;
  // The other tabs keep a transparent underline of the same height, so nothing shifts when the
  // current one changes.
  const mark = { backgroundColor: isCurrent ? primaryColor : 'transparent' };

  if (bar.sessionMode) {
    return {
      row: [styles.row, styles.lined, styles.textBar],
      button: [styles.textTab, { width: width * 0.3 }],
      label: [styles.textLabel, { color: isCurrent ? primaryTextColor : baseStyles.textSuvaGrey }],
      underline: [styles.underline, { width: width * 0.3 }, mark],
    };
  }
  // Each column is half the window: two fill it, and from the third on the bar scrolls.
  if (bar.isChildAttendance) {
    const others = bar.tabHeadTextStyle;
    // Without tabHeadTextStyle the labels all have one grey, and the underline alone marks the
    // current tab.
    const color = others ? (isCurrent ? primaryTextColor : others) : neutral.darkerGrey;
    return {
      row: [styles.columns, { minWidth: width }],
      button: [styles.column, { width: width / 2 }],
      label: [styles.columnLabel, { width: width * 0.45, color }],
      underline: [styles.fullUnderline, mark, !!others && styles.lower, !!others && bar.photoCustomTabStyle],
    };
  }
  const { tabColor } = tab;
  const row = [
    styles.row,
    bar.switchMode && styles.lined,
    bar.tabShadow && [styles.shadowed, { minWidth: width }],
  ];
  // The 15 taken off makes up for the padding of the row: at a width of 400, two tabs of 185 and
  // twice 15 fill it exactly.
  if (bar.switchMode) {
    return {
      row,
      button: [styles.half, { width: width / 2 - 15 }],
      label: [styles.label, { color: isCurrent ? primaryTextColor : (tabColor ?? neutral.grey) }],
      underline: [styles.underline, { width: width * 0.3 }, mark],
    };
  }
  // A current pill is filled with its tabColor, so its label turns white; without a colour the
  // fill is light grey and the label dark.
  const currentColor = tabColor ? neutral.white : neutral.darkestGrey;
  return {
    row,
    button: [
      styles.pill,
      {
        borderColor: tabColor ?? 'transparent',
        backgroundColor: isCurrent ? (tabColor ?? neutral.lightGrey) : 'transparent',
      },
    ],
    label: [styles.label, { color: isCurrent ? currentColor : (tabColor ?? neutral.grey) }],
  };
}

export function TabBar({ tabs, current, onPress, ...bar }: TabBarProps) {
  // The window in force: a foldable may have been closed since the start.
  const { width } = useWindowDimensions();
  // The row style depends on the mode and the width alone, so the first tab can stand for them
  // all; without tabs there is none to ask.
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={tabs[0] && looksOf(bar, tabs[0], false, width).row}
    >
      {tabs.map(tab => {
        const isCurrent = tab.tabLabel === current;
        const looks = looksOf(bar, tab, isCurrent, width);
        return (
          <Touch
            key={tab.tabLabel}
            role="tab"
            aria-selected={isCurrent}
            style={looks.button}
            onPress={() => onPress(tab.tabLabel)}
          >
            <StyledTextV2 style={looks.label}>
              {tab.tabLabel}
              {!!tab.tabDataCount && !bar.sessionMode && !bar.isChildAttendance && (
                <StyledTextV2 style={[looks.label, styles.count]}>{` ${tab.tabDataCount}`}</StyledTextV2>
              )}
            </StyledTextV2>
            {bar.isChildAttendance && !!tab.secondaryLabel && (
              <StyledTextV2 h8 style={styles.secondary}>
                {tab.secondaryLabel}
              </StyledTextV2>
            )}
            {looks.underline && <View style={looks.underline} />}
          </Touch>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, paddingTop: 30, paddingHorizontal: 15 },
  lined: { borderBottomWidth: 1, borderBottomColor: baseStyles.overlayColor },
  shadowed: {
    paddingBottom: 20,
    backgroundColor: neutral.white,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.textLightGrey,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.5)',
  },
  textBar: { height: 60, paddingTop: 0, alignItems: 'flex-end' },
  textTab: { alignItems: 'center' },
  textLabel: { fontWeight: '500', fontSize: fontSize.size18 },
  columns: { justifyContent: 'center' },
  column: { alignItems: 'center', minHeight: 44, justifyContent: 'space-between' },
  columnLabel: { fontSize: fontSize.size18, textAlign: 'center' },
  half: { alignItems: 'center', minHeight: 44, justifyContent: 'flex-end' },
  pill: {
    height: baseStyles.btnHeight,
    paddingHorizontal: 15,
    marginRight: 10,
    borderRadius: 25,
    borderWidth: 1,
    justifyContent: 'center',
  },
  label: { fontFamily: fontFamily.bold, fontSize: fontSize.size14 },
  count: { fontFamily: fontFamily.regular, fontSize: fontSize.size12 },
  secondary: { marginTop: 5, textAlign: 'center', color: neutral.grey },
  underline: { height: 5, marginTop: 5 },
  fullUnderline: { width: '100%', height: 5, marginTop: 5 },
  lower: { marginTop: 25 },
});
