/*
 * Shows a title, a sentence and a single button that leads away from the refused page. Which
 * button it is comes from the hook: sign-out for a role that is stuck, the way home for the
 * others.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../i18n/t';
import '../i18n/tables/en/later';
import { CommonButton } from '../kit/buttons/CommonButton';
import { StyledText } from '../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../kit/theme';
import { usePageNotFound } from './usePageNotFound';

/** Where a screen sends a parent whose role may not see it. */
export default function PageNotFound() {
  // A stuck role gets no way home, because that would end at a refusal again. isSigningOut
  // disables the button while the sign-out runs, so a second tap can't start another.
  const { isStuck, signOut, isSigningOut, navigateByRole } = usePageNotFound();
  return (
    <View style={styles.page}>
      <StyledText accessibilityRole="header" style={styles.title}>
        {t('common.page_not_found')}
      </StyledText>
      <StyledText style={styles.text}>{t('common.pageNotOpen')}</StyledText>
      <View style={styles.button}>
        {isStuck ? (
          <CommonButton
            type="primary"
            name={t('accountAndSettings.signOut')}
            disabled={isSigningOut}
            handleClick={signOut}
          />
        ) : (
          <CommonButton type="primary" name={t('common.back_to_home')} handleClick={navigateByRole} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20, backgroundColor: 'white' },
  title: { fontFamily: baseStyles.latoBold, fontSize: 22 },
  text: { ...baseStylesV2.font.h7, marginTop: 12, textAlign: 'center', color: baseStyles.textColor },
  button: { width: '50%', marginTop: 20 },
});
