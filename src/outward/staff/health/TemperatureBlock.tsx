/*
 * Shows a temperature as one pressable block, with a warning icon for fever and a line for any
 * problem. It keeps no state: the parent decides what is fever and whether the keypad is open, and
 * the block reports the press. What is seen is also joined into one label for screen readers,
 * where absent parts are filtered out so that no stray commas are left.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { sign } from '../../../kit/base/screenReader';

export interface TemperatureBlockProps {
  t: Translate;
  /** With its unit; empty for none. */
  text: string;
  /**
   * Adds both the icon and the spoken word "High", so that the warning does not rest on colour
   * alone.
   */
  isFever: boolean;
  /**
   * Announced as the expanded state; the keypad itself is drawn elsewhere.
   */
  isOpen: boolean;
  /** What keeps the temperature from being recorded. */
  problem?: string;
  /** Whose it is, where several stand on one screen. */
  name?: string;
  onPress: () => void;
}

/** A temperature that opens its keypad when pressed. */
export const TemperatureBlock = ({
  t,
  text,
  isFever,
  isOpen,
  problem,
  name,
  onPress,
}: TemperatureBlockProps) => (
  <Touch
    onPress={onPress}
    aria-expanded={isOpen}
    label={[t('common.temperatureInputText'), name, text, isFever && 'High', problem]
      .filter(Boolean)
      .join(', ')}
    style={styles.block}
  >
    <StyledText caption>{t('common.temperatureInputText')}</StyledText>
    <View style={styles.row}>
      <StyledText h3>{text}</StyledText>
      {isFever && (
        <View {...sign('High')}>
          <Icon set="material" name="error" color={baseStylesV2.baseColor.status.error} />
        </View>
      )}
    </View>
    {!!problem && <StyledText style={styles.problem}>{problem}</StyledText>}
  </Touch>
);

/**
 * The least height of the row keeps the block from shrinking when there is no text yet.
 */
const styles = StyleSheet.create({
  block: {
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 32 },
  problem: {
    marginTop: 4,
    color: baseStyles.darkRed,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
  },
});
