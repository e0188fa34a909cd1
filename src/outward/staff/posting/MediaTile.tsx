/*
 * Draws one square tile for a photo or video, with the state of its upload laid over it and a
 * remove button in the corner. `tileOf` turns the item and its status into a sign, a caption and
 * whether a press means another upload, and `backgroundMediaUrl` gives the address to show. The
 * tile holds no state: the owner passes the status in and acts on both kinds of press.
 */
import { Image } from 'expo-image';
import { Platform, StyleSheet, View } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import { VideoPoster } from '../../../kit/album/RenderEachImages';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, scaledWidth } from '../../../kit/theme';
import {
  backgroundMediaUrl,
  isVideo,
  kindOf,
  tileOf,
  type MediaConfigs,
  type MediaListItem,
  type MediaStatus,
} from './classMedia';

interface MediaTileProps {
  item: MediaListItem;
  status: MediaStatus;
  /**
   * Counts from 0; the labels add 1.
   */
  index: number;
  configs?: MediaConfigs | null;
  /**
   * The words for each caption key that `tileOf` can give, so the choice is made there and the
   * wording stays with the owner.
   */
  captions: { failed: string; fileSizeExceeded: string };
  onRemove: () => void;
  /** A tap, and whether it asks for another upload. */
  onPress: (isRepeated: boolean) => void;
}

export function MediaTile({ item, status, index, configs, captions, onRemove, onPress }: MediaTileProps) {
  // A failed video over the size limit, for one, gets the upload sign, the `fileSizeExceeded`
  // caption, a repeatable press and dimming.
  const { overlay, caption, isRepeatable, isDimmed } = tileOf(item, status);
  const address = backgroundMediaUrl(item, configs);
  // Shared by the labels of both buttons: a video at index 2 is "Video 3", and its other button
  // "Remove Video 3".
  const name = `${kindOf(item) === KitConstants.VIDEO ? 'Video' : 'Photo'} ${index + 1}`;
  // A video that isn't on S3 is shown by its poster, the one case that can be dimmed, and then
  // only on Android. Everything else is a plain picture. The remove button lies outside the large
  // press area, so removing doesn't also count as a tap.
  return (
    <View style={styles.tile}>
      <Touch
        label={isRepeatable ? `${name}: upload again` : name}
        onPress={() => onPress(!!isRepeatable)}
        style={styles.fill}
      >
        {isVideo(item) && !item.isS3 ? (
          <View style={[styles.fill, isDimmed && Platform.OS === KitConstants.ANDROID && styles.dim]}>
            <VideoPoster url={address} />
          </View>
        ) : (
          <CachedImage source={address} style={styles.fill} />
        )}
        {overlay && (
          <View style={styles.overlay}>
            <Image source={overlays[overlay]} style={styles.sign} accessibilityLabel="" />
          </View>
        )}
        {caption && <StyledText style={styles.caption}>{captions[caption]}</StyledText>}
      </Touch>
      <Touch label={`Remove ${name}`} onPress={onRemove} style={styles.trash}>
        <Icon set="community" name="trash-can" size={16} color={baseStyles.darkBlue} />
      </Touch>
    </View>
  );
}

/**
 * Keyed by the overlay names of `tileOf`. The paths must stay literal, because Metro resolves
 * `require` while bundling.
 */
const overlays = {
  play: require('../../../../assets/pictures/play-button.svg'),
  reupload: require('../../../../assets/pictures/reupload.svg'),
};

/**
 * Also sets where the caption starts, right beneath the sign.
 */
const SIGN = 50;
const width = scaledWidth(360);
/**
 * Together with the margins this fills a row with three tiles: at a width of 360 a tile is 115.2
 * and its two margins 2.4 each, so 120 in all. A larger share or margin would push the third to
 * the next row.
 */
const size = 0.32 * width;

const styles = StyleSheet.create({
  tile: { width: size, height: size, margin: width / 150 },
  fill: { width: '100%', height: '100%' },
  dim: { opacity: 0.3 },
  overlay: { position: 'absolute', top: size / 3, width: '100%', alignItems: 'center' },
  sign: { width: SIGN, height: SIGN },
  caption: {
    position: 'absolute',
    top: size / 3 + SIGN,
    width: '100%',
    textAlign: 'center',
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.captionFontSize,
    color: baseStyles.darkRed,
  },
  trash: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
});
