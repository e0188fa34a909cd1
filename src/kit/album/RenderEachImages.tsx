/*
 * Draws one tile of an album: a picture or a video's poster, with a play icon and a count of
 * further items laid over it where they apply. The layers are siblings, so their order in the tree
 * decides what lies on top.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { late } from '../base/late';
import { Icon } from '../Icon';
import { CachedImage, type CachedImageProps } from '../pictures/CachedImage';
import { StyledText } from '../StyledText';
import type { AlbumViewItem } from './albumItems';
import styles from './albumLayoutStyles';

export const brokenImage = require('../../../assets/pictures/broken-image.svg');

/**
 * The import sits inside a function, so loading the tiles does not by itself load the video
 * modules.
 */
export const AlbumVideo = late(() => import('./AlbumVideo'));
export const VideoPoster = late(() => import('./VideoPoster'));

interface RenderEachImagesProps {
  style?: StyleProp<ViewStyle>;
  mode?: CachedImageProps['resizeMode'];
  item: AlbumViewItem[];
  /** How many more there are than tiles. */
  count?: number;
  index: number;
  showCount?: boolean;
  userAuthToken?: string | null;
}

/** One tile's picture. */
export function RenderEachImages({
  style,
  mode,
  item,
  count = 0,
  index,
  showCount,
  userAuthToken,
}: RenderEachImagesProps) {
  const { url, thumbnail, isS3, isVideo } = item[index];
  // The thumbnail counts only for an item with isS3; any other uses its url even if it has a
  // thumbnail.
  const address = (isS3 && thumbnail) || url;
  // Such a video has no picture to load, so VideoPoster reads a frame from the file.
  const isLocalVideo = isVideo && !isS3;

  return (
    <View style={[styles.fill, style]}>
      {isLocalVideo ? (
        <VideoPoster url={address} />
      ) : (
        <CachedImage
          source={address}
          style={styles.fill}
          resizeMode={mode}
          authToken={userAuthToken}
          shouldHandleError
          defaultPhotoLocalAsset={brokenImage}
          showIndividualMediaLoader
        />
      )}
      {showCount && !isLocalVideo && <View style={[styles.over, styles.veil]} />}
      {isVideo && (
        <View style={styles.over}>
          <Icon set="community" name="play-circle" size={40} color="white" style={styles.play} />
        </View>
      )}
      {showCount && (
        <StyledText style={[styles.count, isVideo && styles.countUnderPlay]}>{`${count}+\n`}</StyledText>
      )}
    </View>
  );
}
