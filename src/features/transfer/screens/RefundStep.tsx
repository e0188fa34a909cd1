/*
 * Draws the first step of a withdrawal: the reason, the deposit, and the accounts it goes to.
 * `useRefundStep` supplies the entries, the choices and the actions, and the page hands that one
 * `form` to `Reason`, `Refund` and `Foot`. The button in the foot calls `form.next`, and the card
 * shown while `form.isAsking` is set leads on to `form.submit`. A second card guards the way back
 * when there is work to lose.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colorOpacity } from '../../../core/text';
import { t } from '../../../i18n/t';
import { useKeyboardShown } from '../../../kit/base/useKeyboardShown';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { InfoBox } from '../../../kit/cards/InfoBox';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { OVDropdown } from '../../../kit/forms/OVDropdown';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { goBack } from '../../../kit/NavigationUtils';
import { ModalCard } from '../../../kit/notices/ModalCard';
import { CustomButtonComponent } from '../../../kit/steps/CustomButtonComponent';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2, SharedConfig } from '../../../kit/theme';
import { accountInUse, depositOf } from '../refund';
import type { BankAccountInfo, WithdrawalDraft } from '../types';
import { AccountCard } from './AccountCard';
import { CdaForm, Paper } from './CdaForm';
import { factStyles } from './factStyles';
import { NonCdaForm } from './NonCdaForm';
import { RequestPage } from './RequestPage';
import { useRefundStep, type RefundForm } from './useRefundStep';
import type { WithdrawalPage } from './WithdrawSteps';

/** Why the child leaves, and where the deposit goes. */
export function RefundStep({ page }: { page: WithdrawalPage }) {
  const navigation = useNavigation();
  // Called once here and handed down, so that the fields in the body and the button in the foot go
  // by the same object.
  const form = useRefundStep(page);
  // Covers only the question before leaving; whether the question before sending is open is kept
  // by the form, as `isAsking`.
  const [isLeaving, setLeaving] = useState(false);
  // The refund part needs both. While either is missing, an `EmptyList` with the page's state and
  // a retry takes its place, but the reason above it can be seen already.
  const { draft, accounts } = page;
  // Runs straight from the back button when `form.hasWork()` is false. Otherwise that button only
  // opens the question, whose `primaryClick` then comes here.
  const leave = () => goBack(navigation);
  // What the two cards have in common. It is spread before their own props, so a prop written out
  // on a card wins over one from here.
  const question = {
    modalBackground: true,
    hasBorderRadius: true,
    cancelButtonColor: SharedConfig.Colors.primaryTextColor,
    confirmButton: t('common.proceed'),
  };

  return (
    <>
      <RequestPage
        title={t('transferAndWithdraw.withdrawRequest')}
        onBack={() => (form.hasWork() ? setLeaving(true) : leave())}
        step={1}
        stepTitle="Required Withdrawal Details"
        isReloading={page.isReloading}
        onRefresh={form.reload}
        foot={<Foot form={form} />}
      >
        <StyledText style={styles.text}>{t('transferAndWithdraw.selectReasonForWithdrawal')}</StyledText>
        <Reason form={form} />
        {draft && accounts ? (
          <Refund draft={draft} accounts={accounts} form={form} />
        ) : (
          <EmptyList state={page.state} onRetry={form.reload} />
        )}
      </RequestPage>
      <ModalCard
        {...question}
        modalVisible={form.isAsking}
        title={t('transferAndWithdraw.sendToEmail')}
        desc={t('transferAndWithdraw.withdrawalStep1Copy')}
        cancelButton={t('common.cancel')}
        primaryClick={form.submit}
        handleModal={form.setAsking}
      />
      <ModalCard
        {...question}
        modalVisible={isLeaving}
        title={t('transferAndWithdraw.leavePage')}
        desc={t('transferAndWithdraw.backConfirmationMsg')}
        cancelButton={t('common.backToDates')}
        primaryClick={leave}
        handleModal={setLeaving}
      />
    </>
  );
}

/**
 * Each option carries the whole reason, which goes to `form.setReason` as it is. A locked reason
 * disables the dropdown but stays on show, and the message for a missing one is there from the
 * start.
 */
function Reason({ form }: { form: RefundForm }) {
  const options = form.reasons.map(code => ({ name: code.description, code }));
  // Used when the list doesn't hold the current reason, for example while `form.reasons` is still
  // empty: a reason with ID 7 is then shown from `form.reason` itself. Once an option with ID 7 is
  // in the list, that option is taken.
  const chosen = form.reason && { name: form.reason.description, code: form.reason };
  return (
    <View>
      <OVDropdown
        placeholder={t('transferAndWithdraw.reasonForWithdrawal')}
        placeHolderStyle={factStyles.label}
        options={options}
        selectedOption={options.find(({ code }) => code.ID === form.reason?.ID) ?? chosen}
        handleChange={({ code }) => form.setReason(code)}
        load={form.loadChoices}
        disabled={form.isReasonLocked}
        isValueDisabled={form.isReasonLocked}
      />
      {!form.reason && (
        <FormErrorMessageLabel
          field={t('transferAndWithdraw.reasonForWithdrawal')}
          errorMessage={t('common.required')}
        />
      )}
    </View>
  );
}

