/*
 * Draws up to four photos in two rows of two, with optional text beneath, and opens a viewer over
 * all photos when one is pressed. One piece of state drives the viewer, the index of the open
 * photo: a press sets it, paging in the viewer moves it, and closing clears it. The title and the
 * download button read the same index, so they follow the photo on view.
 */
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Config } from '../../../core/config';
import { formatDate, type DateValue } from '../../../core/dates';
import { saveImageToDevice } from '../../../core/media/download';
import { maySaveFiles } from '../../../core/media/permission';
import type { Translate } from '../../../i18n/t';
import { DownloadBar, ViewerFrame } from '../../../kit/album/ViewerFrame';
import { Touch } from '../../../kit/base/Touch';
import { ZoomViewer } from '../../../kit/base/ZoomViewer';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, scaledFont, SharedConfig } from '../../../kit/theme';

export interface ImageGridCardProps {
  /**
   * Null counts as an empty list: no rows are drawn, but the card and its text still are.
   */
  imageArray: readonly { url: string }[] | null;
  /** Of both rows. */
  imageHeight?: number;
  customDate?: DateValue;
  dateColor?: string;
  heading?: string;
  desc?: string;
  style?: StyleProp<ViewStyle>;
  /** The pictures alone. */
  staffClassActivity?: boolean;
  /** The text was pressed. */
  handleCardClick?: () => void;
  t?: Translate;
}

/**
 * Tied to the layout: two calls of drawRow with two photos each. Another number needs other calls
 * too.
 */
const SHOWN = 4;

/** The first four photos of a class activity, and all of them one by one after a press. */
export function ImageGridCard({ staffClassActivity, t, ...props }: ImageGridCardProps) {
  const imageArray = props.imageArray ?? [];
  // Position in the whole list, not in a row, and undefined while the viewer is closed. The first
  // photo is 0, so test it against undefined and not for truthiness.
  const [index, setIndex] = useState<number>();
  const gap = staffClassActivity ? 0 : 10;
  // Photos that have no cell of their own. It is negative for fewer than four, so it is shown only
  // above 0.
  const others = imageArray.length - SHOWN;
  // The given height is shared by two rows, so 260 makes cells of 130. Without a height, or with
  // 0, cells have just a minimum.
  const height = props.imageHeight ? { height: props.imageHeight / 2 } : styles.fill;

  // Draws the photos at `from` and `from + 1`. A pair past the end gives null and not an empty
  // row, which would still take up space and a gap. A lone photo, such as the third of three,
  // fills its whole row.
  const drawRow = (from: number) => {
    const row = imageArray.slice(from, from + 2);
    if (!row.length) return null;
    return (
      <View style={[styles.row, { gap }]}>
        {row.map(({ url }, column) => {
          // Turns the column back into a position in the whole list, which the viewer needs:
          // column 1 of the row from 2 is photo 3, read out as "Photo 4".
          const at = from + column;
          // True for the fourth cell when more photos follow. Five photos give "+1" there, or "1+"
          // for a class activity; exactly four leave it without a veil.
          const isLast = at === SHOWN - 1 && others > 0;
          return (
            <Touch
              key={at}
              label={`Photo ${at + 1} of ${imageArray.length}`}
              onPress={() => setIndex(at)}
              style={[styles.cell, height]}
            >
              <CachedImage source={url} style={styles.whole} />
              {isLast && (
                <View style={styles.veil}>
                  <StyledText style={styles.count}>
                    {staffClassActivity
                      ? `${others}+`
                      : `+${others}\n${t?.('common.imagesSmall') ?? 'images'}`}
                  </StyledText>
                </View>
              )}
            </Touch>
          );
        })}
      </View>
    );
  };

  // The owner's style comes first in the list, so the card's own border, corners and clipping win
  // where both set them.
  return (
    <View style={[props.style, styles.card]}>
      <View style={[styles.grid, { gap }]}>
        {drawRow(0)}
        {drawRow(2)}
      </View>
      {!staffClassActivity && <TextBlock {...props} />}
      {index !== undefined && (
        <ViewerFrame
          label="Photos"
          closePicture={staffClassActivity ? undefined : `${Config.CDN_URL}/buttonClose.png`}
          title={`${index + 1} / ${imageArray.length}`}
          onClose={() => setIndex(undefined)}
        >
          <ZoomViewer
            addresses={imageArray.map(({ url }) => url)}
            initialIndex={index}
            onChangeIndex={setIndex}
          />
          <DownloadBar
            text={t?.('photoAlbum.download')}
            onPress={() => void downloadImage(imageArray[index]?.url)}
          />
        </ViewerFrame>
      )}
    </View>
  );
}

/**
 * Does nothing without an address, and saves only after permission is given. The permission is
 * awaited first, so a refusal ends here before any download begins.
 */
const downloadImage = async (url?: string) => url && (await maySaveFiles()) && saveImageToDevice(url);

type TextBlockProps = Omit<ImageGridCardProps, 'imageArray'>;

/**
 * Gives null when there is no date, heading or description, so that the padding doesn't leave an
 * empty strip. A click handler alone doesn't bring the block up.
 */
function TextBlock({ customDate, dateColor, heading, desc, handleCardClick }: TextBlockProps) {
  if (!customDate && !heading && !desc) return null;
  const lines = (
    <>
      {!!customDate && (
        <StyledText
          numberOfLines={1}
          style={[styles.date, { color: dateColor ?? SharedConfig.Colors.primaryTextColor }]}
        >
          {formatDate(customDate, 'ddd DD MMM YYYY').toUpperCase()}
        </StyledText>
      )}
      {!!heading && <StyledText h3>{heading}</StyledText>}
      {!!desc && <StyledText style={styles.desc}>{desc}</StyledText>}
    </>
  );
  // Without a handler the text is a plain view, so it isn't offered as something to press.
  if (!handleCardClick) return <View style={styles.texts}>{lines}</View>;
  return (
    <Touch onPress={() => handleCardClick()} style={styles.texts}>
      {lines}
    </Touch>
  );
}

/**
 * `overflow` clips the photos to the rounded corners, and `fill` keeps cells without a given
 * height at least 44 points tall.
 */
const styles = StyleSheet.create({
  card: {
    borderWidth: 0.5,
    borderColor: baseStyles.borderColor,
    borderRadius: baseStyles.borderRadius,
    overflow: 'hidden',
  },
  grid: { flex: 1 },
  row: { flex: 1, flexDirection: 'row' },
  cell: { flex: 1 },
  fill: { minHeight: 44 },
  whole: { width: '100%', height: '100%' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  count: { textAlign: 'center', color: baseStyles.white, fontSize: 18, fontWeight: '900' },
  texts: { padding: 10, gap: 4 },
  date: { fontFamily: baseStyles.latoBold, fontSize: scaledFont(10) },
  desc: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.descriptionFontSize,
    color: baseStyles.textGreyColor,
  },
});
