/*
 * Shows the GIRO accounts of one kind, CDA or not, as cards that unfold to offer what can be done
 * with each. A card works out from the account, its fellow accounts and the page's card state
 * whether it is locked, whether it is open and which actions it has. The rules for this are in the
 * accounts module; here they are turned into buttons, and each tap goes back to the page. Since
 * open cards and choices are kept in the page, a card can be drawn anew without losing them.
 */
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '../../../core/constants/app';
import { ownWord } from '../../../core/text';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { OVDropdown } from '../../../kit/forms/OVDropdown';
import { Icon, type IconProps } from '../../../kit/Icon';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { cardKey, isKnownStatus, isLocked, optionsOf } from '../accounts';
import type { BankAccount } from '../types';
import { BankTiles } from './BankTiles';
import { MissingCertificate } from './MissingCertificate';
import type { GiroPage } from './useGiroSetup';
import { sign } from '../../../kit/base/screenReader';

interface Props {
  page: GiroPage;
  isCDA: boolean;
  /**
   * Accounts of this one kind. Each card gets the whole list too, as locks and options depend on
   * the others.
   */
  accounts: BankAccount[];
}

/** The accounts of one kind, a card each; one empty card where there is none. */
export const GiroGroup = ({ accounts, ...props }: Props) =>
  (accounts.length ? accounts : [undefined]).map(account => (
    <AccountCard key={account?.ID ?? 0} account={account} accounts={accounts} {...props} />
  ));

/**
 * Without an account this is the empty card, from which a first application can start. Many lines
 * below therefore allow for undefined.
 */
function AccountCard({ page, isCDA, accounts, account }: Props & { account?: BankAccount }) {
  const { cards } = page;
  const locked = !!account && isLocked(account, accounts);
  // A lock wins over the page's list of open cards: a card listed there still stays shut while it
  // is locked.
  const isOpen = !locked && cards.open.includes(cardKey(isCDA, account));
  const options = optionsOf(account, accounts, cards, isCDA);
  // Takes three forms: a string is a state such as loading for the empty list, an array holds the
  // accounts to choose from, and anything else shows nothing.
  const offered = page.offered(isCDA);
  // Follows the status alone and puts the red line in the head, even on a closed card. The details
  // of the issue depend on options.isRejected instead, and on the card being open.
  const isRejected = account?.status === AppConstants.REJECTED;
  const bank = account?.bankBicCode?.bankName ?? '';

  // The head shows one of two lines: the rejection, or the account number with its bank. The
  // number is hidden while this kind is being changed: with cards.changing true, CDA cards drop it
  // and the others keep it. A status without an icon of its own is written out in words. A locked
  // card has no arrow and leaves aria-expanded undefined, so it isn't announced as something that
  // unfolds. In the offer, submit waits for a choice and is disabled while one is being sent.
  return (
    <View style={styles.group}>
      <Touch
        disabled={locked}
        aria-expanded={locked ? undefined : isOpen}
        onPress={() => page.tapCard(isCDA, account)}
        style={[styles.card, isOpen && { borderColor: SharedConfig.Colors.primaryColor }]}
      >
        <View style={styles.head}>
          <StatusIcon status={account?.status} />
          <View style={styles.words}>
            <StyledText style={styles.title}>{isCDA ? 'CDA (Optional)' : 'Non-CDA (Mandatory)'}</StyledText>
            {isRejected && <StyledText style={styles.rejected}>Giro set up rejected</StyledText>}
            {!isRejected && !!account?.payerAccountNumber && cards.changing !== isCDA && (
              <StyledText style={styles.text}>{`${account.payerAccountNumber} ${bank}`.trim()}</StyledText>
            )}
            {!!account?.status && !isKnownStatus(account.status) && (
              <StyledText style={styles.text}>{ownWord(account.status)}</StyledText>
            )}
          </View>
          {!locked && (
            <Icon
              set="material"
              name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
              size={25}
              color={baseStyles.darkBlue}
            />
          )}
        </View>
        {isOpen && options.isRejected && (
          <View style={styles.issue}>
            <StyledText style={styles.title}>{t('giro.issueWithGiro')}</StyledText>
            <Detail label={t('giro.accountNo')} value={account?.payerAccountNumber} />
            <Detail label={t('common.bank')} value={bank} />
            <Detail label={t('common.reason')} value={account?.remarks} />
          </View>
        )}
      </Touch>

      {isOpen && (
        <>
          {options.canChange && (
            <CommonButton
              type="primary"
              name={t('common.changeAccount')}
              handleClick={() => page.changeAccount(isCDA)}
            />
          )}
          {options.lacksCertificate && page.child && account && (
            <MissingCertificate child={page.child} account={account.ID} />
          )}
          {options.hasForm && (
            <>
              <CommonButton
                type="primary"
                name={t('giro.downloadGiroForm')}
                handleClick={() => page.setForm(account?.ID)}
              />
              <StyledText style={[styles.text, styles.centred]}>
                {t('giro.submitGiroApplicationLabel')}
              </StyledText>
            </>
          )}
          {options.hasBanks && (
            <BankTiles
              isOnline={page.isOnline}
              onBank={() => page.pressBank(isCDA)}
              onOtherBanks={() => page.pressOtherBanks(isCDA)}
            />
          )}
          {options.canResubmit && (
            <CommonButton
              type="primary"
              name={t('giro.resubmitGiroApplication')}
              handleClick={() => page.resubmit(isCDA)}
            />
          )}
          {typeof offered === 'string' && <EmptyList state={offered} onRetry={page.askAgain} />}
          {Array.isArray(offered) && (
            <View style={styles.offer}>
              <OVDropdown
                placeholder={t('giro.associatedAccount')}
                options={offered}
                selectedOption={page.chosen}
                handleChange={page.choose}
              />
              <CommonButton
                type="primary"
                name={t('common.submit')}
                disabled={!page.chosen || page.isSubmitting}
                handleClick={page.submit}
              />
            </View>
          )}
        </>
      )}
    </View>
  );
}

