import { StyleSheet } from 'react-native';
import { t } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { Touch } from '../../../kit/base/Touch';
import { StyledText } from '../../../kit/StyledText';
import { FileService, type OutgoingFile } from '../services';

/** An iPhone can't open its picker while a window is still closing. */
const UNTIL_CLOSED = 200;

interface AttachSheetProps {
  visible: boolean;
  onClose: () => void;
  onFiles: (files: OutgoingFile[]) => void;
}

export function AttachSheet({ visible, onClose, onFiles }: AttachSheetProps) {
  const source = (text: string, pick: () => Promise<OutgoingFile[]>) => (
    <Touch
      style={styles.row}
      onPress={() => {
        onClose();
        // Whoever chooses nothing sends nothing.
        setTimeout(() => void pick().then(onFiles, () => {}), UNTIL_CLOSED);
      }}
    >
      <StyledText style={styles.text}>{text}</StyledText>
    </Touch>
  );
  return (
    <Sheet visible={visible} onBack={onClose} onTapOutside={onClose} label="Attach a file">
      {source(t('common.photoGallery'), FileService.pickPhotos)}
      {source(t('common.camera'), FileService.takePhoto)}
      {source('Document', FileService.pickDocuments)}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, justifyContent: 'center' },
  text: { fontSize: 17 },
});
