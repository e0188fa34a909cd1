/*
 * Heads a tab with its balance. On the outstanding tab that is the latest statement's balance with
 * the GIRO status, the PayNow button where it is enabled, and three further rows when expanded;
 * otherwise it is the ongoing period's total, starred as not final. PaymentStatus turns the page's
 * giroStatus into an icon and words through the looks table, and can lead on to GiroSetup. Whether
 * the details are expanded is the page's state, which the round button toggles.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { brand } from '../../../core/config';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Icon, type IconProps } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { money } from '../money';
import { billDates, SOA_CONSTANTS } from '../statement';
import type { StatementOfAccount } from '../types';
import { AmountRow } from './AmountRow';
import { TAB, type StatementPage } from './useStatement';

interface Props {
  page: StatementPage;
  statement: StatementOfAccount;
}

/** The balance over a tab's bills. */
export function StatementSummary({ page, statement }: Props) {
  // Any tab but the outstanding one is treated as unbilled, so a further tab would need a case of
  // its own here.
  const isBill = page.tab === TAB.OUTSTANDING;
  // The first entry of history is taken as the latest statement, so this relies on the newest
  // standing first. Without a history or an ongoing period billDates receives undefined. The due
  // date is used for a bill alone.
  const dates = billDates((isBill ? statement.history?.[0] : statement.onGoing)?.date);
  return (
    <>
      <View style={styles.panel}>
        <StyledText style={styles.title}>
          {t(isBill ? 'statementOfAccounts.latestStatement' : 'statementOfAccounts.unBilledBalance')}
        </StyledText>
        <StyledText style={styles.balance}>
          {isBill ? money(statement.currentStatementBalance) : `${money(statement.onGoing?.totalDue)}*`}
        </StyledText>
        {isBill ? (
          <StyledText style={styles.note}>{t('statementOfAccounts.asOf', { date: dates.asOf })}</StyledText>
        ) : (
          <>
            <StyledText style={styles.note}>
              {`*${t('statementOfAccounts.finalAmountPayableReflectedOn')}`}
            </StyledText>
            <StyledText style={styles.note}>{dates.asOf}</StyledText>
          </>
        )}
        {isBill && <PaymentStatus status={page.giroStatus} />}
        {isBill && page.isPayNowEnabled && (
          <CommonButton
            type="primary"
            textBold
            buttonHeight={baseStyles.searchBtnHeight}
            name={t('statementOfAccounts.paymentViaPayNow')}
            handleClick={page.payNow.open}
          />
        )}
        <Touch
          label={page.isExpanded ? 'Hide details' : 'Show details'}
          aria-expanded={page.isExpanded}
          onPress={page.toggleExpanded}
          style={styles.toggle}
        >
          <Icon
            set="material"
            name={page.isExpanded ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
            size={25}
            color={baseStyles.darkBlue}
          />
        </Touch>
      </View>
      {isBill && page.isExpanded && (
        <View style={styles.parts}>
          <AmountRow
            label={t('statementOfAccounts.currentNonCdaLabel')}
            value={money(statement.currentStatementBalanceNonCDA)}
          />
          <AmountRow
            label={t('statementOfAccounts.currentCdaLabel')}
            value={money(statement.currentStatementBalanceCDA)}
          />
          <AmountRow label={`${t('statementOfAccounts.paymentDueDate')}:`} value={dates.due} />
        </View>
      )}
    </>
  );
}

interface Look {
  /**
   * Last part of a translation key: "paid" is looked up as statementOfAccounts.paid.
   */
  text: string;
  /**
   * Needs no size, as PaymentStatus sets 20 after spreading these props and would override one
   * given here.
   */
  icon: IconProps;
  isBold?: boolean;
  /** Leads to where GIRO is set up. */
  isLink?: boolean;
}

const { darkRed, parrotGreen } = baseStyles;
/**
 * Shared by the two looks that ask the parent to set up GIRO.
 */
const missing: IconProps = { set: 'ant', name: 'exclamation-circle', color: darkRed };

/**
 * Keyed by the status that the page reports. A status without an entry shows neither icon nor
 * words, so a new one stays invisible until it is added here. The texts are bare key endings and
 * the flags are off when left out.
 */
const looks: Record<string, Look> = {
  [SOA_CONSTANTS.NO_GIRO_SETUP]: { text: 'noGiroSetup', icon: missing, isBold: true, isLink: true },
  [SOA_CONSTANTS.NO_ACTIVE_GIRO_SETUP]: {
    text: 'noActiveGiroSetup',
    icon: missing,
    isBold: true,
    isLink: true,
  },
  [SOA_CONSTANTS.PENDING]: {
    text: 'giroDeductionInProgress',
    icon: { set: 'material', name: 'schedule', color: baseStylesV2.baseColor.status.warning },
  },
  [SOA_CONSTANTS.PAYMENT_DEDUCTED_VIA_GIRO]: {
    text: 'paymentWillBeDeductedViaGiro',
    icon: { set: 'material', name: 'info-outline', color: parrotGreen },
  },
  [SOA_CONSTANTS.PAID]: {
    text: 'paid',
    icon: { set: 'material', name: 'check-circle', color: parrotGreen },
    isBold: true,
  },
  [SOA_CONSTANTS.PAYMENT_DEDUCTION_FAILED]: {
    text: 'paymentDeductionFailed',
    icon: { set: 'material', name: 'error', color: darkRed },
  },
};

/**
 * Draws one of three things: an empty strip for a status without a look, a link to the GIRO setup,
 * or plain words, which for a pending deduction are followed by the brand's advice.
 */
function PaymentStatus({ status = '' }: { status?: string }) {
  const navigation = useNavigation();
  // hasOwn makes sure that a status equal to an inherited name, such as "toString", counts as
  // having no look.
  const look = Object.hasOwn(looks, status) ? looks[status] : undefined;
  // The strip keeps its minimum height of 22 and its margins, so the button below hardly moves
  // when a status arrives.
  if (!look) return <View style={styles.status} />;

  // Built once, because the link and the plain row differ in their wrapper and not in their
  // content.
  const words = (
    <>
      <Icon {...look.icon} size={20} />
      <StyledText
        style={[
          styles.statusText,
          look.isBold && styles.bold,
          look.isLink && [styles.link, { color: SharedConfig.Colors.primaryColor }],
        ]}
      >
        {t(`statementOfAccounts.${look.text}`)}
      </StyledText>
    </>
  );
  // The whole row, icon included, is the link, which makes it easier to hit than the words alone.
  // Returning here also means that a look with isLink can't show the advice below.
  if (look.isLink) {
    return (
      <Touch role="link" style={styles.status} onPress={() => navigation.navigate('GiroSetup')}>
        {words}
      </Touch>
    );
  }
  // The advice stands outside the row, so it gets a line of its own beneath the icon and words.
  // Its text is chosen by brand.paymentAdvice, which must be a key under statementOfAccounts.
  return (
    <>
      <View style={styles.status}>{words}</View>
      {status === SOA_CONSTANTS.PENDING && (
        <StyledText style={styles.advice}>{t(`statementOfAccounts.${brand.paymentAdvice}`)}</StyledText>
      )}
    </>
  );
}

const { neutral } = baseStylesV2.baseColor;
/**
 * Diameter of the round button that straddles the panel's lower edge. At 30, its bottom of -15
 * leaves half of it hanging out. The panel's padding of 30 covers the 15 inside and leaves 15 free
 * above them; the margin of 15 + 6 = 21 clears the hanging half and adds a gap of 6.
 */
const TOGGLE = 30;

/**
 * The panel's zIndex of 1 keeps the hanging half of the button above whatever is drawn after the
 * panel, such as the detail rows.
 */
const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    gap: 6,
    paddingTop: 20,
    paddingHorizontal: 20,
    paddingBottom: TOGGLE,
    marginBottom: TOGGLE / 2 + 6,
    backgroundColor: neutral.white,
    zIndex: 1,
  },
  title: { ...baseStylesV2.font.h7, color: neutral.darkestGrey },
  balance: { ...baseStylesV2.font.h2, color: neutral.darkestGrey },
  note: { ...baseStylesV2.font.h8, color: neutral.darkGrey, textAlign: 'center' },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 22,
    marginVertical: 4,
  },
  statusText: { ...baseStylesV2.font.h8, color: neutral.darkGrey, flexShrink: 1 },
  bold: { fontFamily: baseStyles.latoBold },
  link: { textDecorationLine: 'underline' },
  advice: {
    ...baseStylesV2.font.h10,
    fontStyle: 'italic',
    color: neutral.darkGrey,
    textAlign: 'center',
  },
  toggle: {
    position: 'absolute',
    bottom: -TOGGLE / 2,
    width: TOGGLE,
    height: TOGGLE,
    borderRadius: TOGGLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: neutral.white,
    borderWidth: 0.3,
    borderColor: neutral.grey,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
  },
  parts: {
    gap: 8,
    paddingHorizontal: 20,
    paddingBottom: 12,
    borderBottomWidth: 0.3,
    borderColor: neutral.grey,
  },
});
