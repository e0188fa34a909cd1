/*
 * Draws a message and, when there is something to press, a button under it. It keeps no state and
 * takes its look from the fixed styles below, so it can still show when a screen's own code fails
 * to load.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

interface Props {
  message: string;
  button?: string;
  /**
   * Decides whether the button is drawn; a `button` text alone shows nothing.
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

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: 'white' },
  message: { fontSize: 17, color: '#303030', textAlign: 'center' },
  button: { minHeight: 44, minWidth: 120, marginTop: 16, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 17, fontWeight: '600', color: '#38576B', textDecorationLine: 'underline' },
});
