/*
 * Draws an announcement in a `Banner`: an icon, a bold title with the message below it, and a
 * button to dismiss it. The owner passes `isVisible` and the data, and the press comes back
 * through `handleDismiss`. The words go to the banner twice, as one plain `text` and as styled
 * children. A long message scrolls, so that the button under it stays within reach.
 */
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import type { Translate } from '../../i18n/t';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';
import { Banner } from './Banner';

export interface SystemAnnouncementAlertProps {
  isVisible: boolean;
  /**
   * Either part may be missing: the banner's `text` joins only those that are there, as in "Title.
   * Message", and is empty when there is none.
   */
  announcementData?: { title?: string | null; message?: string | null } | null;
  handleDismiss: () => void;
  t: Translate;
}

/** What the banner itself, "Dismiss" and the status bar take of the window's height. */
const AROUND = 260;

/** It stays until its owner hides it. */
export function SystemAnnouncementAlert({
  isVisible,
  announcementData,
  handleDismiss,
  t,
}: SystemAnnouncementAlertProps) {
  // The hook draws again when the window changes, so the limit follows a turn of the phone: a
  // window 800 high leaves the scrolling part at most 540.
  const { height } = useWindowDimensions();
  return (
    <Banner
      // An empty place isn't one of the app's own messages.
      role={isVisible ? 'alert' : undefined}
      visible={isVisible}
      text={[announcementData?.title, announcementData?.message].filter(Boolean).join('. ')}
      style={styles.banner}
    >
      <ScrollView style={{ maxHeight: height - AROUND }} contentContainerStyle={styles.row}>
        <Icon set="material" name="error" size={20} color={baseStyles.white} />
        <StyledText h4 style={styles.message}>
          <StyledText style={styles.title}>{announcementData?.title}</StyledText>
          {'\n'}
          {announcementData?.message}
        </StyledText>
      </ScrollView>
      <Touch style={styles.dismiss} onPress={() => handleDismiss()}>
        <StyledText style={styles.dismissText}>{t('common.dismissText')}</StyledText>
      </Touch>
    </Banner>
  );
}

const styles = StyleSheet.create({
  banner: {
    padding: baseStyles.padding15,
    borderRadius: baseStyles.borderRadius8,
  },
  row: { flexDirection: 'row', gap: 10 },
  message: { flex: 1, color: baseStyles.white, fontSize: 14 },
  title: { fontWeight: '700', fontSize: 16, lineHeight: 24 },
  dismiss: { alignSelf: 'flex-end', marginTop: 10 },
  dismissText: { color: '#F9A350', fontFamily: baseStyles.latoBold, fontWeight: '700', fontSize: 14 },
});
