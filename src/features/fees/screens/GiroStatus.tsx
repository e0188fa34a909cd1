/*
 * Tells the parent how a GIRO application stands, with a picture, a title and a text. The status
 * comes from the route or, failing that, from the child's bank accounts, and is then looked up
 * among the outcomes. A status that isKnownStatus rejects is shown in its own words, without
 * picture or text. The button at the foot stands outside the loading branch, so the way to
 * GiroSetup stays open while accounts load or after they fail.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Config } from '../../../core/config';
import { AppConstants } from '../../../core/constants/app';
import { ownWord } from '../../../core/text';
import { Header } from '../../../frame/Header';
import { useAllowedChild } from '../../../frame/useAllowedChild';
import { useChildOfOpening } from '../../../frame/useChildOfOpening';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { giroAccounts, isKnownStatus } from '../accounts';
import { useBankAccounts } from './useBankAccounts';

/**
 * Keyed by status. The titles and texts are translation keys, and the pictures are file names
 * without their ending. A known status that has no entry here is shown as unsuccessful, so a new
 * harmless status needs its own entry.
 */
const outcomes: Record<string, { picture: string; title: string; text: string }> = {
  [AppConstants.APPROVED]: {
    picture: 'giroSuccess',
    title: 'giro.giroSetupSuccessful',
    text: 'giro.giroSetuped',
  },
  [AppConstants.PENDING]: {
    picture: 'giroPending',
    title: 'giro.giroSetupPending',
    text: 'giro.submitGiroApplication',
  },
};
const unsuccessful = {
  picture: 'giroUnsuccessful',
  title: 'giro.giroSetupUnsuccessful',
  text: 'giro.problemWithGiroSetup',
};

/** What became of a new account: the one that was just set up, else the latest of its kind. */
export default function GiroStatus() {
  const navigation = useNavigation();
  const { status, isCDA = false } = useParams<'GiroStatus'>();
  const child = useChildOfOpening(useAllowedChild('GiroStatus:view'), 'GiroSetup');
  // Compared with undefined, not tested for truth, so it agrees with the ?? two lines below:
  // whatever status the route does carry is the one shown.
  const isGiven = status !== undefined;
  // With a status from the route no child is passed here, and the body below doesn't wait for the
  // accounts either.
  const accounts = useBankAccounts(isGiven ? undefined : child);
  // The last account in the list counts as the latest, so this relies on the order that
  // giroAccounts returns: of an approved and then a pending one, the pending one is shown.
  const shown = status ?? giroAccounts(accounts.data ?? [], isCDA).at(-1)?.status ?? '';
  // hasOwn keeps out names that each object inherits: a status of "constructor" would otherwise
  // find a function instead of an outcome.
  const outcome = Object.hasOwn(outcomes, shown) ? outcomes[shown] : unsuccessful;
  // A word that the app doesn't know condemns nothing.
  const isUnknown = !!shown && !isKnownStatus(shown);

  return (
    <View style={styles.page}>
      <Header routeName={t('giro.giroSetup')} />
      {isGiven || accounts.data ? (
        <ScrollView contentContainerStyle={styles.body}>
          {!isUnknown && (
            <CachedImage
              source={`${Config.CLOUD_FRONT_URL}/Finance/${outcome.picture}.png`}
              resizeMode="contain"
              style={styles.picture}
            />
          )}
          <StyledText role="heading" style={styles.title}>
            {isUnknown ? ownWord(shown) : t(outcome.title)}
          </StyledText>
          {!isUnknown && <StyledText style={styles.text}>{t(outcome.text)}</StyledText>}
        </ScrollView>
      ) : (
        <View style={styles.body}>
          <EmptyList state={accounts.state} onRetry={accounts.reload} />
        </View>
      )}
      <View style={styles.foot}>
        <CommonButton
          type="secondary"
          name={t('giro.gotIt')}
          handleClick={() => navigation.navigate('GiroSetup', { ocbcResult: false })}
        />
      </View>
    </View>
  );
}

const { neutral } = baseStylesV2.baseColor;

/**
 * flexGrow stretches a short body to the full height, so that it can be centred, and still lets a
 * long one grow and scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: neutral.white },
  body: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  picture: { width: 90, height: 90 },
  title: {
    textAlign: 'center',
    fontFamily: baseStyles.latoBold,
    fontSize: baseStylesV2.fontSize.size26,
    color: neutral.darkestGrey,
  },
  text: { textAlign: 'center', ...baseStylesV2.font.h7, color: neutral.darkGrey },
  foot: { padding: 20 },
});
