/*
 * Draws one filter choice as a rounded chip that reports its ID when pressed; it keeps no state,
 * so the parent decides whether it looks selected.
 */
import { StyleSheet } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';

export interface FilterOption {
  ID: number | string;
  label: string;
}

export interface IndividualFilterComponentProps {
  data: FilterOption;
  selected?: boolean;
  handleClick: (ID: FilterOption['ID']) => void;
}

/** One choice of three in a row. */
export function IndividualFilterComponent({ data, selected, handleClick }: IndividualFilterComponentProps) {
  // Read at each drawing, unlike the style sheet below, which is built once when the module loads.
  const { primaryColor, secondaryTextColor } = SharedConfig.Colors;
  return (
    <Touch
      aria-pressed={!!selected}
      onPress={() => handleClick(data.ID)}
      style={[styles.chip, selected && { backgroundColor: primaryColor }]}
    >
      <StyledText
        numberOfLines={2}
        style={[styles.text, { color: selected ? secondaryTextColor : baseStyles.textGreyColor }]}
      >
        {data.label}
      </StyledText>
    </Touch>
  );
}

/**
 * Three chips of 31% and the two 3% gaps of the parent's grid make 99% of a row. A wider chip,
 * such as 32%, would come to 102% and push the third one down.
 */
const styles = StyleSheet.create({
  chip: {
    width: '31%',
    minHeight: 44,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  text: { textAlign: 'center', fontFamily: baseStyles.latoRegular, fontSize: baseStyles.bodyFontSize },
});