/**
 * A missing value leaves the caption standing with nothing beneath it.
 */
const Detail = ({ label, value }: { label: string; value?: string }) => (
  <View>
    <StyledText style={styles.caption}>{label}</StyledText>
    <StyledText style={styles.text}>{value}</StyledText>
  </View>
);

const { neutral, status: colours } = baseStylesV2.baseColor;
/**
 * Shared by rejected and cancelled, which look the same; only their labels tell them apart.
 */
const attention: IconProps = { set: 'material', name: 'error', color: colours.error };

/**
 * Keyed by the status as it comes with the account. The labels are for screen readers, since the
 * icon carries no text.
 */
const icons: Record<string, { icon: IconProps; label: string }> = {
  [AppConstants.PENDING]: {
    icon: { set: 'material', name: 'schedule', color: colours.warning },
    label: 'Pending',
  },
  [AppConstants.APPROVED]: {
    icon: { set: 'material', name: 'check-circle', color: colours.success },
    label: 'Approved',
  },
  [AppConstants.REJECTED]: { icon: attention, label: 'Rejected' },
  [AppConstants.CANCELLED]: { icon: attention, label: 'Cancelled' },
};

/**
 * The box keeps its size without an icon, so titles line up from card to card. It gets a spoken
 * label just when there is an icon to describe.
 */
function StatusIcon({ status }: { status?: string }) {
  // Checks own keys only. A plain lookup would also find inherited names: "constructor" would give
  // a function where an entry is expected.
  const known = status && Object.hasOwn(icons, status) ? icons[status] : undefined;
  return (
    <View {...(known && sign(known.label))} style={styles.icon}>
      {known && <Icon {...known.icon} size={baseStyles.icon2XSmallWidth} />}
    </View>
  );
}

/**
 * The icon's box is as wide as the icon is drawn, both from icon2XSmallWidth. The card's grey
 * border gives way to the primary colour while it is open, as that style comes later in the array.
 */
const styles = StyleSheet.create({
  group: { gap: 12 },
  card: { padding: 16, borderWidth: 1, borderRadius: 8, borderColor: 'rgb(151, 151, 151)' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: baseStyles.icon2XSmallWidth, height: baseStyles.icon2XSmallWidth },
  words: { flex: 1, gap: 4 },
  title: { ...baseStylesV2.font.h6, color: neutral.darkestGrey },
  text: { ...baseStylesV2.font.h8, color: neutral.darkGrey },
  caption: { ...baseStylesV2.font.h10, color: neutral.darkGrey },
  rejected: { ...baseStylesV2.font.h8, color: colours.error },
  centred: { textAlign: 'center' },
  issue: { gap: 10, marginTop: 14 },
  offer: { gap: 16, padding: 16, backgroundColor: neutral.white },
});
