import { StyleSheet, View } from 'react-native';
import { Backdrop } from '../base/Backdrop';
import { Touch } from '../base/Touch';
import { Window } from '../base/Window';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';
import type { Translate } from './MediaUploader';
import type { useMediaUploader } from './MediaUploaderHandler';

interface SourceSheetProps {
  handler: ReturnType<typeof useMediaUploader>;
  translate?: Translate;
}

export function SourceSheet({ handler, translate }: SourceSheetProps) {
  const row = (key: string, fallback: string, onPress: () => void, isBold = false) => (
    <Touch onPress={onPress} style={styles.row}>
      <StyledText style={[styles.text, isBold && styles.bold]}>
        {translate?.(key, { defaultValue: fallback }) ?? fallback}
      </StyledText>
    </Touch>
  );
  return (
    <Window visible={handler.isModalVisible} onRequestClose={handler.close} aria-label="Choose a picture">
      <Backdrop color="rgba(18, 18, 18, 0.5)" onPress={handler.close} />
      <View style={styles.sheet}>
        <View style={styles.box}>
          {row('common.photoGallery', 'Photo Gallery', handler.openGallery)}
          <View style={styles.line} />
          {row('common.camera', 'Camera', handler.openCamera)}
        </View>
        <View style={styles.box}>{row('common.cancel', 'Cancel', handler.close, true)}</View>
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
