/*
 * Lets a parent type the one-time code sent to their mobile number, or ask for another. The screen
 * is layout alone: useOtp supplies the digits to show, the submit and resend handlers, the sending
 * flag and the toast.
 */
import { StyleSheet, View } from 'react-native';
import { useGuard } from '../../../frame/useGuard';
import { t } from '../../../i18n/t';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { OtpComp } from '../../../kit/forms/OtpComp';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { StyledTextV2 } from '../../../kit/StyledText';
import { useOtp } from './useOtp';
import { PanelPage } from './PanelPage';
import { TextLink } from './TextLink';

export default function OtpScreen() {
  // Runs before the rest of the screen's hooks and, like them, on each render, so it must stay
  // outside any condition.
  useGuard('Otp:view');
  const { lastDigits, handleOtpSubmit, sendOtp, isSending, toast } = useOtp();
  return (
    <PanelPage title={t('common.verifyMobileNumber')}>
      <View style={styles.body}>
        <CustomKeyboard>
          <StyledTextV2 h7 style={styles.text}>
            {t('common.verifyMobileNumberDesc', { mobileLastFourDigit: lastDigits })}
          </StyledTextV2>
          <StyledTextV2 h6 style={styles.label}>
            {t('common.enterOTP')}
          </StyledTextV2>
          <OtpComp onOtpSubmit={handleOtpSubmit} />
          <TextLink name={t('common.resendOtp')} disabled={isSending} onPress={sendOtp} />
        </CustomKeyboard>
      </View>
      {toast && <ToastMessage {...toast} />}
    </PanelPage>
  );
}

/**
 * The padding belongs to the body and not to the panel, so the toast, which is a sibling of the
 * body, is not inset by it.
 */
const styles = StyleSheet.create({
  body: { flex: 1, padding: 20 },
  text: { lineHeight: 22 },
  label: { marginTop: 24, marginBottom: 12 },
});
