/*
 * Draws one filter button with a label and, if wanted, a count. It keeps no state: the parent says
 * whether it is active and hears of each press. The looks are laid over one another in a fixed
 * order, so a caller's own style can override the standard ones.
 */
import {
  Dimensions,
  StyleSheet,
  type DimensionValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Touch } from '../base/Touch';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';

export interface StatusFilterProps {
  text: string;
  /**
   * Counts as 0 when it is not given, so a shown count is never blank.
   */
  totalAttendance?: number;
  onClickStatusFilter: () => void;
  isActive?: boolean;
  /**
   * Applied only while the pill is active, and before customStyle, which wins where both set the
   * same key.
   */
  buttonActiveStyle?: StyleProp<ViewStyle>;
  customWidth?: DimensionValue;
  customStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
  /** The count on a line of its own. */
  showNumber?: boolean;
  /** The count in brackets behind the label. */
  showHorizontalNumber?: boolean;
  /**
   * Colours the label, and the border too unless showNumber is set. An active pill's label turns
   * white in spite of it.
   */
  customColor?: string;
  longText?: boolean;
}

/** A pill that lists only the entries of one status. */
export function StatusFilter({ text, totalAttendance = 0, isActive = false, ...props }: StatusFilterProps) {
  const { showNumber, showHorizontalNumber, customColor } = props;
  const white = isActive && styles.white;
  // With the text Absent and a count of 5, showHorizontalNumber gives "Absent (5)". It also
  // suppresses the separate line, so the count does not appear twice when both flags are set.
  return (
    <Touch
      aria-pressed={isActive}
      onPress={props.onClickStatusFilter}
      style={[
        styles.pill,
        showNumber ? styles.tall : customColor !== undefined && { borderColor: customColor },
        { width: props.customWidth },
        isActive && props.buttonActiveStyle,
        props.customStyle,
      ]}
    >
      <StyledText
        numberOfLines={1}
        style={[
          styles.label,
          customColor !== undefined && { color: customColor },
          white,
          props.customTextStyle,
        ]}
      >
        {showHorizontalNumber ? `${text} (${totalAttendance})` : text}
      </StyledText>
      {showNumber && !showHorizontalNumber && (
        <StyledText style={[styles.count, white]}>{totalAttendance}</StyledText>
      )}
    </Touch>
  );
}

const { navy, white } = baseStylesV2.baseColor.neutral;

/**
 * The minimum width is worked out once, when the module loads: a window 400 wide gives 400 * 0.28
 * = 112.
 */
const styles = StyleSheet.create({
  pill: {
    minWidth: Dimensions.get('window').width * 0.28,
    height: 35,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 45,
    borderWidth: 1,
    borderColor: baseStyles.darkBlue,
  },
  tall: { height: 45 },
  label: { ...baseStylesV2.font.h9, color: navy, textAlign: 'center' },
  count: { ...baseStylesV2.font.h10, color: navy },
  white: { color: white },
});
