/*
 * Splits a message with textParts and nests the parts in one text, so links, mentions and plain
 * words run on as a single paragraph. A part with an href is drawn as a link, even if it were a
 * mention too.
 */
import { StyleSheet, Text } from 'react-native';
import { openAddress } from '../../../frame/openAddress';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { textParts } from '../messageText';

/** What somebody wrote: links can be pressed, and names after an "@" stand out. */
export const MessageText = ({ text, names, color }: { text: string; names: string[]; color: string }) => (
  <StyledText style={[styles.text, { color }]}>
    {textParts(text, names).map((part, at) =>
      part.href ? (
        <Text key={at} role="link" style={styles.link} onPress={() => void openAddress(part.href!)}>
          {part.text}
        </Text>
      ) : (
        <Text key={at} style={part.isMention && styles.mention}>
          {part.text}
        </Text>
      ),
    )}
  </StyledText>
);

/**
 * Link and mention set only what differs; nested texts take size and colour from the outer one.
 */
const styles = StyleSheet.create({
  text: { ...baseStylesV2.font.h7, lineHeight: 22 },
  link: { textDecorationLine: 'underline' },
  mention: { fontFamily: baseStyles.latoBold },
});
