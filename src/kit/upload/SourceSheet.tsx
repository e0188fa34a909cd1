/*
 * Draws a sheet of choices over a dimmed page, with a separate button to call it off. It holds no
 * state: the parent decides by `visible`, and the backdrop, the cancel button and the window's own
 * close request all end in `onClose`. Choosing a source runs only that source's `onPress`, so the
 * caller has to close the sheet there, as `useMediaUploader` does.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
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
  /** The places to choose between. */
  sources: Source[];
  cancelText: string;
}

interface Source {
  /**
   * Serves as the row's React key too, so no two sources of a sheet may share a text.
   */
  text: string;
  onPress: () => void;
}

/** Asks where a file shall come from. */
export function SourceSheet({ visible, onClose, label, sources, cancelText }: SourceSheetProps) {
  // The sheet stays 20 above the safe area: with an inset of 34 it sits 54 from the window's
  // bottom edge, with none at 20.
  const { bottom } = useSafeAreaInsets();
  return (
    <Window visible={visible} onRequestClose={onClose} aria-label={label}>
      <Backdrop color="rgba(18, 18, 18, 0.5)" onPress={onClose} />
      <View style={[styles.sheet, { bottom: 20 + bottom }]}>
        <View style={styles.box}>
          {sources.map(({ text, onPress }, at) => (
            <Touch key={text} onPress={onPress} style={[styles.row, at > 0 && styles.line]}>
              <StyledText style={styles.text}>{text}</StyledText>
            </Touch>
          ))}
        </View>
        <Touch onPress={onClose} style={[styles.box, styles.row]}>
          <StyledText style={[styles.text, styles.bold]}>{cancelText}</StyledText>
        </Touch>
      </View>
    </Window>
  );
}

/**
 * `sheet` has no `bottom` here, because that depends on the inset and is added while drawing.
 */
const styles = StyleSheet.create({
  sheet: { position: 'absolute', left: 20, right: 20, gap: 15 },
  box: { borderRadius: baseStyles.borderRadius10, backgroundColor: baseStyles.white },
  row: { height: 50, alignItems: 'center', justifyContent: 'center' },
  line: { borderTopWidth: 1, borderTopColor: baseStyles.platinumColor },
  text: { fontFamily: baseStyles.latoRegular, fontSize: 18, color: baseStyles.buttonTextColor },
  bold: { fontFamily: baseStyles.latoBold },
});
