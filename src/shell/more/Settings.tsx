/*
 * Lists the account's screens as rows and ends with the sign-out. The profile row depends on the
 * role's permission, and the Omnigate row has three forms, chosen by two values in the store. Each
 * row is drawn by Row, which passes the tap on to Touch.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { signOutUser } from '../../features/auth/actions/signOut';
import { t } from '../../i18n/t';
import { Touch } from '../../kit/base/Touch';
import { useOnce } from '../../kit/base/useOnce';
import { Icon } from '../../kit/Icon';
import { StyledText } from '../../kit/StyledText';
import { baseStyles } from '../../kit/theme';
import { useMay } from '../../frame/useMay';
import { useAppDispatch, useAppSelector } from '../../state/store';

/** What parents can change about their account, and the way out. */
export function Settings() {
  const { navigate } = useNavigation();
  const hasProfile = useMay('UserProfileView:view');
  const dispatch = useAppDispatch();
  // Two rows share this one action and its flag, so a tap on either disables both until the
  // sign-out is through.
  const [signOut, isSigningOut] = useOnce(() => dispatch(signOutUser()));
  // No omnigateUID offers to connect the account, whatever the token. With a UID, a token leads to
  // MyOmnigate, and no token leads to the sign-out, after which the parent can sign in through
  // Omnigate.
  const isLinked = useAppSelector(state => !!state.userDetails.data?.me?.omnigateUID);
  const hasSignedOn = useAppSelector(state => !!state.loginWithOmnigate?.omniGateIdToken);

  return (
    <View>
      {hasProfile && (
        <Row name={t('common.myProfileText')} leadsOn onPress={() => navigate('UserProfileView')} />
      )}
      <Row name={t('common.createNewPasswordText')} leadsOn onPress={() => navigate('CreateNewPassword')} />
      <Row
        name={t('common.changeMobileNumber')}
        leadsOn
        onPress={() => navigate('EditPhoneNumber', { showTabBar: false })}
      />
      {!isLinked ? (
        <Row
          name={t('accountAndSettings.connectWithOmnigate')}
          onPress={() => navigate('ConnectEmailAccount', { showTabBar: false })}
        />
      ) : hasSignedOn ? (
        <Row name={t('accountAndSettings.myOmnigate')} leadsOn onPress={() => navigate('MyOmnigate')} />
      ) : (
        // The sign-on service is reached from the sign-in screen alone.
        <Row name={t('accountAndSettings.loginWithOmnigate')} disabled={isSigningOut} onPress={signOut} />
      )}
      <Row name={t('accountAndSettings.signOut')} disabled={isSigningOut} onPress={signOut} />
    </View>
  );
}

/**
 * What is left after name and leadsOn goes to Touch as it is, so a property added here reaches
 * Touch too unless Row takes it out.
 */
interface RowProps {
  name: string;
  /** Another screen follows. */
  leadsOn?: boolean;
  /**
   * Also fades the row to 0.4, so that it is seen to wait.
   */
  disabled?: boolean;
  onPress: () => void;
}

/**
 * leadsOn is taken out because it only decides on the arrow. touch is spread last, so a label or
 * style within it would replace the row's own.
 */
const Row = ({ name, leadsOn, ...touch }: RowProps) => (
  <Touch label={name} style={[styles.row, touch.disabled && styles.waiting]} {...touch}>
    <StyledText h4 style={styles.name}>
      {name}
    </StyledText>
    {leadsOn && <Icon set="material" name="chevron-right" size={30} color={baseStyles.textGrey66Color} />}
  </Touch>
);

/**
 * minHeight and not height: a name that wraps onto a second line makes its row taller. The name's
 * flex: 1 pushes the arrow to the far edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 68,
    paddingHorizontal: baseStyles.defaultPaddingWidth,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
  },
  waiting: { opacity: 0.4 },
  name: { flex: 1 },
});
