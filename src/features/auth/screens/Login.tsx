import { useRef } from 'react';
import {
  KeyboardAvoidingView,
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  type TextInput,
  View,
} from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Config, getAppEnv } from '../../../core/config';
import { SCHOOL_MAP } from '../../../core/constants/app';
import { t } from '../../../i18n/t';
import { Image } from 'expo-image';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { TextField } from '../../../kit/forms/TextField';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { appTheme, baseStyles, SharedConfig } from '../../../kit/theme';
import { useLogin } from './LoginHandler';

const logoSize = { KLO: { width: 150, height: 80 }, PVE: { width: 115, height: 140 } }[Config.SCHOOL] ?? {
  width: 150,
  height: 110,
};
const schoolName = SCHOOL_MAP[Config.SCHOOL as keyof typeof SCHOOL_MAP]?.name;

export default function Login() {
  const login = useLogin();
  const environment = getAppEnv();
  return (
    <SafeAreaView style={styles.page}>
      <KeyboardAvoidingView style={styles.page} behavior={Platform.OS === 'ios' ? 'padding' : undefined}>
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          {login.isFormShown && (
            <Pressable
              role="button"
              aria-label="Back"
              style={styles.back}
              onPress={() => login.setFormShown(false)}
            >
              <Icon set="material" name="arrow-back" size={30} />
            </Pressable>
          )}
          <View style={styles.logo}>
            <Image source={appTheme.schoolLogo} style={logoSize} contentFit="contain" alt={schoolName} />
          </View>
          <StyledText h1 role="heading" style={styles.title}>
            {t('common.kioskParentSignInText')}
          </StyledText>
          {login.isFormShown ? <SignInForm {...login} /> : <SignInChoice {...login} />}
          <StyledText caption style={styles.version}>
            {`Version ${login.appVersion}${environment && ` - ${environment}`}`}
          </StyledText>
        </ScrollView>
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
}

type SignIn = ReturnType<typeof useLogin>;

const SignInChoice = ({ busy, setFormShown }: SignIn) => (
  <>
    <CommonButton
      type="secondary"
      name={t('auth.logInWithEmail')}
      disabled={!!busy}
      handleClick={() => setFormShown(true)}
      containerStyle={styles.button}
    />
  </>
);

function SignInForm(login: SignIn) {
  const loginIdField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);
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
      <TextField
        ref={passwordField}
        label={t('common.password')}
        value={login.password}
        onChangeText={login.setPassword}
        autoCapitalize="none"
        autoComplete="current-password"
        secureTextEntry={login.isPasswordHidden}
        renderRightAccessory={() => (
          <Pressable
            role="button"
            aria-label={login.isPasswordHidden ? 'Show password' : 'Hide password'}
            style={styles.eye}
            onPress={login.togglePassword}
          >
            <Icon set="feather" name={login.isPasswordHidden ? 'eye-off' : 'eye'} size={18} />
          </Pressable>
        )}
        onSubmitEditing={proceed}
      />
      <CommonButton
        type="primary"
        name={t('common.proceed')}
        disabled={!!login.busy}
        handleClick={proceed}
        containerStyle={styles.button}
      />
      <Link name={t('common.forgotPassword')} onPress={login.openForgotPassword} />
    </>
  );
}

const Link = ({ name, ...pressable }: { name: string; disabled?: boolean; onPress: () => void }) => (
  <Pressable role="link" aria-label={name} style={styles.link} {...pressable}>
    <StyledText
      style={[
        styles.linkText,
        { color: SharedConfig.Colors.primaryTextColor, borderColor: SharedConfig.Colors.primaryTextColor },
      ]}
    >
      {name}
    </StyledText>
  </Pressable>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 16 },
  back: { position: 'absolute', top: 8, left: 12, width: 44, height: 44, justifyContent: 'center' },
  eye: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  logo: { alignItems: 'center', marginBottom: 40 },
  title: { textAlign: 'center', marginBottom: 24 },
  button: { marginTop: 16 },
  link: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', marginTop: 8 },
  linkText: { fontFamily: baseStyles.latoRegular, fontSize: baseStyles.bodyFontSize, borderBottomWidth: 1 },
  version: { textAlign: 'center', marginTop: 24 },
});
