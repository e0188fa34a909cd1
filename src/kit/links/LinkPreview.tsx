/*
 * Draws a link as a pressable card and adds the title of its page once that is known. Unless
 * ignorePreview is set, it mounts HiddenPage, whose message readPageMessage splits into title and
 * host; both go into state and so redraw the card. Until a message comes, the card shows the URL
 * alone.
 */
import { useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { late } from '../base/late';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';
import { readPageMessage } from './pageMessage';

const HiddenPage = late(() => import('./HiddenPage'), { failed: () => null });

export interface LinkPreviewProps {
  url?: string;
  /**
   * Takes the place of opening the link through Linking, and gets the full url even when the card
   * shows just the host.
   */
  handleURLClickCB?: (url: string) => void;
  /** Shows the link as it is, without asking its page for a title. */
  ignorePreview?: boolean;
}

export function LinkPreview({ url, handleURLClickCB, ignorePreview }: LinkPreviewProps) {
  const [title, setTitle] = useState('');
  // Only the text on the card: a host replaces it, while a press still uses url.
  const [link, setLink] = useState(url);
  // Comes after the hooks, whose order must stay the same when url appears or goes away.
  if (!url) return null;

  const readMessage = (message: string) => {
    const page = readPageMessage(message);
    // Empty parts change nothing: "|example.com" shortens the link and adds no title.
    if (page.title) setTitle(page.title);
    if (page.host) setLink(page.host);
  };

  return (
    <Touch
      role="link"
      style={styles.card}
      onPress={() => (handleURLClickCB ? handleURLClickCB(url) : void Linking.openURL(url))}
    >
      <Icon set="material" name="link" size={20} color={baseStyles.darkBlue} />
      <View style={styles.words}>
        <StyledText style={styles.link}>{link || url}</StyledText>
        {!!title && <StyledText style={styles.title}>{title}</StyledText>}
      </View>
      {!ignorePreview && <HiddenPage url={url} onMessage={readMessage} />}
    </Touch>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    minHeight: 44,
    backgroundColor: baseStyles.whiteSmoke,
    borderWidth: 1,
    borderColor: baseStyles.platinumColor,
    borderRadius: baseStyles.borderRadius5,
  },
  words: { flex: 1 },
  link: {
    color: baseStyles.sanJuanColor,
    fontFamily: baseStyles.latoMedium,
    fontWeight: '500',
    fontSize: 14,
  },
  title: {
    color: baseStylesV2.baseColor.neutral.darkGrey,
    fontFamily: baseStyles.latoRegular,
    fontSize: 14,
    lineHeight: 21,
  },
});
