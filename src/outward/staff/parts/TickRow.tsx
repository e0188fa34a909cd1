/*
 * Draws one pressable checkbox row: an icon for its state and a text beside it. It keeps no state,
 * so the tick changes only when the parent passes another `isTicked`.
 */
import { StyleSheet } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';

interface TickRowProps {
  text?: string;
  /**
   * "mixed" is for a row that stands for several options of which only some are ticked.
   */
  isTicked: boolean | 'mixed';
  /** Of the empty box. */
  emptyColor?: string;
  onPress: () => void;
}

const { navy } = baseStylesV2.baseColor.neutral;

/**
 * "mixed" has to be compared first: as a non-empty string it is truthy and would otherwise get the
 * glyph of a full tick.
 */
const glyphOf = (isTicked: TickRowProps['isTicked']) =>
  isTicked === 'mixed' ? 'indeterminate-check-box' : isTicked ? 'check-box' : 'check-box-outline-blank';

/** One of several things that can be ticked. */
export const TickRow = ({ text, isTicked, emptyColor = navy, onPress }: TickRowProps) => (
  <Touch role="checkbox" aria-checked={isTicked} label={text} onPress={onPress} style={styles.row}>
    <Icon
      set="material"
      name={glyphOf(isTicked)}
      size={baseStylesV2.icon.small}
      color={isTicked ? navy : emptyColor}
    />
    <StyledTextV2 h7 style={styles.text}>
      {text}
    </StyledTextV2>
  </Touch>
);

/**
 * The minimum height keeps a row with a short text tall enough to press, while a long text can
 * still make it grow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  text: { flex: 1 },
});
