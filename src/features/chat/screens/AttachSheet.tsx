import { t } from '../../../i18n/t';
import { SourceSheet } from '../../../kit/upload/SourceSheet';
import { FileService, type OutgoingFile } from '../services';

/** An iPhone can't open its picker while a window is still closing. */
const UNTIL_CLOSED = 200;

interface AttachSheetProps {
  visible: boolean;
  onClose: () => void;
  onFiles: (files: OutgoingFile[]) => void;
}

export function AttachSheet({ visible, onClose, onFiles }: AttachSheetProps) {
  const source = (text: string, pick: () => Promise<OutgoingFile[]>) => ({
    text,
    onPress() {
      onClose();
      // Whoever chooses nothing sends nothing.
      setTimeout(() => void pick().then(onFiles, () => {}), UNTIL_CLOSED);
    },
  });
  return (
    <SourceSheet
      visible={visible}
      onClose={onClose}
      label="Attach a file"
      sources={[
        source(t('common.photoGallery'), FileService.pickPhotos),
        source(t('common.camera'), FileService.takePhoto),
        source(t('common.documents', { defaultValue: 'Documents' }), FileService.pickDocuments),
      ]}
      cancelText={t('common.cancel')}
    />
  );
}
