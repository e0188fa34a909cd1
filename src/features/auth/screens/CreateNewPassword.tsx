/*
 * Lets someone replace their password by typing the old one once and the new one twice. The fields
 * table drives the form: its names index both the values and the problems that the hook returns,
 * so input, message and state stay tied together. Saving goes through the hook, whose refusals are
 * passed to the keyboard wrapper instead of to a single field.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useGuard } from '../../../frame/useGuard';
import { AppConstants } from '../../../core/constants/app';
import { t } from '../../../i18n/t';
import { curvedCard } from '../../../kit/cards/curvedCardStyle';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { StyledText } from '../../../kit/StyledText';
import { useAppSelector } from '../../../state/store';
import { useCreateNewPassword } from './useCreateNewPassword';
import { PasswordField } from './PasswordField';
import { SubmitButton } from '../../../kit/buttons/SubmitButton';

/**
 * Array order is screen order. The const assertion keeps the names as literals, which lets them
 * index values and problems; a new row needs a matching key in the hook.
 */
const fields = [
  { name: 'oldPassword', label: 'accountAndSettings.typeOldPassword', autoComplete: 'current-password' },
  { name: 'newPassword', label: 'accountAndSettings.createNewPassword', autoComplete: 'new-password' },
  { name: 'reEnterPassword', label: 'accountAndSettings.retypeNewPassword', autoComplete: 'new-password' },
] as const;

export default function CreateNewPassword() {
  useGuard('CreateNewPassword:view');
  const navigation = useNavigation();
  // problems holds translation keys by field name and may be absent. With a problem under
  // newPassword alone, the message appears below the second field and nowhere else.
  const { values, onInputValueChanged, problems, refusals, save, isBusy } = useCreateNewPassword();
  // This role gets a titled header with hideChildHeader set; other roles get an empty title and
  // leave it unset.
  const isGuardian = useAppSelector(state => state.userRole) === AppConstants.CHECK_IN_OUT_ACCESS;
  return (
    <View style={curvedCard.container}>
      <Header
        routeName={isGuardian ? t('common.resetPassword') : ''}
        backButton={navigation.goBack}
        hideChildHeader={isGuardian}
      />
      <View style={[curvedCard.curvedContainer, styles.card]}>
        <CustomKeyboard
          isScrollView
          refusals={refusals}
          keyboardStyle={styles.page}
          contentContainerStyle={styles.content}
        >
          <StyledText h1 role="heading">
            {t('accountAndSettings.resetPassword')}
          </StyledText>
          {fields.map(({ name, label, autoComplete }) => (
            <View key={name}>
              <PasswordField
                label={t(label)}
                autoComplete={autoComplete}
                value={values[name]}
                onChangeText={text => onInputValueChanged(name, text)}
              />
              {problems?.[name] && (
                <FormErrorMessageLabel field={t(label)} errorMessage={t(problems[name])} />
              )}
            </View>
          ))}
          <SubmitButton
            name={t('common.save')}
            isBusy={isBusy}
            handleClick={save}
            containerStyle={styles.save}
          />
        </CustomKeyboard>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  card: { flex: 1, overflow: 'hidden' },
  content: { padding: 20, gap: 12 },
  save: { marginTop: 24 },
});
