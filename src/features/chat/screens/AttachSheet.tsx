/*
 * Offers photos, camera and documents as sources and hands the chosen files to `onFiles`. Each
 * source runs the same steps and differs only in its label and picker.
 */
import { t } from '../../../i18n/t';
import { untilWindowsGone } from '../../../kit/base/windowTurn';
import { picked } from '../../../kit/upload/picked';
import { SourceSheet } from '../../../kit/upload/SourceSheet';
import { FileService, type OutgoingFile } from '../services';

interface AttachSheetProps {
  visible: boolean;
  onClose: () => void;
  onFiles: (files: OutgoingFile[]) => void;
}

export function AttachSheet({ visible, onClose, onFiles }: AttachSheetProps) {
  const source = (text: string, pick: () => Promise<OutgoingFile[]>) => ({
    text,
    onPress() {
      // The sheet is told to close first, and the picker starts once `untilWindowsGone` resolves.
      // An empty choice doesn't reach `onFiles`.
      onClose();
      void picked(untilWindowsGone().then(pick)).then(files => files.length && onFiles(files));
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
