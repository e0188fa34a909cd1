/*
 * Draws the row of one attached file and, when asked, its viewer. `usePdfList` works out from the
 * props what the file is and keeps the state; a press on the words calls its `open`, and the
 * outcome comes back as `isViewerShown` or `toast`. `viewPdf` and `pdfUpload` work apart from each
 * other: the first chooses between arrow and remove button, the second takes the press away from
 * the words.
 */
import { StyleSheet, View } from 'react-native';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { ToastMessage } from '../notices/ToastMessage';
import { CachedImage } from '../pictures/CachedImage';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';
import { elipsis, sizeText, type AttachmentSource } from './attachment';
import { AttachmentViewer } from './AttachmentViewer';
import { usePdfList } from './usePdfList';

const { navy } = baseStylesV2.baseColor.neutral;
/**
 * Shared by the PDF icon and the thumbnail, so that names begin at the same place whatever the
 * file is.
 */
const MARK = baseStylesV2.icon.small;

export interface PdfListProps extends AttachmentSource {
  /**
   * Gets the item's `pdfId`, which is undefined for an item that carries none.
   */
  removePdf?: (pdfId?: number) => void;
  /** Ends with an arrow to open the file, not with a button to remove it. */
  viewPdf?: boolean;
  /** In a form: the file can't be opened. */
  pdfUpload?: boolean;
  /**
   * Translates the toasts and alerts of `usePdfList`; without it they fall back to fixed English
   * texts.
   */
  t?: (key: string) => string;
}

/** One attached file. */
export function PdfList(props: PdfListProps) {
  const { item, viewPdf, pdfUpload } = props;
  const handler = usePdfList(props);
  const { isPdf, isImage, thumbnail } = handler.file;
  // A name of 23 characters becomes 19 and "...". The labels for screen readers keep the full
  // name.
  const name = elipsis(item.fileName, 22);

  // Built once for both branches below, so a row looks the same whether it can be pressed or not.
  // A `size` of 0 gives way to `fileSize`; when that is missing too, the size stays empty.
  const words = (
    <>
      {isPdf && <Icon set="community" name="file-pdf-box" size={MARK} color={navy} />}
      {isImage && <CachedImage source={thumbnail} style={styles.thumbnail} />}
      <StyledText style={styles.name}>{name}</StyledText>
      <StyledText numberOfLines={1} style={styles.size}>
        {sizeText(item.size || item.fileSize)}
      </StyledText>
      {viewPdf && <Icon set="ant" name="right" color={baseStyles.textColor131315} />}
    </>
  );

  // The toast is drawn here only while the viewer is closed; an open viewer gets the whole
  // handler, its toast included.
  return (
    <View style={styles.row}>
      {pdfUpload ? (
        <View style={styles.words}>{words}</View>
      ) : (
        <Touch label={`Open ${item.fileName}`} onPress={handler.open} style={styles.words}>
          {words}
        </Touch>
      )}
      {!viewPdf && (
        <Touch label={`Remove ${item.fileName}`} onPress={() => props.removePdf?.(item.pdfId)}>
          <Icon set="ant" name="close-circle" color={navy} />
        </Touch>
      )}
      {handler.isViewerShown ? (
        <AttachmentViewer name={name} handler={handler} />
      ) : (
        handler.toast && <ToastMessage {...handler.toast} />
      )}
    </View>
  );
}

/**
 * `size` takes the room left beside the name, which pushes the arrow to the end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 44, marginBottom: 10 },
  words: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, height: '100%' },
  thumbnail: { width: MARK, height: MARK, borderRadius: baseStyles.borderRadius6 },
  name: { fontFamily: baseStyles.latoRegular, fontSize: 14, color: baseStyles.veryDarkGray },
  size: { flex: 1, fontFamily: baseStyles.latoRegular, fontSize: 12, color: baseStyles.textGrey66Color },
});
