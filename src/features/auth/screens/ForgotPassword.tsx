/*
 * Asks for an email address and has a password link sent to it. The address is checked while
 * typing, but a problem doesn't stop the request. Once the request succeeds, the address is
 * remembered, and a confirmation shows for as long as the field holds that same address.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { t } from '../../../i18n/t';
import '../../../i18n/tables/en/later';
import { useOnce } from '../../../kit/base/useOnce';
import { curvedCard } from '../../../kit/cards/curvedCardStyle';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { TextField } from '../../../kit/forms/TextField';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { useAppDispatch } from '../../../state/store';
import { forgotPassword } from '../actions/signIn';
import { emailProblem } from '../formRules';
import { SubmitButton } from '../../../kit/buttons/SubmitButton';

export default function ForgotPassword() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // Undefined means untouched and shows no message; a field that was typed in and then cleared
  // holds '' and does go through emailProblem.
  const [email, setEmail] = useState<string>();
  // The message only informs: whether the address is known, the backend says.
  const problem = email === undefined ? undefined : emailProblem(email);
  // Starts undefined like email, so the render below also tests that it is set; equality alone
  // would confirm before anything was sent.
  const [sentTo, setSentTo] = useState<string>();
  // email is the value from when send began. If the field is edited during the request, the old
  // address is stored and no confirmation shows for the new one.
  const [send, isBusy] = useOnce(async () => {
    Keyboard.dismiss();
    if (await dispatch(forgotPassword(email ?? ''))) setSentTo(email);
  });
  // Resetting email also hides the problem and the confirmation before going back.
  const leave = () => {
    setEmail(undefined);
    navigation.goBack();
  };

  return (
    <View style={curvedCard.container}>
      <Header routeName={t('common.forgotPassword')} backButton={leave} hideChildHeader />
      <View style={[curvedCard.curvedContainer, styles.card]}>
        {!!sentTo && sentTo === email && (
          <StyledText style={styles.text}>{t('common.emailAddressAssociated')}</StyledText>
        )}
        <CustomKeyboard>
          <TextField
            label={t('accountAndSettings.emailAddress')}
            value={email ?? ''}
            onChangeText={setEmail}
            autoCapitalize="none"
            autoComplete="email"
            keyboardType="email-address"
            onSubmitEditing={send}
          />
          {problem && <FormErrorMessageLabel errorMessage={t(problem)} />}
        </CustomKeyboard>
        <SubmitButton
          name={t('common.sendPasswordLink')}
          isBusy={isBusy}
          handleClick={send}
          containerStyle={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, marginTop: 24, paddingHorizontal: baseStyles.defaultPaddingWidth, paddingVertical: 20 },
  text: { ...baseStylesV2.font.h7, lineHeight: 22, marginBottom: 16, color: baseStyles.textColor },
  button: { marginTop: 32 },
});
