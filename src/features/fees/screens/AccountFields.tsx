/*
 * Draws the inputs for the account in a GIRO application: bank, account number, holder's name and
 * phone number. It keeps no state of its own. Values and messages come from the page, and each
 * edit goes back through page.change as a partial record, so the page decides what is stored. The
 * kind of application picks the labels, the order of name and number, and whether the child's name
 * and birth certificate are shown below.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { Field } from '../../../kit/forms/Field';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { OVDropdown } from '../../../kit/forms/OVDropdown';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { COUNTRY_CODE, onlyDigits } from '../giroEntries';
import type { GiroFormPage } from './useGiroForm';

/** The account, who holds it, and for a CDA of the child's own also the child. */
export function AccountFields({ page }: { page: GiroFormPage }) {
  const { entries, messages, change } = page;
  const { isCDA, isSibling } = page.kind;
  // The dropdown shows name, while the whole bank rides along so that a choice can hand the record
  // itself to change. A bank without a name stays in the list with an empty label.
  const banks = page.banks.map(bank => ({ name: bank.bankName ?? '', bank }));
  // Built ahead of the layout because its place depends on the kind: a CDA reads number, hint,
  // name; the others read name, number. Both orders are arrays, which is why these elements carry
  // keys.
  const number = (
    <Field
      key="number"
      label={isCDA ? t('giro.childDevelopmentAccountNumber') : `${t('giro.bankAccountNumber')}*`}
      keyboardType="numeric"
      value={entries.accountNo}
      onChangeText={text => change({ accountNo: onlyDigits(text) })}
      message={messages.accountNo}
    />
  );
  const name = (
    <Field
      key="name"
      label={`${t(isCDA ? 'giro.trusteeCDAName' : 'giro.applicantName')}*`}
      value={entries.name}
      onChangeText={text => change({ name: text })}
      message={messages.name}
    />
  );
  // The wrappers in banks are new on each render, so the chosen option is found by the bank's ID
  // and not by identity.
  return (
    <>
      <View>
        <OVDropdown
          placeholder="Bank Name*"
          options={banks}
          selectedOption={banks.find(({ bank }) => bank.ID === entries.bank?.ID)}
          handleChange={({ bank }) => change({ bank })}
          load={page.loadBanks}
        />
        {messages.bank && <FormErrorMessageLabel field="Bank Name" errorMessage={messages.bank} />}
      </View>
      {isCDA
        ? [
            number,
            <StyledText key="hint" style={styles.hint}>
              {t('giro.omitDash')}
            </StyledText>,
            name,
          ]
        : [name, number]}
      <View>
        <StyledText isMandatory style={styles.label}>
          {t(isCDA ? 'giro.trusteesContactNo' : 'giro.applicantContactNo')}
        </StyledText>
        <View style={styles.phone}>
          <StyledText style={styles.code}>{COUNTRY_CODE}</StyledText>
          <View style={styles.number}>
            <Field
              label={t('accountAndSettings.contactNumber')}
              keyboardType="numeric"
              value={entries.phone}
              onChangeText={text => change({ phone: onlyDigits(text) })}
              message={messages.phone}
            />
          </View>
        </View>
      </View>
      {isCDA && !isSibling && (
        <>
          <ReadOnly label={t('giro.childCdaName')} value={page.childName} />
          <ReadOnly label={t('giro.childBC')} value={page.childBC} />
        </>
      )}
    </>
  );
}

const ReadOnly = ({ label, value }: { label: string; value: string }) => (
  <View>
    <StyledText isMandatory style={styles.label}>
      {label}
    </StyledText>
    <StyledText style={styles.value}>{value}</StyledText>
  </View>
);

const { neutral, status } = baseStylesV2.baseColor;

/**
 * With flex-start the country code stays where it is when a message makes the field beside it
 * taller.
 */
const styles = StyleSheet.create({
  label: { ...baseStylesV2.font.h10, color: neutral.darkGrey },
  hint: { ...baseStylesV2.font.h10, color: neutral.darkGrey },
  phone: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  code: { paddingTop: 34, ...baseStylesV2.font.h7, color: status.draft },
  number: { flex: 1 },
  value: { paddingVertical: 8, ...baseStylesV2.font.h7, color: neutral.darkestGrey },
});
