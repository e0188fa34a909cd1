/*
 * Shows one refund account as a read-only card: an icon for its status, a title for its kind, and
 * its number with the bank's name. It draws from its props alone and takes the account, its number
 * and its bank as possibly absent.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { AppConstants } from '../../../core/constants/app';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import type { RefundAccount } from '../types';

const { neutral, status } = baseStylesV2.baseColor;

/** An account that the child has already. */
export function AccountCard({ account, isCda }: { account?: RefundAccount; isCda?: boolean }) {
  // PENDING is the one status with the warning icon; any other, or no account, takes the success
  // icon. Number and bank share one line that is trimmed, so '123' without a bank gives '123' with
  // no trailing space.
  const isPending = account?.status === AppConstants.PENDING;
  return (
    <View style={styles.card}>
      <Icon
        set="material"
        name={isPending ? 'pending' : 'check-circle'}
        size={24}
        color={isPending ? status.warning : status.success}
      />
      <View style={styles.words}>
        <StyledText style={styles.title}>
          {t(isCda ? 'transferAndWithdraw.cdaAccount' : 'transferAndWithdraw.nonCdaAccount')}
        </StyledText>
        <StyledText style={styles.text}>
          {`${account?.payerAccountNumber ?? ''} ${account?.bankBicCode?.bankName ?? ''}`.trim()}
        </StyledText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: neutral.navy,
  },
  words: { flex: 1, gap: 4 },
  title: { ...baseStylesV2.font.h6, color: neutral.darkestGrey },
  text: { ...baseStylesV2.font.h8, color: neutral.darkGrey },
});
