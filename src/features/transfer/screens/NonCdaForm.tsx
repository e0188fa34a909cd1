/*
 * Draws the form for the account that is not a Child Development Account. Values come from
 * `form.entries.nonCda`, and each edit goes back as a partial change through `form.changeNonCda`.
 * Unlike in `CdaForm`, the fields are required from the start, so empty ones show their messages
 * at once.
 */
import { View } from 'react-native';
import { t } from '../../../i18n/t';
import { Field } from '../../../kit/forms/Field';
import { onlyDigits } from '../../fees/giroEntries';
import { BankChoice, FormBox, OmitDashes } from './FormBox';
import type { RefundForm } from './useRefundStep';

export function NonCdaForm({ form }: { form: RefundForm }) {
  // A name of blanks alone still counts as missing, as it is trimmed for the check but stored as
  // typed.
  const { bank, name, number } = form.entries.nonCda;
  // Takes only the end of the translation key, so searching the code for a full key won't lead
  // here.
  const missing = (isMissing: boolean, text: string) =>
    isMissing ? t(`transferAndWithdraw.${text}`) : undefined;
  return (
    <FormBox
      title={t('transferAndWithdraw.nonCdaAccDetails')}
      desc={t('transferAndWithdraw.fillAllFieldsForNonCda')}
    >
      <BankChoice
        banks={form.banks}
        chosen={bank}
        onChoose={choice => form.changeNonCda({ bank: choice })}
        isMandatory
        message={missing(!bank?.bankName, 'nonCDABankIsRequired')}
      />
      <Field
        required
        label={t('giro.applicantName')}
        placeholder={t('common.enterAccountName')}
        value={name}
        onChangeText={text => form.changeNonCda({ name: text })}
        message={missing(!name.trim(), 'nonCDAAccountNameIsRequired')}
      />
      <View>
        <Field
          required
          label={t('common.bankAccountNumber')}
          placeholder={t('common.enterBankAccNo')}
          keyboardType="numeric"
          value={number}
          onChangeText={text => form.changeNonCda({ number: onlyDigits(text) })}
          message={missing(!number, 'nonCDAAccountNumberIsRequired')}
        />
        <OmitDashes />
      </View>
    </FormBox>
  );
}
