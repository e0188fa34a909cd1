/*
 * Holds the looks shared by the album's tiles, the full-screen viewer and the caption editor. The
 * colours and sizes come mostly from the theme, so a change there reaches all three.
 */
import { StyleSheet } from 'react-native';
import { plainInput } from '../styleSets';
import { baseStyles, baseStylesV2 } from '../theme';

const { neutral } = baseStylesV2.baseColor;

/**
 * Runs evenly from clear at the top to the viewer's own background colour at the bottom, so the
 * caption box has no visible lower edge.
 */
export const captionGradientColors = [
  'rgba(48, 48, 48, 0)',
  'rgba(48, 48, 48, 0.5)',
  neutral.darkestGrey,
] as const;

/**
 * Used between halves, rows and tiles alike, so that all seams are equally wide. Two rows in a
 * half of the 220 high grid are (220 - 2) / 2 = 109 high each.
 */
const GAP = 2;

/**
 * The order inside a style matters where another is spread into it: captionField resets flex after
 * plainInput, so a flex from there does not apply. The slot's minimum width serves both ends of
 * the top bar, where an empty slot balances the close button and keeps the title in the middle.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', height: 220, gap: GAP },
  disabled: { opacity: 0.3 },
  half: { flex: 1, gap: GAP },
  row: { flex: 1, flexDirection: 'row', gap: GAP },
  tile: { flex: 1, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  veil: { backgroundColor: neutral.navy, opacity: 0.7 },
  play: { textShadowColor: 'rgba(0, 0, 0, 0.5)', textShadowRadius: 6 },
  count: {
    position: 'absolute',
    bottom: '25%',
    width: '100%',
    textAlign: 'center',
    color: neutral.white,
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.h3FontSize,
  },
  countUnderPlay: { bottom: 4 },

  viewer: { flex: 1, backgroundColor: neutral.darkestGrey },
  topBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: baseStyles.defaultPaddingWidth,
  },
  slot: { minWidth: 44 },
  closeIcon: { textAlign: 'left' },
  white: { color: neutral.white },
  done: { textAlign: 'right' },
  pages: { flex: 1 },
  page: { flex: 1, justifyContent: 'center' },
  dots: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 6,
    padding: 10,
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: neutral.darkGrey },
  activeDot: { backgroundColor: neutral.white },
  captionBox: { position: 'absolute', bottom: 90, width: '100%', height: 100 },
  captionText: { flexGrow: 1, justifyContent: 'flex-end', padding: baseStyles.defaultPaddingWidth },
  downloadBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    borderTopWidth: 1,
    borderTopColor: 'rgba(171, 171, 171, 0.5)',
  },

  editor: { backgroundColor: neutral.white, padding: baseStyles.defaultMarginWidth, gap: 8 },
  captionField: {
    ...plainInput,
    flex: undefined,
    minHeight: baseStyles.remarkFieldHeight,
    padding: 10,
    borderWidth: 1,
    borderColor: baseStyles.lightGrey,
    borderRadius: baseStyles.borderRadius5,
    textAlignVertical: 'top',
  },
  focused: { borderColor: baseStyles.grayishBlue },
  lettersLeft: { textAlign: 'right', fontFamily: baseStyles.latoRegular, color: baseStyles.lightGrey },
  noneLeft: { color: baseStyles.grayishBlue },
});

export default styles;
