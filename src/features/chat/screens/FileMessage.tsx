/*
 * Shows one file of a chat and opens it on a press. The MIME type decides both the look and the
 * action: a picture is drawn itself, anything else gets an icon, its name and its size. The
 * handler from usePdfList holds the state of the viewer, which decides whether the viewer, a toast
 * or nothing is drawn beside the bubble.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { AlbumVideo } from '../../../kit/album/RenderEachImages';
import { sizeText } from '../../../kit/documents/attachment';
import { AttachmentViewer } from '../../../kit/documents/AttachmentViewer';
import { usePdfList } from '../../../kit/documents/usePdfList';
import { Icon } from '../../../kit/Icon';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import type { ChatFile } from '../../../platform/chat/types';

/**
 * Kept outside the component, so AlbumVideo gets the same object at each render.
 */
const videoError = {
  title: 'Action Needed',
  message: 'This video can’t be played. Please try again later.',
  button: 'Close',
};

interface FileMessageProps {
  file: ChatFile;
  colours: { background: string; color: string };
  /**
   * MessageRow passes false while the message is on its way or has failed; the file can't be
   * pressed then.
   */
  isSent: boolean;
}

/** A picture as it is, any other file as its name. Pictures, videos and PDFs open in the app, the rest is saved. */
export function FileMessage({ file, colours, isSent }: FileMessageProps) {
  // A size of 0 reaches sizeText as undefined, not as a number.
  const { name, url, type, size } = file;
  // Mind the names: url gets the file's name, and the address goes in as presignedFileKey.
  const handler = usePdfList({ item: { fileName: name }, url: name, presignedFileKey: url, t });
  const isPicture = type.startsWith('image/');
  // A video brings its own player as the viewer's child. For other files the child is undefined,
  // and the viewer has only the name and the handler to work from.
  const isVideo = type.startsWith('video/');
  // "image/png" and "video/mp4" toggle the viewer; "application/pdf" and the rest go to
  // handler.open.
  const open = isPicture || isVideo ? handler.toggleViewer : handler.open;
  const { color } = colours;
  return (
    <>
      <Touch label={`Open ${name}`} disabled={!isSent} onPress={open} style={styles.box}>
        {isPicture ? (
          <CachedImage
            source={url}
            style={[styles.picture, { backgroundColor: colours.background }]}
            shouldHandleError
          />
        ) : (
          <View style={[styles.file, { backgroundColor: colours.background }]}>
            <Icon
              set="material"
              name={isVideo ? 'play-circle-outline' : 'insert-drive-file'}
              size={26}
              color={color}
            />
            <View style={styles.words}>
              <StyledText numberOfLines={2} style={[styles.name, { color }]}>
                {name}
              </StyledText>
              <StyledText style={[styles.size, { color }]}>{sizeText(size || undefined)}</StyledText>
            </View>
          </View>
        )}
      </Touch>
      {handler.isViewerShown ? (
        <AttachmentViewer name={name} handler={handler}>
          {isVideo ? (
            <View style={styles.video}>
              <AlbumVideo url={url} errorDescription={videoError} />
            </View>
          ) : undefined}
        </AttachmentViewer>
      ) : (
        handler.toast && <ToastMessage {...handler.toast} />
      )}
    </>
  );
}

/**
 * Both box and words may shrink, so a long name wraps to its two lines inside the bubble instead
 * of pushing it wider than the row.
 */
const styles = StyleSheet.create({
  box: { flexShrink: 1 },
  picture: { width: 220, height: 220, borderRadius: 18 },
  file: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12, borderRadius: 18 },
  video: { flex: 1, backgroundColor: 'black' },
  words: { flexShrink: 1 },
  name: baseStylesV2.font.h6,
  size: baseStylesV2.font.h10,
});
