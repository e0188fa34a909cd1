import { StyleSheet } from 'react-native';
import { StyledText, type StyledTextProps } from '../StyledText';

/** Words for a screen reader alone, where the eye sees what they tell. */
export const Heard = (props: StyledTextProps) => <StyledText {...props} style={styles.heard} />;

const styles = StyleSheet.create({
  heard: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
