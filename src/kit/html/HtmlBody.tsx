/*
 * Turns an HTML fragment into native views. `parseHtml` makes blocks, which `drawBlocks` lays out
 * as tables or lines; `drawRuns` splits a line into rows of words and large pictures, and
 * `drawRun` styles a single run. The width at hand starts as that of the measured page and is
 * passed down, less the indent. Tables receive `drawBlocks` itself, so that their content can be
 * drawn the same way.
 */
import { useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CachedImage } from '../pictures/CachedImage';
import { baseStyles, baseStylesV2 } from '../theme';
import { HtmlTable } from './HtmlTable';
import type { HtmlTextProps } from './HtmlText';
import { LargePicture } from './LargePicture';
import { parseHtml, picturesOf, textOfHtml, type Block, type Line, type Run } from './parseHtml';
import { usePictureSizes } from './usePictureSizes';

/** Up to this height a picture is a sign in its sentence. */
const SIGN = 40;
/**
 * The width of one list level and the least width of a bullet, which a negative margin pulls back
 * into the indent: at level 2 the bullet starts at 22 and the words at 44.
 */
const INDENT = 22;

/** An HTML fragment as native text, tables and pictures. */
export function HtmlBody({ html, onLinkPress, textStyle, linkColor, paragraphGap = 0 }: HtmlTextProps) {
  // Kept until `html` changes, since the list of pictures below is memoised by the identity of
  // these blocks.
  const blocks = useMemo(() => parseHtml(html), [html]);
  const sizeOf = usePictureSizes(useMemo(() => picturesOf(blocks), [blocks]));
  const window = useWindowDimensions();
  // A guess until `onLayout` reports the real width. A reported 0 is passed over and the last
  // width stays, or large pictures would shrink to nothing.
  const [page, setPage] = useState(window.width - 32);

  // Gives undefined without an address, so that plain words get no press handler.
  const follow = (href?: string) => (href ? () => onLinkPress?.(href) : undefined);

  const drawRun = (run: Run, at: number) => {
    const { href, picture, colour, ground } = run;
    if (picture) {
      return <CachedImage key={at} source={picture.address} alt={picture.alt} style={sizeOf(picture)} />;
    }
    // Later styles win, so a link's colour beats the run's own. Underline and strike share one
    // style property, and a run with both needs the combined style.
    return (
      <Text
        key={at}
        role={href ? 'link' : undefined}
        onPress={follow(href)}
        style={[
          (run.bold || run.heading) && styles.bold,
          run.heading && styles.heading,
          run.italic && styles.italic,
          (run.underline || href) && styles.underline,
          run.struck && (run.underline ? styles.struckAndUnderlined : styles.struck),
          !!colour && { color: colour },
          !!ground && { backgroundColor: ground },
          !!href && { color: linkColor ?? baseStyles.darkBlue },
        ]}
      >
        {run.text}
      </Text>
    );
  };

  /** A line's words, and between them its large pictures, each in its own row. */
  const drawRuns = (line: Line, room: number) => {
    const rows: ReactNode[] = [];
    let words: Run[] = [];
    // Closes the row of words gathered so far. A row of mere white space, as between two large
    // pictures, is dropped, but a line without runs gets a single space, which keeps its height.
    const endWords = () => {
      const isSeen = words.some(({ text, picture }) => picture || text.trim());
      if (isSeen || !line.runs.length) {
        rows.push(
          <Text
            key={rows.length}
            allowFontScaling={false}
            textBreakStrategy="simple"
            style={[styles.text, textStyle]}
          >
            {isSeen ? words.map(drawRun) : ' '}
          </Text>,
        );
      }
      words = [];
    };
    for (const run of line.runs) {
      const size = run.picture && sizeOf(run.picture);
      // A picture up to 40 high that fits the room joins the words; a larger one ends them and
      // takes its own row. Its width is cut to the room and the height follows: 800 by 400 in a
      // room of 320 becomes 320 by 160. While `sizeOf` gives no size, the picture is left out.
      if (!run.picture || (size && size.height <= SIGN && size.width <= room)) words.push(run);
      else if (size) {
        endWords();
        const width = Math.min(size.width, room);
        rows.push(
          <LargePicture
            key={rows.length}
            picture={run.picture}
            width={width}
            height={(width * size.height) / size.width}
            onPress={follow(run.href)}
          />,
        );
      }
    }
    // Words after the last large picture, or all of them where there is none, are still waiting
    // here.
    endWords();
    return rows;
  };

  const drawBlocks = (parts: Block[], room: number): ReactNode =>
    parts.map((block, at) => {
      // Comes first because the lines below read `bullet`, `level` and `runs`, which belong to the
      // other kind of block.
      if ('table' in block) return <HtmlTable key={at} table={block.table} room={room} draw={drawBlocks} />;
      const { bullet, isParagraph, level = 0 } = block;
      // The gap says it already.
      if (isParagraph && paragraphGap && !block.runs.length) return null;
      const indent = level * INDENT;
      // Undefined for the first block, which therefore gets no gap above. Of two bulleted entries
      // after a paragraph, only the first gets one, as the second finds a `level` in the block
      // before it.
      const before = parts[at - 1];
      // A list's entries stand together, apart from what is around them.
      const isApart = before && (bullet ? !('level' in before) : isParagraph);
      return (
        <View key={at} style={[styles.line, { paddingLeft: indent }, isApart && { marginTop: paragraphGap }]}>
          {!!bullet && (
            <Text allowFontScaling={false} style={[styles.text, styles.bullet, textStyle]}>
              {bullet}
            </Text>
          )}
          <View style={styles.words}>{drawRuns(block, room - indent)}</View>
        </View>
      );
    });

  return (
    <View onLayout={({ nativeEvent }) => setPage(nativeEvent.layout.width || page)}>
      {drawBlocks(blocks, page)}
    </View>
  );
}

/**
 * Yields a bare string and no element of its own, so on a phone it has to stand inside a Text.
 */
export const HtmlWords = ({ html }: { html: string }) => textOfHtml(html);

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  text: { ...baseStylesV2.font.h8, color: baseStylesV2.baseColor.neutral.darkestGrey },
  // A long address breaks; without the width it would push its line over the edge.
  words: { flex: 1, minWidth: 0 },
  bullet: { minWidth: INDENT, marginLeft: -INDENT },
  bold: { fontFamily: baseStylesV2.fontFamily.bold },
  heading: { fontSize: baseStylesV2.fontSize.size18 },
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
  struck: { textDecorationLine: 'line-through' },
  struckAndUnderlined: { textDecorationLine: 'underline line-through' },
});
