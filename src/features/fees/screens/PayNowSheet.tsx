/*
 * Leads through a PayNow payment in one sheet with two contents: first the list of open invoices
 * with a running total, then PayNowCode with the code to pay by. All state lives in page.payNow:
 * isOpen shows the sheet, ticks change the total, pay asks for the code, and isPaying swaps the
 * list for the code. The component adds the spoken total and chooses what closing means in each of
 * the two steps.
 */
import { useEffect, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getChildName } from '../../../core/children';
import { t } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { say } from '../../../kit/base/spoken';
import { changeUnderFinger } from '../../../kit/base/tapTail';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Icon } from '../../../kit/Icon';
import { AlertText } from '../../../kit/notices/AlertText';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { activeRelation } from '../../../state/selectors';
import { useAppSelector } from '../../../state/store';
import { money } from '../money';
import { billDates, isCredit } from '../statement';
import type { StatementOfAccount } from '../types';
import { AmountRow } from './AmountRow';
import { BillCard } from './BillCard';
import { PayNowCode } from './PayNowCode';
import { Toast } from './Toast';
import type { StatementPage } from './useStatement';
import { sign } from '../../../kit/base/screenReader';

interface Props {
  /**
   * Supplies the payment's state and opens the invoices' documents.
   */
  page: StatementPage;
  /**
   * Read for the two balances and the due date in the summary. The amount to pay comes from
   * payNow.total instead, which follows the ticks.
   */
  statement: StatementOfAccount;
}

/** Which invoices to pay, and then the code to pay them by. */
export function PayNowSheet({ page, statement }: Props) {
  const { payNow } = page;
  // pending may hold credits too; the list leaves them out, as they are nothing to pay. Its keys
  // are places in the filtered list, while a tick is looked up by documentNo, so lines with the
  // same number show the same tick.
  const { isPaying, pending } = payNow;
  // Runs on mount and whenever the sheet swaps its content, in the layout phase, so before the
  // parent sees the new buttons where the old ones were. The function is itself the effect, so
  // anything it returns is taken by React as the clean-up.
  useLayoutEffect(changeUnderFinger, [isPaying]);
  const title = t(`statementOfAccounts.${isPaying ? 'payNowPayment' : 'paymentViaPayNow'}`);
  const child = useAppSelector(activeRelation);
  // True while the list is in view. It turns false for the code and true again on the way back,
  // which makes the effect below speak the total once more.
  const isChoosing = payNow.isOpen && !isPaying;
  // Formatted here once, so that the amount spoken and the amount in the foot are the same text.
  const total = money(payNow.total);
  // Speaks the total when the list appears and whenever its text changes: if a tick takes it from
  // 120 to 200, the new sum is heard without moving to the foot. Depending on the text and not on
  // the ticks avoids repeating an unchanged amount.
  useEffect(() => {
    if (isChoosing) say(`${t('statementOfAccounts.totalPayable')} ${total}`);
  }, [isChoosing, total]);
  // Serves both the back action and the close button. In the code step they end the payment, in
  // the list they hide the sheet. The Cancel button calls hide directly because it is drawn in the
  // list step alone.
  const close = isPaying ? payNow.endPayment : payNow.hide;
  return (
    <Sheet
      visible={payNow.isOpen}
      onBack={close}
      isTall
      ownScroll
      backdropColor={baseStylesV2.baseColor.neutral.darkGrey}
      label={title}
    >
      <View style={styles.head}>
        <View {...sign('PayNow')} style={styles.mark}>
          <StyledText style={styles.markText}>PAY</StyledText>
          <StyledText style={styles.markText}>NOW</StyledText>
        </View>
        <View style={styles.words}>
          <StyledText role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </StyledText>
          {child && <StyledText style={styles.child}>{getChildName(child)}</StyledText>}
        </View>
        <Touch label="Close" style={styles.close} onPress={close}>
          <Icon set="material" name="close" size={20} color={baseStyles.darkBlue} />
        </Touch>
      </View>
      {isPaying ? (
        <PayNowCode payNow={payNow} />
      ) : (
        <>
          <View style={styles.summary}>
            <AmountRow
              label={t('statementOfAccounts.currentCdaLabel')}
              value={money(statement.currentStatementBalanceCDA)}
            />
            <AmountRow
              label={t('statementOfAccounts.currentNonCdaLabel')}
              value={money(statement.currentStatementBalanceNonCDA)}
            />
            <AmountRow
              label={`${t('statementOfAccounts.paymentDueDate')}:`}
              value={billDates(statement.history?.[0]?.date).due}
            />
          </View>
          {payNow.isOutdated && (
            <AlertText style={styles.outdated}>{t('statementOfAccounts.billsHaveChanged')}</AlertText>
          )}
          <ScrollView tabIndex={0} style={styles.list}>
            {pending
              .filter(document => !isCredit(document))
              .map((document, place) => (
                <BillCard
                  key={place}
                  document={document}
                  amount={money(document.outStandingAmount)}
                  isTicked={payNow.isTicked(document.documentNo)}
                  onTick={() => payNow.tick(document)}
                  onOpen={() => page.showPendingDocument(document.url)}
                />
              ))}
            {!pending.length && (
              <StyledText style={styles.empty}>
                {t('statementOfAccounts.documentsAreNotAvailable')}
              </StyledText>
            )}
          </ScrollView>
          <View style={styles.foot}>
            <AmountRow isBold label={t('statementOfAccounts.totalPayable')} value={total} />
            <CommonButton
              type="primary"
              textBold
              name={t('statementOfAccounts.proceedToPayment')}
              disabled={!payNow.canPay}
              handleClick={payNow.pay}
            />
            <CommonButton type="secondary" textBold name={t('common.cancel')} handleClick={payNow.hide} />
          </View>
        </>
      )}
      <Toast toast={payNow.toast} />
    </Sheet>
  );
}

const { neutral, status } = baseStylesV2.baseColor;

/**
 * The list takes the height that the summary and the foot leave over and scrolls by itself, so the
 * total and the pay button stay in view however many invoices there are. This goes with ownScroll
 * on the sheet.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  mark: { paddingHorizontal: 6, paddingVertical: 3, borderRadius: 6, backgroundColor: neutral.purple },
  markText: { ...baseStylesV2.font.h11, lineHeight: 12, color: neutral.white },
  words: { flex: 1 },
  title: { ...baseStylesV2.font.h4, color: neutral.darkestGrey },
  child: { ...baseStylesV2.font.h8, color: neutral.darkGrey },
  close: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: neutral.lighterGrey,
  },
  summary: { gap: 8, padding: 16, backgroundColor: neutral.lightestGrey },
  outdated: { padding: 16, ...baseStylesV2.font.h8, color: status.error },
  list: { flex: 1, paddingHorizontal: 16 },
  empty: { padding: 24, textAlign: 'center', ...baseStylesV2.font.h8, color: neutral.darkGrey },
  foot: { gap: 12, padding: 16, borderTopWidth: 0.3, borderColor: status.draft },
});
