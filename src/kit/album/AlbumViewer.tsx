/*
 * Shows an album over the whole screen, one photo or video to a page, with captions either to read
 * or to edit. The handler from useAlbumLayout holds the state shared with its caller: a swipe
 * reported by Pager goes through changePage into it, and the title, the download and the closing
 * use it in turn. The page on screen is also kept here, because it decides which dot is lit and
 * which video gets a player.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useOpenViewer } from '../../platform/openViewers';
import { Pager } from '../base/Pager';
import { Touch } from '../base/Touch';
import { CachedImage } from '../pictures/CachedImage';
import { StyledText } from '../StyledText';
import { SharedConfig } from '../theme';
import type { AlbumViewItem } from './albumItems';
import type { AlbumLayoutProps } from './AlbumLayout';
import type { useAlbumLayout } from './useAlbumLayout';
import styles, { captionGradientColors } from './albumLayoutStyles';
import { CaptionEditor } from './CaptionEditor';
import { AlbumVideo, brokenImage } from './RenderEachImages';
import { DownloadBar, ViewerFrame } from './ViewerFrame';

/**
 * Handed to AlbumVideo only for the item at imageIndex, or at index when imageIndex is not given;
 * a video on another page gets undefined.
 */
const videoError = {
  title: 'Action Needed',
  message: 'Kindly Pull to Refresh the Home Feed and try again',
  button: 'Close',
};

export interface AlbumViewerProps extends AlbumLayoutProps {
  items: AlbumViewItem[];
  handler: ReturnType<typeof useAlbumLayout>;
}

export function AlbumViewer({ items, handler, imageIndex, editCaption, t, ...props }: AlbumViewerProps) {
  const { height } = useWindowDimensions();
  const { index } = handler;
  const position = imageIndex || index;
  const [page, setPage] = useState(position ?? 0);
  // Without a position the lookup is items[-1], which is undefined, so the caption box is left
  // out.
  const caption = items[position ?? -1]?.caption;
  useOpenViewer();

  // Keeps three values in step. With five items, a swipe to position 2 lights the third dot, sets
  // the handler's index to 2 for the download, and sets its indicator to 3, so the title reads "3
  // / 5".
  const changePage = (next: number) => {
    setPage(next);
    handler.handleChangeIndex(next);
    handler.onImageSwipe(next);
  };

  const drawPage = ({ url, thumbnail, isVideo }: AlbumViewItem, at: number) => {
    // A video's url is no picture, so its page shows the thumbnail until it is the current one,
    // and stays empty if there is none.
    const picture = isVideo ? thumbnail : url;
    return (
      <View style={styles.page}>
        <View style={{ height: height * 0.8, maxHeight: '100%' }}>
          {/* Several players at once can end the app on an iPhone: the pages beside this one show a picture. */}
          {isVideo && at === page ? (
            <AlbumVideo
              url={url}
              poster={thumbnail || url}
              authToken={handler.userAuthorizationToken}
              errorDescription={at === (imageIndex ?? index) ? videoError : undefined}
            />
          ) : (
            !!picture && (
              <CachedImage
                source={picture}
                alt={items[at].caption || `Photo ${at + 1} of ${items.length}`}
                style={styles.fill}
                resizeMode="contain"
                authToken={handler.userAuthorizationToken}
                shouldHandleError
                defaultPhotoLocalAsset={brokenImage}
                showIndividualMediaLoader
              />
            )
          )}
        </View>
      </View>
    );
  };

  // The download bar looks at the handler's index, the same one downloadImage reads, so the bar
  // and the saved file belong to one item. While captions are edited, the editor takes the place
  // of both the caption and the bar.
  return (
    <ViewerFrame
      label="Photos and videos"
      title={props.hideHeaderCount ? undefined : `${handler.indicator} / ${items.length}`}
      onClose={handler.modalClose}
      corner={
        editCaption && (
          <Touch onPress={handler.submitCaptions} style={styles.slot}>
            <StyledText h4 style={[styles.done, { color: SharedConfig.Colors.primaryColor }]}>
              {t?.('common.done') ?? 'Done'}
            </StyledText>
          </Touch>
        )
      }
    >
      <Pager
        items={items}
        initialIndex={position}
        onChangeIndex={changePage}
        renderItem={drawPage}
        style={styles.pages}
      />
      {items.length > 1 && (
        <View aria-hidden style={styles.dots}>
          {items.map((_, at) => (
            <View key={at} style={[styles.dot, at === page && styles.activeDot]} />
          ))}
        </View>
      )}

      {editCaption ? (
        <CaptionEditor handler={handler} imageIndex={imageIndex} t={t} />
      ) : (
        <>
          {!!caption && (
            <LinearGradient colors={captionGradientColors} style={styles.captionBox}>
              <ScrollView contentContainerStyle={styles.captionText}>
                <StyledText imgCaption>{caption}</StyledText>
              </ScrollView>
            </LinearGradient>
          )}
          {items[index ?? -1]?.isS3 && (
            <DownloadBar text={t?.('common.download')} onPress={() => void handler.downloadImage()} />
          )}
        </>
      )}
    </ViewerFrame>
  );
}
