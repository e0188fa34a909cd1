/*
 * Asks the parent to connect an Omnigate account and passes the answer to the caller, which also
 * does the closing. Going back or tapping outside counts as `onClose`, not as a refusal.
 */
import { StyleSheet } from 'react-native';
import { schoolName } from '../../../core/config';
import { t } from '../../../i18n/t';
import { Dialog } from '../../../kit/base/Dialog';
import { TextButton } from '../../../kit/notices/TextButton';
import { StyledTextV2 } from '../../../kit/StyledText';
import { SharedConfig } from '../../../kit/theme';

interface ConnectOmnigateModalProps {
  /** Asks again the next time. */
  onClose: () => void;
  /**
   * The explicit refusal, kept apart from `onClose` so that the caller can treat the two
   * differently.
   */
  onDismiss: () => void;
  onConnect: () => void;
}

export function ConnectOmnigateModal({ onClose, onDismiss, onConnect }: ConnectOmnigateModalProps) {
  // Both buttons share this colour; the bold weight alone marks connecting as the main choice.
  const color = SharedConfig.Colors.primaryTextColor;
  return (
    <Dialog
      label={t('auth.connectYourOmnigate')}
      onBack={onClose}
      onTapOutside={onClose}
      contentStyle={styles.content}
      buttons={
        <>
          <TextButton
            text={t('common.dismissText')}
            textStyle={[styles.dismiss, { color }]}
            onPress={onDismiss}
          />
          <TextButton
            text={t('auth.connectNow')}
            textStyle={[styles.connect, { color }]}
            onPress={onConnect}
          />
        </>
      }
    >
      <StyledTextV2 h4>{t('auth.connectYourOmnigate')}</StyledTextV2>
      <StyledTextV2 h7>{t('auth.connectYourOmnigatModalContent', { schoolName })}</StyledTextV2>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  content: { gap: 15 },
  dismiss: { fontWeight: '400' },
  connect: { fontWeight: '700' },
});
