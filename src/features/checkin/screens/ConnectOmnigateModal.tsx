import { StyleSheet, View } from 'react-native';
import { schoolName } from '../../../core/config';
import { t } from '../../../i18n/t';
import { Backdrop } from '../../../kit/base/Backdrop';
import { Window } from '../../../kit/base/Window';
import { TextButton } from '../../../kit/notices/TextButton';
import { StyledTextV2 } from '../../../kit/StyledText';
import { SharedConfig } from '../../../kit/theme';

interface ConnectOmnigateModalProps {
  /** Asks again the next time. */
  onClose: () => void;
  onDismiss: () => void;
  onConnect: () => void;
}

export function ConnectOmnigateModal({ onClose, onDismiss, onConnect }: ConnectOmnigateModalProps) {
  const color = SharedConfig.Colors.primaryTextColor;
  return (
    <Window onRequestClose={onClose} aria-label={t('auth.connectYourOmnigate')}>
      <View style={styles.window}>
        <Backdrop color="rgba(0, 0, 0, 0.4)" onPress={onClose} />
        <View style={styles.card}>
          <StyledTextV2 h4>{t('auth.connectYourOmnigate')}</StyledTextV2>
          <StyledTextV2 h7>{t('auth.connectYourOmnigatModalContent', { schoolName })}</StyledTextV2>
          <View style={styles.buttons}>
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
          </View>
        </View>
      </View>
    </Window>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'center', padding: 20 },
  card: { gap: 15, padding: 20, borderRadius: 8, backgroundColor: 'white' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 20 },
  dismiss: { fontWeight: '400' },
  connect: { fontWeight: '700' },
});
