/*
 * Lets a parent attach one document to a form and shows it, or a tile to tap while there is none.
 * On iOS a tap opens `CustomPicker`; elsewhere `browse` opens the document picker directly. Both
 * ways meet in `take`, which refuses videos and gives everything else to `onChange`. The file
 * itself lives with the caller: the area redraws from the `file` prop and keeps only whether its
 * sheet is open.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { AppConstants } from '../../core/constants/app';
import { getSupportFileTypePicker } from '../../core/files';
import { t } from '../../i18n/t';
import { showAlert } from '../../platform/alert';
import { pickDocuments } from '../../platform/documentPicker';
import { recordLine } from '../../platform/monitoring';
import { Touch } from '../base/Touch';
import { useOnce } from '../base/useOnce';
import { CustomPicker, type PickedFile } from '../documents/CustomPicker';
import { PdfList } from '../documents/PdfList';
import { Icon } from '../Icon';
import { AlertText } from '../notices/AlertText';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';
import { isTooLarge, type AttachedFile } from './attachedFile';

const { neutral, status } = baseStylesV2.baseColor;

export interface UploadAreaProps {
  file?: AttachedFile;
  /** A newly picked file, or none once it was removed. One that is too large is handed over too: `isTooLarge`. */
  onChange: (file?: AttachedFile) => void;
  /** The parent begins to pick a file. */
  onPick?: () => void;
  /** What a screen reader calls it; needed where a page has two. */
  label?: string;
  /**
   * Covers both states: the tile takes no tap, and a listed file gets no touches, so it can't be
   * removed either.
   */
  disabled?: boolean;
}

/** A place in a form for one document, which it lets the parent pick. Videos are refused. */
export function UploadArea({ file, onChange, onPick, label, disabled }: UploadAreaProps) {
  // Set to true on iOS alone; on other platforms the picker it controls isn't drawn.
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  // Turns a picked file into the form's `AttachedFile`. The omitted fields are those `browse` has
  // no values for, so both pickers can call it.
  const take = ({
    mimeType,
    fileSize,
    fileName,
    filePath,
  }: Omit<PickedFile, 'pdfId' | 'size' | 'createMode'>) => {
    // Leaves before `onChange`, so the form stays as it was. 'video/mp4' is refused; an empty type
    // contains no 'video' and passes.
    if (mimeType.includes('video')) return showAlert(t('common.videoCannotUpload'));
    onChange({ MIMEType: mimeType, fileSize, fileName, fileUri: filePath });
  };

  // Handles its own failures, because `pick` starts it with `void` and wouldn't catch a rejection.
  const [browse] = useOnce(async () => {
    try {
      // The defaults fill fields that `AttachedFile` requires: an unknown type becomes '' and an
      // unknown size 0. An empty list would throw while it is taken apart, and so end in the catch
      // below.
      const [{ name, uri, mimeType = '', size = 0 }] = await pickDocuments(getSupportFileTypePicker(), false);
      take({ fileName: name, filePath: uri, mimeType, fileSize: size });
    } catch (error) {
      // A failed pick is recorded but not shown to the parent; `onChange` isn't called, so the
      // form keeps its value.
      recordLine('error', (error as Error).message, {});
    }
  });

  // `onPick` comes first on both platforms, before it is known whether a file will follow; a pick
  // that is called off has reported it all the same.
  const pick = () => {
    onPick?.();
    // An iPhone's documents don't show its photos.
    if (Platform.OS === 'ios') setIsSheetOpen(true);
    else void browse();
  };

  // `fileName` decides between the listed file and the tile, while the size notice looks at `file`
  // itself. A file that is too large therefore stays listed with the notice below it, and whoever
  // holds the form has to keep it from being sent.
  return (
    <View role="group" aria-label={label}>
      {file?.fileName ? (
        <View style={styles.file} pointerEvents={disabled ? 'none' : 'auto'}>
          <PdfList item={file} url={file.fileUri} pdfUpload createMode removePdf={() => onChange()} />
        </View>
      ) : (
        <Touch
          label={[t('common.uploadFile'), label].filter(Boolean).join(', ')}
          disabled={disabled}
          onPress={pick}
          style={styles.tile}
        >
          <View style={styles.round}>
            <Icon set="community" name="file-multiple" size={24} color={neutral.navy} />
          </View>
          <StyledText style={styles.text}>{t('common.resourceUpload')}</StyledText>
          <StyledText style={styles.text}>{t('giro.fiveMBmaxUpload')}</StyledText>
          <View style={styles.row}>
            <StyledText style={styles.upload}>{t('common.uploadFile')}</StyledText>
            <Icon set="community" name="upload" size={20} color={neutral.navy} />
          </View>
        </Touch>
      )}
      {file && isTooLarge(file) && (
        <View style={styles.row}>
          <Icon set="ion" name="alert-circle-outline" size={18} color={status.error} />
          <AlertText style={styles.tooLarge}>
            {t('common.fileSizeExceeds', {
              maxLimit: AppConstants.MAX_LIMIT,
              currentSize: (file.fileSize / AppConstants.MAX_SIZE).toFixed(2),
            })}
          </AlertText>
        </View>
      )}
      {Platform.OS === 'ios' && (
        <CustomPicker
          visible={isSheetOpen}
          hasMultiple={false}
          types={getSupportFileTypePicker()}
          handlePickerModal={() => setIsSheetOpen(false)}
          selectedFileLists={([first]) => first && take(first)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderRadius: baseStyles.borderRadius8,
    backgroundColor: neutral.page,
  },
  round: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: neutral.white,
  },
  text: {
    textAlign: 'center',
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.captionFontSize,
    color: neutral.darkGrey,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 4 },
  upload: { fontFamily: baseStyles.latoBold, fontSize: baseStyles.bodyFontSize, color: neutral.navy },
  file: {
    paddingHorizontal: 10,
    paddingTop: 10,
    borderRadius: baseStyles.borderRadius8,
    backgroundColor: neutral.page,
  },
  tooLarge: {
    flex: 1,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.captionFontSize,
    color: status.error,
  },
});
