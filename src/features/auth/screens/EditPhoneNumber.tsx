/*
 * Draws the form for changing a mobile number, with a fixed country code beside the input and the
 * save button in a footer. The hook holds the number and decides when it is complete; typed text
 * goes to it and comes back as the value, the error and the state of the button.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { useGuard } from '../../../frame/useGuard';
import { t } from '../../../i18n/t';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { plainInput } from '../../../kit/styleSets';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { COUNTRY_CODE, useEditPhoneNumber } from './useEditPhoneNumber';
import { PanelPage } from './PanelPage';
import { SubmitButton } from '../../../kit/buttons/SubmitButton';

export default function EditPhoneNumber() {
  useGuard('EditPhoneNumber:view');
  // numberError is drawn as it comes, without t, so the hook has to supply finished text. It is
  // separate from isComplete: the button can be disabled without an error on screen.
  const { contactNo, onContactNoChanged, numberError, isComplete, handleSave, isBusy } = useEditPhoneNumber();
  // COUNTRY_CODE is plain text outside the input, so the field takes the number without its
  // prefix, in line with the tel-national autofill hint.
  return (
    <PanelPage title={t('common.changeMobileNumber')}>
      <View style={styles.body}>
        <CustomKeyboard>
          <StyledTextV2 h7 style={styles.text}>
            {t('common.changeMobileNumberDesc')}
          </StyledTextV2>
          <StyledTextV2 h10 style={styles.label}>
            {t('common.contactNumber')}
          </StyledTextV2>
          <View style={styles.row}>
            <StyledTextV2 h7 style={styles.code}>
              {COUNTRY_CODE}
            </StyledTextV2>
            <TextInput
              allowFontScaling={false}
              aria-label={t('common.contactNumber')}
              style={[plainInput, styles.input]}
              value={contactNo}
              onChangeText={onContactNoChanged}
              placeholder={t('common.enterMobileNumber')}
              placeholderTextColor={baseStylesV2.baseColor.neutral.darkGrey}
              keyboardType="phone-pad"
              autoComplete="tel-national"
            />
          </View>
          {numberError && <FormErrorMessageLabel errorMessage={numberError} />}
        </CustomKeyboard>
      </View>
      <View style={styles.footer}>
        <SubmitButton
          name={t('common.save')}
          disabled={!isComplete}
          isBusy={isBusy}
          handleClick={handleSave}
        />
      </View>
    </PanelPage>
  );
}

/**
 * The negative vertical offset throws the footer's shadow upwards, onto the body above it.
 */
const styles = StyleSheet.create({
  body: { flex: 1, padding: 20 },
  text: { lineHeight: 22 },
  label: { marginTop: 24, color: baseStylesV2.baseColor.neutral.darkGrey },
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  code: { width: '13%' },
  input: { borderBottomWidth: 1, borderBottomColor: baseStyles.borderColor },
  footer: { padding: 20, backgroundColor: 'white', boxShadow: `0 -2px 6px ${baseStyles.shadowColor}` },
});
