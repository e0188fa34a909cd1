/*
 * Draws an album as a square cover with its title, day and photo count on a dark veil. `AlbumTile`
 * works in two modes, plain and choosing, and tells them apart by whether `isChosen` is given at
 * all. `AlbumTexts` is separate because the album's own page uses it too, with larger type and as
 * a heading.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DATE_MONTH_FORMAT } from '../../../core/constants/app';
import { DEFAULT_IMAGES } from '../../../core/constants/kit';
import { formatDate } from '../../../core/dates';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { brokenImage } from '../../../kit/album/RenderEachImages';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import type { PhotoAlbum } from '../albums';
import { ChoiceMark } from './ChoiceBar';

interface AlbumTileProps {
  album: PhotoAlbum;
  /**
   * Decides which default picture is handed to the cover image.
   */
  isEvent: boolean;
  authToken?: string | null;
  /** While albums are chosen: whether this one is. */
  isChosen?: boolean;
  onPress: () => void;
}

const GAP = baseStyles.defaultMarginWidth;

/** An album by its cover: two in a row, or three while the parent chooses. */
export function AlbumTile({ album, isEvent, authToken, isChosen, onPress }: AlbumTileProps) {
  const { width } = useWindowDimensions();
  // False still means choosing, with this album not chosen; leaving the prop out is what makes a
  // plain tile.
  const isChoosing = isChosen !== undefined;
  // Two tiles share the width with three gaps: at a width of 390 and a gap of 10 they measure (390
  // - 30) / 2 = 180. While choosing, three tiles of 129 with a margin of 1 fill the same row.
  const size = isChoosing ? width / 3 - 1 : (width - 3 * GAP) / 2;
  // Later children lie on top, so the order is picture, veil, mark.
  return (
    <Touch
      role={isChoosing ? 'checkbox' : 'button'}
      aria-checked={isChosen}
      style={[isChoosing ? styles.small : styles.tile, { width: size, height: size }]}
      onPress={onPress}
    >
      <CachedImage
        source={album.coverImage}
        authToken={authToken}
        shouldHandleError
        defaultPhotoLocalAsset={brokenImage}
        customDefaultPhoto={isEvent ? DEFAULT_IMAGES.DEFAULT_EVENT_IMAGE_URL : undefined}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.veil}>
        <AlbumTexts album={album} lines={3} isSmall />
      </View>
      {isChoosing && <ChoiceMark isChosen={isChosen} />}
    </Touch>
  );
}

interface TextsProps {
  /**
   * A count of 0 or none hides the number, as it may just be unknown.
   */
  album: { title?: string; createdAt?: string; albumCount?: number };
  lines: number;
  isSmall?: boolean;
  /** The page is named after it. */
  isHeading?: boolean;
}

/** What stands on a cover: the title, the day and how many photos there are. */
export const AlbumTexts = ({ album, lines, isSmall, isHeading }: TextsProps) => (
  <>
    {!!album.title && (
      <StyledText
        role={isHeading ? 'heading' : undefined}
        numberOfLines={lines}
        style={[styles.text, styles.title, !isSmall && styles.large]}
      >
        {album.title}
      </StyledText>
    )}
    <View style={styles.facts}>
      <StyledText style={styles.text}>{formatDate(album.createdAt, DATE_MONTH_FORMAT)}</StyledText>
      {!!album.albumCount && (
        <StyledText style={styles.text}>{`${album.albumCount} ${t('photoAlbum.photos')}`}</StyledText>
      )}
    </View>
  </>
);

/**
 * `overflow: 'hidden'` clips the picture to the tile's rounded corners. In the title's style list
 * the later entry wins, so `title` overrides the font of `text`, and `large` the size of `title`.
 */
const styles = StyleSheet.create({
  tile: { marginLeft: GAP, marginTop: GAP, borderRadius: baseStyles.borderRadius8, overflow: 'hidden' },
  small: { marginLeft: 1, marginTop: 1, overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    padding: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  text: {
    color: 'white',
    ...baseStylesV2.font.h10,
    textShadowColor: 'rgba(0, 0, 0, 0.6)',
    textShadowRadius: 5,
  },
  title: { fontSize: baseStylesV2.fontSize.size14, fontFamily: baseStyles.latoBold },
  large: { fontSize: baseStylesV2.fontSize.size18 },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 8,
    marginTop: 2,
  },
});
