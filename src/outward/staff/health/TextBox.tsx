/*
 * Draws one underlined part of a temperature at a fixed width, with a pale placeholder while the
 * part is empty.
 */
import { StyleSheet, View } from 'react-native';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface TextBoxProps {
  /**
   * Only '' counts as empty. The number 0 is a real tenth and is drawn dark, as in 38.0.
   */
  value: number | string;
  placeholder: string;
  fieldWidth: number;
}

/** One part of a temperature, or in pale digits what it might be. */
export const TextBox = ({ value, placeholder, fieldWidth }: TextBoxProps) => (
  <View style={[styles.box, { width: fieldWidth }]}>
    <StyledText
      temperature
      style={{ color: value === '' ? baseStyles.lightGray : baseStyles.darkCharcoalBlack }}
    >
      {value === '' ? placeholder : value}
    </StyledText>
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', borderBottomWidth: 1, borderBottomColor: baseStyles.lightGray },
});
