/*
 * Edits a phone number as two values of one form: the calling code, chosen from the store's
 * `countryCodes`, and the digits, typed beside it. Both go straight into the caller's form, which
 * also holds the rules. The problem shown under the shared label is that of `mobilePhone`.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { OVDropdown } from '../../../kit/forms/OVDropdown';
import { baseStyles } from '../../../kit/theme';
import { useAppSelector } from '../../../state/store';
import type { GuardianContactForm } from '../wizard';
import type { Form } from '../useForm';
import { Input, Labelled } from './Field';

/**
 * Counts the digits of the number alone, without the calling code.
 */
const LONGEST = 12;

interface PhoneFieldProps {
  form: Form<GuardianContactForm>;
  label: string;
}

/** A number and its calling code. */
export function PhoneField({ form, label }: PhoneFieldProps) {
  const codes = useAppSelector(state => state.countryCodes);
  // The dropdown works with `name`, so the code serves as both the shown text and the stored
  // value. A stored code that is not in the list finds no option, and nothing is selected.
  const options = codes.map(({ value }) => ({ name: value }));
  // The numeric keyboard does not stop a paste, so other characters are stripped on each change:
  // "9123-4567" is kept as "91234567". Stripping comes before cutting, so that separators do not
  // use up the twelve places.
  return (
    <Labelled label={label} problem={form.problemOf('mobilePhone')}>
      <View style={styles.row}>
        <View style={styles.code}>
          <OVDropdown
            options={options}
            selectedOption={options.find(({ name }) => name === form.values.countryCode)}
            placeholder={t('common.chooseOne')}
            placeHolderasText
            customOptionContainerStyle={styles.list}
            touchableContainerStyle={styles.field}
            selectedOptionStyle={styles.text}
            handleChange={({ name }) => form.set('countryCode', name)}
          />
        </View>
        <Input
          aria-label={label}
          style={styles.number}
          keyboardType="numeric"
          placeholder={t('common.enterPhoneNumber')}
          value={form.values.mobilePhone}
          onBlur={() => form.leave('mobilePhone')}
          onChangeText={text => form.set('mobilePhone', text.replace(/[^0-9]/g, '').slice(0, LONGEST))}
        />
      </View>
    </Labelled>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  code: { width: '25%' },
  list: { maxHeight: 150 },
  // As high and as large as the number beside it: the two read as one.
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
  },
  text: { fontSize: baseStyles.titleFontSize },
  number: { flex: 1 },
});
