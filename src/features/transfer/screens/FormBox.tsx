/*
 * Holds what the two account forms share: a titled frame, a bank dropdown and the note under the
 * account number. `BankChoice` gives the dropdown a loader that dispatches `findAllBanks`, but the
 * banks themselves come in through the props, so the caller decides which ones are offered.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { OVDropdown } from '../../../kit/forms/OVDropdown';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { useAppDispatch } from '../../../state/store';
import { findAllBanks } from '../actions/withdrawals';
import type { BankBicCode } from '../types';
import { factStyles } from './factStyles';

interface FormBoxProps {
  title: string;
  desc: string;
  children: ReactNode;
}

/** The frame of one account's form. */
export const FormBox = ({ title, desc, children }: FormBoxProps) => (
  <View style={styles.box} role="group" aria-label={title}>
    <View style={styles.head}>
      <StyledText role="heading" style={styles.title}>
        {title}
      </StyledText>
      <StyledText style={styles.note}>{desc}</StyledText>
    </View>
    {children}
  </View>
);

interface BankChoiceProps {
  banks: BankBicCode[];
  chosen?: BankBicCode;
  /**
   * Gets undefined when the parent takes the choice back.
   */
  onChoose: (bank?: BankBicCode) => void;
  isMandatory?: boolean;
  message?: string;
}

export function BankChoice({ banks, chosen, onChoose, isMandatory, message }: BankChoiceProps) {
  const dispatch = useAppDispatch();
  // Each option carries its whole bank, so a pick needs no lookup by name. `map` makes a new
  // array, and so the row added below doesn't touch the caller's `banks`: three banks give three
  // rows, or four once an optional choice is made.
  const options: { name: string; bank?: BankBicCode }[] = banks.map(bank => ({
    name: bank.bankName ?? '',
    bank,
  }));
  // Where none is needed, a choice can be taken back.
  if (!isMandatory && chosen) options.unshift({ name: t('common.selectBank') });
  // The selected option is found by ID, since the options are rebuilt at each render and `chosen`
  // may be another object for the same bank. The row for taking back has no bank, hence
  // `bank?.ID`.
  return (
    <View>
      <StyledText isMandatory={isMandatory} style={factStyles.label}>
        {t('common.bank')}
      </StyledText>
      <OVDropdown
        placeholder={t('common.selectBank')}
        placeHolderasText
        options={options}
        selectedOption={chosen && options.find(({ bank }) => bank?.ID === chosen.ID)}
        handleChange={({ bank }) => onChoose(bank)}
        load={() => dispatch(findAllBanks())}
      />
      {message && <FormErrorMessageLabel field={t('common.bank')} errorMessage={message} />}
    </View>
  );
}

export const OmitDashes = () => (
  <StyledText style={styles.note}>{t('transferAndWithdraw.omitInAccNo')}</StyledText>
);

const { neutral } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  box: { gap: 16, padding: 16, borderWidth: 1, borderRadius: 8, borderColor: '#d5d5d5' },
  head: { gap: 4 },
  title: { ...baseStylesV2.font.h6, color: neutral.darkestGrey },
  note: { ...baseStylesV2.font.h10, color: neutral.darkGrey },
});
