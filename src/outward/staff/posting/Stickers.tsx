/*
 * Draws stickers as round checkboxes, in rows of five or in one row that scrolls sideways. It
 * keeps no choice of its own: a press hands the ID to the owner, and the ring appears once the
 * owner passes a new `selectedStickers`. Both layouts share the same cells and differ only in what
 * holds them.
 */
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { baseStyles } from '../../../kit/theme';

/**
 * Compared strictly, so 7 and "7" are two different stickers.
 */
export type StickerID = number | string;

export interface Sticker {
  /**
   * Also the React key, so it must be unique within the list.
   */
  ID: StickerID;
  url: string;
}

export interface StickersProps {
  stickers?: readonly Sticker[] | null;
  selectedStickers?: readonly StickerID[] | null;
  toggleSticker?: (id: StickerID) => void;
  /**
   * Stops presses only; stickers in `selectedStickers` still get their ring.
   */
  disableSelection?: boolean;
  /** One row that scrolls sideways, in place of rows of five. */
  horizontal?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Small round pictures to pick from. The owner keeps the choice. */
export function Stickers({ stickers, horizontal, ...props }: StickersProps) {
  // Whole points: five exact fifths can add up to a hair more than the window, and the fifth would wrap.
  const width = Math.floor(useWindowDimensions().width / 5);
  // Missing or null means nothing is chosen. Missing stickers likewise leave an empty container
  // and cause no error.
  const selectedStickers = props.selectedStickers ?? [];
  const cells = stickers?.map(({ ID, url }, at) => (
    <View key={ID} style={[styles.cell, { width }]}>
      <Touch
        role="checkbox"
        aria-checked={selectedStickers.includes(ID)}
        label={`Sticker ${at + 1}`}
        disabled={props.disableSelection}
        onPress={() => props.toggleSticker?.(ID)}
        style={[styles.sticker, selectedStickers.includes(ID) && styles.chosen]}
      >
        <CachedImage source={url} style={styles.picture} />
      </Touch>
    </View>
  ));
  // In both layouts `style` goes to the outer box and `containerStyle` to the one right around the
  // cells.
  return horizontal ? (
    <ScrollView horizontal tabIndex={0} style={props.style} contentContainerStyle={props.containerStyle}>
      {cells}
    </ScrollView>
  ) : (
    <View style={props.style}>
      <View style={[styles.grid, props.containerStyle]}>{cells}</View>
    </View>
  );
}

const size = baseStyles.stickerIconSize;

/**
 * A radius of half the size makes a circle. The ring is drawn inside that size, so choosing a
 * sticker narrows its picture but doesn't move its neighbours.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { height: baseStyles.stickerBtnHeight, alignItems: 'center', justifyContent: 'center' },
  sticker: { width: size, height: size, borderRadius: size / 2, overflow: 'hidden' },
  chosen: { borderWidth: 5, borderColor: baseStyles.darkBlue },
  picture: { width: '100%', height: '100%' },
});
