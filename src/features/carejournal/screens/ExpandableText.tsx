/*
 * Shows a remark behind a fixed "Remarks: " prefix and, when it runs over the limit, cuts it and
 * adds a link that opens and closes the rest. Whether it is open is state of the mounted
 * component, so several remarks on a page open independently and each starts closed.
 */
import { useState } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { startOf } from '../../../core/text';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';

const LIMIT = 130;

/** A remark, the end of a long one only on request. */
export function ExpandableText({ text, style }: { text: string; style: StyleProp<TextStyle> }) {
  const [isExpanded, setExpanded] = useState(false);
  // Exactly 130 characters still show whole and without a link; 131 is the first length that is
  // cut.
  const isLong = text.length > LIMIT;
  const shown = isLong && !isExpanded ? `${startOf(text, LIMIT)}...` : text;
  return (
    <>
      <StyledText style={style}>{`Remarks: ${shown}`}</StyledText>
      {isLong && (
        <Touch aria-expanded={isExpanded} style={styles.toggle} onPress={() => setExpanded(!isExpanded)}>
          <StyledText style={styles.text}>
            {t(isExpanded ? 'careJournal.seeLess' : 'careJournal.seeMore')}
          </StyledText>
        </Touch>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  toggle: { alignSelf: 'flex-start', marginLeft: 12, paddingVertical: 4 },
  text: {
    ...baseStylesV2.font.h9,
    color: baseStylesV2.baseColor.neutral.navy,
    textDecorationLine: 'underline',
  },
});
