/*
 * Draws one of five states of linking an account: nothing, a spinner, a login form, a list of
 * contact details that differ, or the success message. The hook decides the view and supplies the
 * actions; the screen spreads its whole result into whichever part is drawn, so typed values and
 * the busy flag have one source. The parts report back by calling the hook's functions, and a
 * changed view swaps the part.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { schoolName } from '../../../core/config';
import { joinNames } from '../../../core/text';
import { t } from '../../../i18n/t';
import '../../../i18n/tables/en/later';
import { changeUnderFinger } from '../../../kit/base/tapTail';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { TextField } from '../../../kit/forms/TextField';
import { Icon } from '../../../kit/Icon';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { useConnectEmailAccount, type OmnigateUserInfo } from './useConnectEmailAccount';
import { PasswordField } from './PasswordField';
import { SchoolLogo } from './SchoolLogo';
import { SubmitButton } from '../../../kit/buttons/SubmitButton';
import { TextLink } from './TextLink';

/**
 * Taken from the hook's return value, so a field renamed there is checked in the parts below
 * without a second list to maintain.
 */
type Connecting = ReturnType<typeof useConnectEmailAccount>;

/** Ties a parent's account here to the one of the group's single sign-on. */
export default function ConnectEmailAccount() {
  const connecting = useConnectEmailAccount();
  // The view is also the effect's dependency: changeUnderFinger runs after the first mount and
  // after a change of view, before the new form is painted.
  const { view } = connecting;
  // Both forms have a "Proceed".
  useLayoutEffect(changeUnderFinger, [view]);
  // This return has to stay below the hooks, since React expects the same hooks in the same order
  // on renders that draw nothing too.
  if (view === 'nothing') return null;
  return (
    <SafeAreaView style={styles.page}>
      <CustomKeyboard isScrollView keyboardStyle={styles.page} contentContainerStyle={styles.content}>
        {view === 'connected' ? (
          <Connected {...connecting} />
        ) : (
          <>
            <View style={styles.logo}>
              <SchoolLogo />
            </View>
            {view === 'loading' && <ActivityIndicator size="small" aria-label="Loading" />}
            {view === 'mismatch' && <Mismatch {...connecting} />}
            {view === 'form' && <LoginForm {...connecting} />}
          </>
        )}
      </CustomKeyboard>
    </SafeAreaView>
  );
}

const Title = ({ text }: { text: string }) => (
  <StyledText h1 role="heading" style={styles.centred}>
    {text}
  </StyledText>
);

const Text = ({ text }: { text: string }) => (
  <StyledTextV2 h7 style={styles.text}>
    {text}
  </StyledTextV2>
);

const Connected = ({ goToHomePage, isBusy }: Connecting) => (
  <>
    <Icon set="material" name="check-circle" size={80} color={baseStylesV2.baseColor.status.success} />
    <Title text={t('auth.accountConnected')} />
    <Text text={t('auth.yourOmnigateAccountConnected', { schoolName })} />
    <SubmitButton name={t('auth.continue')} isBusy={isBusy} handleClick={goToHomePage} />
  </>
);

/**
 * Needs info to be set by the time the view is 'mismatch', because differences destructures it at
 * once. Both buttons follow isBusy, so the parent can't cancel while the accounts are being
 * connected.
 */
const Mismatch = ({ info, connectUserWithOmniGate, isBusy, leave }: Connecting) => (
  <>
    <Title text={t('auth.contactDetailNotMatch')} />
    <Text text={t('auth.proceedToConnectOmnigateDes', { schoolName })} />
    {differences(info!).map(({ title, rows }) => (
      <View key={title} style={styles.group}>
        <StyledTextV2 h6>{title}</StyledTextV2>
        {rows.map(([label, value]) => (
          <View key={label}>
            <StyledTextV2 h10 style={styles.label}>
              {label}
            </StyledTextV2>
            <StyledTextV2 h7>{value}</StyledTextV2>
          </View>
        ))}
      </View>
    ))}
    <Text text={t('auth.proceedToConnectOmnigate')} />
    <SubmitButton name={t('common.proceed')} isBusy={isBusy} handleClick={connectUserWithOmniGate} />
    <CommonButton type="secondary" name={t('common.cancel')} disabled={isBusy} handleClick={leave} />
  </>
);

/**
 * Lists the details to compare, email before phone, and keeps the groups flagged as different. The
 * claim and User must be present; a missing comparison leaves both flags undefined and gives an
 * empty list.
 */
function differences({ OmniGateAuthTokenClaimDto: claim, User, OmniGateCompareWithUser }: OmnigateUserInfo) {
  // Ends up with one plus sign whether the claim carries it or not: '65' and '+65' both give
  // '+65'. An empty or missing code stays as it is instead of becoming a lone '+'.
  const code = claim.CountryCode && `+${claim.CountryCode.replace(/^\+/, '')}`;
  // Titles and labels double as React keys in Mismatch, so titles must differ from one another,
  // and so must the labels within a group.
  const groups = [
    {
      differs: OmniGateCompareWithUser?.IsDiffEmail,
      title: t('auth.emailAddress'),
      rows: [
        [t('auth.omnigateEmail'), claim.Email],
        [t('auth.currentBU_Email', { schoolName }), User.email],
      ],
    },
    {
      differs: OmniGateCompareWithUser?.IsDiffPhone,
      title: t('auth.mobileNumber'),
      rows: [
        [t('auth.omnigateMobile'), joinNames(code, claim.PhoneNumber)],
        [
          t('auth.currentBU_Mobile', { schoolName }),
          joinNames(User.mobilePhoneCountryCode, User.mobilePhone),
        ],
      ],
    },
  ];
  return groups.filter(({ differs }) => differs);
}

/**
 * Keeps no state of its own: text goes straight to the hook's setters, and the keyboard's submit
 * key runs the same login as the button.
 */
function LoginForm(connecting: Connecting) {
  const navigation = useNavigation();
  const { login, isBusy } = connecting;
  return (
    <>
      <Title text={t('auth.connectToEmailAccount', { schoolName })} />
      <Text text={t('auth.connectOmnigateToOv2', { schoolName })} />
      <Text text={t('auth.connectOmnigateOnce')} />
      <View style={styles.fields}>
        <TextField
          label={t('common.loginId')}
          value={connecting.loginId}
          onChangeText={connecting.setLoginId}
          autoCapitalize="none"
          autoComplete="username"
          keyboardType="email-address"
        />
        <PasswordField
          label={t('common.password')}
          value={connecting.password}
          onChangeText={connecting.setPassword}
          autoComplete="current-password"
          onSubmitEditing={login}
        />
      </View>
      <SubmitButton name={t('common.proceed')} isBusy={isBusy} handleClick={login} />
      <CommonButton
        type="secondary"
        name={t('common.cancel')}
        disabled={isBusy}
        handleClick={connecting.leave}
      />
      <TextLink name={t('common.forgotPassword')} onPress={() => navigation.navigate('ForgotPassword')} />
    </>
  );
}

/**
 * flexGrow lets short content fill the page and sit in the middle, while longer content can still
 * scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 16 },
  logo: { marginBottom: 16 },
  centred: { textAlign: 'center' },
  text: { textAlign: 'center', lineHeight: 22 },
  group: {
    alignSelf: 'stretch',
    gap: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: baseStyles.whiteSmoke,
  },
  label: { color: baseStylesV2.baseColor.neutral.darkGrey },
  fields: { alignSelf: 'stretch' },
});
