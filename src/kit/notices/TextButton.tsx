/*
 * Draws words in a `Touch` with padding around them and a least width of 50, so that a short word
 * is still easy to hit; the remaining props go straight to the `Touch`.
 */
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Touch } from '../base/Touch';
import { StyledText } from '../StyledText';

interface TextButtonProps {
  text: string;
  onPress: () => void;
  textStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  testID?: string;
}

/** A dialog's button: words only. */
export const TextButton = ({ text, textStyle, ...props }: TextButtonProps) => (
  <Touch {...props} style={styles.button}>
    <StyledText h4 style={textStyle}>
      {text}
    </StyledText>
  </Touch>
);

const styles = StyleSheet.create({ button: { padding: 10, minWidth: 50, alignItems: 'center' } });
