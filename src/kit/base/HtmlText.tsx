/*
 * Turns an HTML string into native views. `parseHtml` gives a flat list of blocks, and each
 * becomes a picture or a row with an optional bullet and one text. The runs of a block are nested
 * in that text, so they wrap together and take over its style. A pressed link goes to the owner by
 * its address; nothing is opened here.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { CachedImage } from '../pictures/CachedImage';
import { baseStyles, baseStylesV2 } from '../theme';
import { parseHtml, type Run } from './parseHtml';

export interface HtmlTextProps {
  html: string;
  /**
   * Without it a link keeps its look and its role, but a press does nothing.
   */
  onLinkPress?: (address: string) => void;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Dark blue unless given; it wins over a colour in `textStyle`, which is set on the text around
   * the run.
   */
  linkColor?: string;
  /** Between paragraphs; they run together without it. */
  paragraphGap?: number;
}

/** An HTML fragment as native text and pictures. */
export function HtmlText({ html, onLinkPress, textStyle, linkColor, paragraphGap = 0 }: HtmlTextProps) {
  // Parsed again only when the string changes, not at each render of the owner.
  const blocks = useMemo(() => parseHtml(html), [html]);

  const drawRun = (run: Run, at: number) => {
    const { href } = run;
    return (
      <Text
        key={at}
        role={href ? 'link' : undefined}
        onPress={href ? () => onLinkPress?.(href) : undefined}
        style={[
          (run.bold || run.heading) && styles.bold,
          run.heading && styles.heading,
          run.italic && styles.italic,
          (run.underline || href) && styles.underline,
          !!href && { color: linkColor ?? baseStyles.darkBlue },
        ]}
      >
        {run.text}
      </Text>
    );
  };

  return (
    <View>
      {blocks.map((block, at) =>
        'image' in block ? (
          <CachedImage key={at} source={block.image} resizeMode="contain" style={styles.picture} />
        ) : (
          <View key={at} style={[styles.line, at > 0 && block.isParagraph && { marginTop: paragraphGap }]}>
            {!!block.bullet && (
              <Text allowFontScaling={false} style={[styles.text, styles.bullet, textStyle]}>
                {block.bullet}
              </Text>
            )}
            <Text
              allowFontScaling={false}
              textBreakStrategy="simple"
              style={[styles.text, styles.words, textStyle]}
            >
              {block.runs.map(drawRun)}
            </Text>
          </View>
        ),
      )}
    </View>
  );
}

/**
 * The bullet's least width lines up the words of a list while its markers are narrower than 22. A
 * picture 300 wide is given a box 200 high and fitted inside it.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  text: { ...baseStylesV2.font.h8, color: baseStylesV2.baseColor.neutral.darkestGrey },
  // A long address breaks; without the width it would push its line over the edge.
  words: { flex: 1, minWidth: 0 },
  bullet: { minWidth: 22 },
  bold: { fontFamily: baseStylesV2.fontFamily.bold },
  heading: { fontSize: baseStylesV2.fontSize.size18 },
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
  picture: { width: '100%', aspectRatio: 1.5, marginVertical: 8 },
});
