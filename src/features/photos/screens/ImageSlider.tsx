/*
 * Draws a horizontal row of album covers that snaps one by one, with arrows to the previous and
 * next album. The scroll position is the source of truth: each scroll event is turned into an
 * index, and the index decides which arrows are drawn. An arrow press only scrolls the list; the
 * index then follows from the scroll events. A press on a cover hands its album to the caller.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { brokenImage } from '../../../kit/album/RenderEachImages';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { baseStyles } from '../../../kit/theme';
import type { PhotoAlbum } from '../albums';
import { AlbumTexts } from './AlbumTile';

interface Props {
  data: PhotoAlbum[];
  authToken?: string | null;
  onPress: (album: PhotoAlbum) => void;
}

/**
 * Space before the first slide and after each one. It is part of the snap distance too, so the
 * styles and the step must share it.
 */
const GAP = 20;

/** The latest albums side by side, one large cover at a time. */
export function ImageSlider({ data, authToken, onPress }: Props) {
  const { width } = useWindowDimensions();
  const list = useRef<ScrollView>(null);
  const [index, setIndex] = useState(0);
  // Measured from the window on each render, so a rotation resizes the slides. A window 400 wide
  // gives covers 340 wide; with 20 before and after the first, another 20 of the next cover show.
  const size = { width: 0.85 * width, height: 0.85 * width * baseStyles.imageRatio };
  // Distance between the left edges of two slides: 340 + 20 = 360 in a window 400 wide. Snapping,
  // goTo and the index must all use it, or the arrows drift from the slides. Three slides there
  // scroll no further than 700, and 700 / 360 = 1.94 still rounds to the last index, 2.
  const step = size.width + GAP;
  const goTo = (next: number) => list.current?.scrollTo({ x: next * step, animated: true });

  return (
    <View>
      <ScrollView
        ref={list}
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={step}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / step))}
        contentContainerStyle={styles.slides}
      >
        {data.map(album => (
          <Touch key={album.ID} style={[styles.slide, size]} onPress={() => onPress(album)}>
            <CachedImage
              source={album.coverImage}
              authToken={authToken}
              shouldHandleError
              defaultPhotoLocalAsset={brokenImage}
              style={StyleSheet.absoluteFill}
            />
            <View style={styles.veil}>
              <AlbumTexts album={album} lines={2} />
            </View>
          </Touch>
        ))}
      </ScrollView>
      {index > 0 && (
        <Touch
          label="Previous album"
          style={[styles.arrow, { top: size.height / 2 }, styles.left]}
          onPress={() => goTo(index - 1)}
        >
          <Icon set="material" name="chevron-left" size={40} color="white" />
        </Touch>
      )}
      {index < data.length - 1 && (
        <Touch
          label="Next album"
          style={[styles.arrow, { top: size.height / 2 }, styles.right]}
          onPress={() => goTo(index + 1)}
        >
          <Icon set="material" name="chevron-right" size={40} color="white" />
        </Touch>
      )}
    </View>
  );
}

/**
 * The arrow's top is half the cover's height, and the margin of -20 lifts it by half of its 40
 * point icon, which centres it. The slide clips its content because the image fills it absolutely
 * and would otherwise cover the rounded corners.
 */
const styles = StyleSheet.create({
  slides: { paddingLeft: GAP },
  slide: { marginRight: GAP, borderRadius: baseStyles.borderRadius8, overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    padding: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  arrow: { position: 'absolute', marginTop: -20 },
  left: { left: GAP },
  right: { right: '10%' },
});
