/*
 * Draws each text as a row with a bullet in front. The text itself is the React key, so the texts
 * in one list must differ.
 */
import { StyleSheet, View } from 'react-native';
import { StyledTextV2 } from '../../../kit/StyledText';

export const Bullets = ({ texts }: { texts: string[] }) =>
  texts.map(text => (
    <View key={text} style={styles.row}>
      <StyledTextV2 h8>•</StyledTextV2>
      <View style={styles.text}>
        <StyledTextV2 h8>{text}</StyledTextV2>
      </View>
    </View>
  ));

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
});
