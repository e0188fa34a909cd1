/*
 * Draws a message and, when there is something to do about it, a button beneath it, using nothing
 * but React Native's own parts.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

interface Props {
  message: string;
  button?: string;
  /**
   * Decides whether the button is drawn: a `button` text without it shows nothing.
   */
  onPress?: () => void;
}

/** One sentence and one button in the middle of the screen. Stands on nothing that could itself be missing. */
export const PlainPage = ({ message, button, onPress }: Props) => (
  <View style={styles.page}>
    <Text allowFontScaling={false} style={styles.message}>
      {message}
    </Text>
    {onPress && (
      <Pressable accessibilityRole="button" style={styles.button} onPress={onPress}>
        <Text allowFontScaling={false} style={styles.label}>
          {button}
        </Text>
      </Pressable>
    )}
  </View>
);

/**
 * The label is only underlined text, so the button's minimum of 120 by 44 gives the finger more to
 * hit than the letters do.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: 'white' },
  message: { fontFamily: 'Lato-Regular', fontSize: 17, color: '#303030', textAlign: 'center' },
  button: { minHeight: 44, minWidth: 120, marginTop: 16, alignItems: 'center', justifyContent: 'center' },
  label: { fontFamily: 'Lato-SemiBold', fontSize: 17, color: '#38576B', textDecorationLine: 'underline' },
});
