/*
 * Shows the PayNow code, a button to save it and the numbered steps for paying. What stands in the
 * code's place follows from payNow.code: undefined means that it is still loading, another empty
 * value that it failed, and anything else is the image's URI. A retry calls payNow.pay again.
 * Saving is disabled without a code and while an earlier save is running.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import type { usePayNow } from './usePayNow';
import { sign } from '../../../kit/base/screenReader';

/**
 * The order here is the order on the screen, and the numbers come from it: the entry at place 0
 * gets the number 1. Each name is also a translation key under statementOfAccounts.
 */
const steps = ['payNowStep1', 'payNowStep2', 'payNowStep3', 'payNowStep4'];

/** The code, which the parent saves and hands to the bank's own app. */
export const PayNowCode = ({ payNow }: { payNow: ReturnType<typeof usePayNow> }) => (
  <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
    <View style={styles.code}>
      {payNow.code ? (
        <Image source={{ uri: payNow.code }} style={styles.picture} {...sign('PayNow QR code')} />
      ) : (
        <EmptyList state={payNow.code === undefined ? 'loading' : 'failed'} onRetry={payNow.pay} />
      )}
    </View>
    <CommonButton
      type="primary"
      textBold
      name={t('statementOfAccounts.saveQRCode')}
      disabled={!payNow.code || payNow.isSaving}
      handleClick={payNow.save}
    />
    {steps.map((step, place) => (
      <View key={step} style={styles.step}>
        <View style={styles.count}>
          <StyledText style={styles.number}>{place + 1}</StyledText>
        </View>
        <StyledText style={styles.text}>{t(`statementOfAccounts.${step}`)}</StyledText>
      </View>
    ))}
  </ScrollView>
);

const { neutral } = baseStylesV2.baseColor;
/**
 * Side of the square code and height of the box around it, so the steps below don't move when the
 * picture replaces the loading notice.
 */
const PICTURE = 214;

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16, paddingBottom: 90 },
  code: { height: PICTURE, alignItems: 'center', justifyContent: 'center' },
  picture: { width: PICTURE, height: PICTURE },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  count: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: neutral.darkGrey,
  },
  number: { fontFamily: baseStyles.latoBold, fontSize: baseStylesV2.fontSize.size14, color: neutral.white },
  text: { flex: 1, ...baseStylesV2.font.h8, color: neutral.darkestGrey },
});
