import { StyleSheet, View } from 'react-native';
import { Backdrop } from '../base/Backdrop';
import { Touch } from '../base/Touch';
import { Window } from '../base/Window';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';

interface SourceSheetProps {
  visible: boolean;
  onClose: () => void;
  /** What a screen reader calls it. */
  label: string;
  /** The two places to choose between. */
  sources: [Source, Source];
  cancelText: string;
}

interface Source {
  text: string;
  onPress: () => void;
}

/** Asks where a file shall come from. */
export function SourceSheet({
  visible,
  onClose,
  label,
  sources: [first, second],
  cancelText,
}: SourceSheetProps) {
  const row = ({ text, onPress }: Source, isBold = false) => (
    <Touch onPress={onPress} style={styles.row}>
      <StyledText style={[styles.text, isBold && styles.bold]}>{text}</StyledText>
    </Touch>
  );
  return (
    <Window visible={visible} onRequestClose={onClose} aria-label={label}>
      <Backdrop color="rgba(18, 18, 18, 0.5)" onPress={onClose} />
      <View style={styles.sheet}>
        <View style={styles.box}>
          {row(first)}
          <View style={styles.line} />
          {row(second)}
        </View>
        <View style={styles.box}>{row({ text: cancelText, onPress: onClose }, true)}</View>
      </View>
    </Window>
  );
}

const styles = StyleSheet.create({
  sheet: { position: 'absolute', left: 20, right: 20, bottom: 20, gap: 15 },
  box: { borderRadius: baseStyles.borderRadius10, backgroundColor: baseStyles.white },
  row: { height: 50, alignItems: 'center', justifyContent: 'center' },
  line: {
    position: 'absolute',
    top: 50,
    width: '100%',
    height: 1,
    backgroundColor: baseStyles.platinumColor,
  },
  text: { fontFamily: baseStyles.latoRegular, fontSize: 18, color: baseStyles.buttonTextColor },
  bold: { fontFamily: baseStyles.latoBold },
});
