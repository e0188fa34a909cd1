/*
 * Draws the bar above an open chat: a back button, the title and, if there is one, a caption below
 * it. It holds no state; texts, colours and the back action come from its props.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import type { ChatTheme } from '../theme';

interface ChannelHeaderProps {
  title?: string;
  /** The child and the class that the chat is about. */
  caption?: string;
  theme: ChatTheme;
  onBack: () => void;
}

/** Without the other children: a chat has its own. */
export function ChannelHeader({ title, caption, theme, onBack }: ChannelHeaderProps) {
  // The bar pads itself below the status bar: an inset of 47 gives a top padding of 55.
  const { top } = useSafeAreaInsets();
  const color = theme.text;
  // `!!` matters for an empty caption: a bare '' would be rendered as text outside a text element,
  // which React Native doesn't allow.
  return (
    <View style={[styles.bar, { paddingTop: top + 8, borderBottomColor: theme.separator }]}>
      <Touch label="Back" style={styles.back} onPress={onBack}>
        <Icon set="community" name="arrow-left" size={28} color={theme.primary} />
      </Touch>
      <View style={styles.texts}>
        <StyledText role="heading" numberOfLines={1} style={[styles.title, { color }]}>
          {title}
        </StyledText>
        {!!caption && (
          <StyledText numberOfLines={1} style={[styles.caption, { color: theme.caption }]}>
            {caption}
          </StyledText>
        )}
      </View>
    </View>
  );
}

/**
 * `minHeight` includes the padding, so it counts mainly where the top inset is small.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    paddingBottom: 8,
    paddingRight: 16,
    borderBottomWidth: 1,
  },
  back: { width: 56, height: 44, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
  title: baseStylesV2.font.h4,
  caption: baseStylesV2.font.h8,
});