interface RefundProps {
  draft: WithdrawalDraft;
  accounts: BankAccountInfo[];
  form: RefundForm;
}

/**
 * Shows the deposit, then either the accounts or a notice with the way to the GIRO setup. For each
 * kind of account `form.forms` decides between a form to fill and a card of the account in use; as
 * long as `form.forms` is undefined, both are cards. Papers listed in `forms.papers` follow after
 * these.
 */
function Refund({ draft, accounts, form }: RefundProps) {
  const navigation = useNavigation();
  // Accounts matter only for an amount above zero; at zero or below, the notice is shown instead.
  // `toFixed(2)` keeps two decimals, so 250 is shown as $250.00.
  const deposit = depositOf(draft);
  // Colours both the notice's border and, at an opacity of 0.15, its background.
  const { secondaryColor } = SharedConfig.Colors;
  return (
    <>
      <View style={styles.deposit}>
        <InfoBox
          title={t('transferAndWithdraw.refundedDeposit')}
          desc={`$${deposit.toFixed(2)}`}
          headerStyle={factStyles.label}
          descStyle={factStyles.value}
        />
        <StyledText style={styles.note}>{t('transferAndWithdraw.cdaNcdaNote')}</StyledText>
      </View>
      {deposit > 0 ? (
        <>
          {form.forms?.nonCda ? (
            <NonCdaForm form={form} />
          ) : (
            <AccountCard account={accountInUse(accounts, false)} />
          )}
          {form.forms?.cda ? (
            <CdaForm form={form} child={draft.child} />
          ) : (
            <AccountCard isCda account={accountInUse(accounts, true)} />
          )}
          {form.forms?.papers.map(name => (
            <Paper key={name} form={form} name={name} />
          ))}
        </>
      ) : (
        <View
          style={[
            styles.noRefund,
            { borderColor: secondaryColor, backgroundColor: colorOpacity(secondaryColor, 0.15) },
          ]}
        >
          <StyledText role="heading" style={styles.title}>
            {t('transferAndWithdraw.noRefundDeposit')}
          </StyledText>
          <StyledText style={styles.text}>{t('transferAndWithdraw.noRefundDepositDescCopy')}</StyledText>
          <CommonButton
            type="secondary"
            name={t('transferAndWithdraw.openGiroBtn')}
            handleClick={() => navigation.navigate('GiroSetup')}
          />
        </View>
      )}
    </>
  );
}

/**
 * The declaration is asked for only when at least one account form is open; with two cards there
 * is no checkbox. Whether the button works is up to `form.canGoOn` alone.
 */
function Foot({ form }: { form: RefundForm }) {
  const isTyping = useKeyboardShown();
  // Leaves the room to the fields while the keyboard is up. It comes after the hook, because React
  // needs the same hooks to run at each render. The tick is not lost when the foot goes, as
  // `isDeclared` belongs to the form.
  if (isTyping) return null;
  return (
    <>
      {(form.forms?.nonCda || form.forms?.cda) && (
        <View style={styles.declaration}>
          <Checkbox
            isChecked={form.isDeclared}
            iconColor={SharedConfig.Colors.primaryColor}
            label={t('transferAndWithdraw.verifyNote')}
            onChecked={() => form.setDeclared(!form.isDeclared)}
          />
          {!form.isDeclared && <FormErrorMessageLabel errorMessage={t('transferAndWithdraw.checkBoxCopy')} />}
        </View>
      )}
      <CustomButtonComponent
        type="primary"
        textBold
        name={t('common.next')}
        disabled={!form.canGoOn}
        handleClick={form.next}
      />
    </>
  );
}

const { neutral } = baseStylesV2.baseColor;

/**
 * `noRefund` has no colours of its own, since `Refund` adds them when it renders.
 */
const styles = StyleSheet.create({
  text: { ...baseStylesV2.font.h7, lineHeight: 22, color: neutral.darkestGrey },
  deposit: { gap: 8 },
  note: { ...baseStylesV2.font.h10, color: neutral.darkGrey },
  noRefund: { gap: 12, padding: 16, borderWidth: 1, borderRadius: 8 },
  title: { ...baseStylesV2.font.h6, color: neutral.darkestGrey },
  declaration: { gap: 4, paddingHorizontal: 20, paddingVertical: 12, backgroundColor: 'white' },
});
