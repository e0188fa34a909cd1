/*
 * Draws a pressable row of a text and an icon, and holds no state of its own. The text goes to
 * `Ticker`, with `enableMarquee` deciding whether it may move, and its trimmed form labels the
 * whole row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { baseStyles, baseStylesV2 } from '../theme';
import { Ticker } from './Ticker';

export interface CustomToastMessageProps {
  toastMessage: string;
  /**
   * Without it the row looks the same, and a press does nothing.
   */
  navigationTo?: () => void;
  /**
   * Only undefined brings in the chevron, so null gives a row without an icon.
   */
  tooltipIcon?: ReactNode;
  customTooltipStyle?: StyleProp<ViewStyle>;
  customTooltipTextStyle?: StyleProp<TextStyle>;
  /** Lets a text run past that is too long for the line. */
  enableMarquee?: boolean;
}

/** One line that leads somewhere, for as long as it is drawn. */
export const CustomToastMessage = ({
  toastMessage,
  navigationTo,
  tooltipIcon = <Icon set="community" name="chevron-right" size={30} color={baseStyles.darkBlue} />,
  customTooltipStyle,
  customTooltipTextStyle,
  enableMarquee = false,
}: CustomToastMessageProps) => (
  <Touch
    style={[styles.row, customTooltipStyle]}
    label={toastMessage.trim()}
    onPress={() => navigationTo?.()}
  >
    <Ticker text={toastMessage} style={[styles.text, customTooltipTextStyle]} isMoving={enableMarquee} />
    {tooltipIcon}
  </Touch>
);

/**
 * The owner's styles come after these in their arrays, so a colour given there wins.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 10,
    backgroundColor: baseStyles.lightGrayishOrange,
  },
  text: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStylesV2.fontSize.size16,
    fontWeight: '700',
    color: baseStyles.ceramicGrey,
  },
});
