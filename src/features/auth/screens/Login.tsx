/*
 * Shows the sign-in page in two steps: a choice between Omnigate and email, then the form for
 * login ID and password. The hook's isFormShown picks the step, and the Back button, drawn along
 * with the form, sets it to false again. Both steps receive the hook's whole result, so typed text
 * and the busy flag aren't kept here; what the steps hold themselves is the focus and the benefits
 * window.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { getAppEnv } from '../../../core/config';
import { t } from '../../../i18n/t';
import { AboveKeyboard } from '../../../kit/base/AboveKeyboard';
import { late } from '../../../kit/base/late';
import { Touch } from '../../../kit/base/Touch';
import { Window } from '../../../kit/base/Window';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { TextField } from '../../../kit/forms/TextField';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { useLogin } from './useLogin';
import { PasswordField } from './PasswordField';
import { SchoolLogo } from './SchoolLogo';
import { SubmitButton } from '../../../kit/buttons/SubmitButton';
import { TextLink } from './TextLink';

/**
 * The dynamic import keeps the benefits page from being evaluated along with this screen.
 */
const OmnigateBenefits = late(() => import('./OmnigateBenefits'));

export default function Login() {
  const login = useLogin();
  // Must be a string: with version 4.2.0, 'test' gives 'Version 4.2.0 - test' and '' gives
  // 'Version 4.2.0', whereas undefined would be printed as a word.
  const environment = getAppEnv();
  return (
    <AboveKeyboard>
      <SafeAreaView style={styles.page}>
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          {login.isFormShown && (
            <Touch label="Back" style={styles.back} onPress={() => login.setFormShown(false)}>
              <Icon set="community" name="arrow-left" size={30} />
            </Touch>
          )}
          <View style={styles.logo}>
            <SchoolLogo />
          </View>
          <StyledText h1 role="heading" style={styles.title}>
            {t('common.kioskParentSignInText')}
          </StyledText>
          {login.isFormShown ? <SignInForm {...login} /> : <SignInChoice {...login} />}
          <StyledText caption style={styles.version}>
            {`Version ${login.appVersion}${environment && ` - ${environment}`}`}
          </StyledText>
        </ScrollView>
      </SafeAreaView>
    </AboveKeyboard>
  );
}

type SignIn = ReturnType<typeof useLogin>;

/**
 * While busy, the email button and the benefits link are disabled too, so the parent can't switch
 * to the form during an Omnigate sign-in.
 */
function SignInChoice({ busy, signInWithOmnigate, setFormShown }: SignIn) {
  // Lives in this step, so it is gone once the form replaces the choice.
  const [areBenefitsShown, showBenefits] = useState(false);
  return (
    <>
      <SubmitButton
        name={t('auth.logInWithOmnigate')}
        isBusy={busy}
        handleClick={signInWithOmnigate}
        containerStyle={styles.button}
      />
      <CommonButton
        type="secondary"
        name={t('auth.logInWithEmail')}
        disabled={busy}
        handleClick={() => setFormShown(true)}
        containerStyle={styles.button}
      />
      <TextLink name={t('auth.benefitsOmnigate')} disabled={busy} onPress={() => showBenefits(true)} />
      <Window visible={areBenefitsShown} animationType="slide" onRequestClose={() => showBenefits(false)}>
        <OmnigateBenefits t={t} onPressClose={() => showBenefits(false)} />
      </Window>
    </>
  );
}

function SignInForm(login: SignIn) {
  // The refs move the focus: Next on the keyboard goes from login ID to password, and an attempt
  // with an empty field goes to that field.
  const loginIdField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);
  // Shared by the button and the password field's submit key. A field name returned by the hook
  // asks for focus; a falsy result leaves the focus alone.
  const proceed = () => {
    const empty = login.proceed();
    if (empty) (empty === 'loginId' ? loginIdField : passwordField).current?.focus();
  };
  return (
    <>
      <TextField
        ref={loginIdField}
        label={t('common.loginId')}
        value={login.loginId}
        onChangeText={login.setLoginId}
        autoCapitalize="none"
        autoComplete="username"
        keyboardType="email-address"
        returnKeyType="next"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <PasswordField
        ref={passwordField}
        label={t('common.password')}
        value={login.password}
        onChangeText={login.setPassword}
        autoComplete="current-password"
        onSubmitEditing={proceed}
      />
      <SubmitButton
        name={t('common.proceed')}
        isBusy={login.busy}
        handleClick={proceed}
        containerStyle={styles.button}
      />
      <TextLink name={t('common.forgotPassword')} onPress={login.openForgotPassword} />
    </>
  );
}

/**
 * The back button is positioned absolutely so that showing it doesn't push the logo down; 44 by 44
 * gives the 30-point icon a larger touch area.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 16 },
  back: { position: 'absolute', top: 8, left: 12, width: 44, height: 44, justifyContent: 'center' },
  logo: { alignItems: 'center', marginBottom: 40 },
  title: { textAlign: 'center', marginBottom: 24 },
  button: { marginTop: 16 },
  version: { textAlign: 'center', marginTop: 24 },
});
