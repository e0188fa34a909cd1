/*
 * Shows the description of a post with a control that opens the rest of it, the interpretation and
 * the extra content. The first layout allows five lines; its count comes back through `onLines`
 * and decides whether there is anything to open, and from then on the closed text is held to four.
 * Until that count is in, neither the control nor the extra content is drawn, so neither appears
 * only to vanish again.
 */
import { useState, type ReactNode } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { splitLinks } from '../core/text';
import type { Translate } from '../i18n/t';
import { HtmlText } from '../kit/html/HtmlText';
import { Touch } from '../kit/base/Touch';
import { CountedText } from './CountedText';
import { isExpandable, SHORT, textOf } from './postRules';
import { StyledText } from './StyledText';
import { baseStyles } from './theme';

interface PostTextProps {
  description?: string;
  dateOfActivity?: string | false;
  interpretation?: string;
  /**
   * Beside a text of two lines it waits behind "More"; beside one of exactly four, with no
   * interpretation, it is in view at once.
   */
  extraContent?: ReactNode;
  t?: Translate;
}

/**
 * An address that can't be opened is passed over quietly: nothing awaits the promise, so its
 * rejection has to be caught here.
 */
const open = (address: string) => void Linking.openURL(address).catch(() => {});

/** The text of a post, cut to a few lines until it is opened, and what stands under it. */
export function PostText({
  description = '',
  dateOfActivity,
  interpretation,
  extraContent,
  t,
}: PostTextProps) {
  const [isExpanded, setExpanded] = useState(false);
  // The most that were seen: a text that is cut may count its visible lines only.
  const [lines, setLines] = useState<number>();
  // A text of six lines may count 5 at first, and 5 > 4 offers "More". Once it is cut it may count
  // 4, but `Math.max` keeps the 5, so the control doesn't disappear.
  const canExpand = lines !== undefined && isExpandable(lines, !!extraContent, !!interpretation);
  // Serves as the default of the look-up and, without `t`, as the text itself. It is built even
  // when there is no date, but then not drawn.
  const defaultDate = `Date of Activity: ${dateOfActivity}`;
  return (
    <>
      {!!dateOfActivity && (
        <StyledText style={[styles.text, styles.date]}>
          {t?.('common.dateOfActivity', { defaultValue: defaultDate, date: dateOfActivity }) ?? defaultDate}
        </StyledText>
      )}
      <CountedText
        style={styles.text}
        lineHeight={20}
        // One line more than is shown tells already that there are too many.
        numberOfLines={isExpanded ? undefined : lines === undefined ? SHORT + 1 : SHORT}
        onLines={count => !isExpanded && setLines((most = 0) => Math.max(most, count))}
      >
        {splitLinks(description).map(({ text, link }, at) =>
          link ? (
            <StyledText key={at} role="link" style={styles.link} onPress={() => open(link)}>
              {text}
            </StyledText>
          ) : (
            text
          ),
        )}
      </CountedText>
      {isExpanded && !!interpretation && (
        <View style={styles.interpretation}>
          <StyledText caption>{textOf('common.interpretation', t)}</StyledText>
          <HtmlText html={interpretation} onLinkPress={open} linkColor={baseStyles.primaryColor} />
        </View>
      )}
      {canExpand && (
        <Touch style={styles.control} aria-expanded={isExpanded} onPress={() => setExpanded(!isExpanded)}>
          <StyledText style={styles.more}>{isExpanded ? 'Less' : 'More'}</StyledText>
        </Touch>
      )}
      {(isExpanded || (lines !== undefined && !canExpand)) && extraContent}
    </>
  );
}

/**
 * The line height is missing from `text` because `CountedText` sets it from its own prop: in a
 * browser it divides the full height by that number, so 100 at 20 makes 5 lines.
 */
const styles = StyleSheet.create({
  text: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.veryDarkGray,
  },
  date: { marginVertical: 4 },
  link: { color: baseStyles.primaryColor },
  interpretation: { marginTop: 12, gap: 15 },
  control: { height: 30, justifyContent: 'center' },
  more: {
    fontFamily: baseStyles.latoBold,
    fontWeight: 'bold',
    textDecorationLine: 'underline',
    color: baseStyles.darkBlue,
  },
});
