/*
 * Tells the parent that a guardian task is done, with texts and handlers from
 * `useGuardianSuccess`. The two flags work apart: `isResetPassword` picks the heading, and
 * `isExistingGuardian` picks the button's name together with its handler. For a new guardian the
 * button shares the login, and the cross is then the way to finish without sharing.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Icon } from '../../../kit/Icon';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { useGuardianSuccess } from './useGuardianSuccess';

export default function GuardianSuccess() {
  // Added to the fixed margins, since the page draws no `Header`: a top inset of 47 gives a
  // padding of 62, and an inset of 0 still leaves 15.
  const insets = useSafeAreaInsets();
  const { isExistingGuardian, isResetPassword, title, subTitle, ...handler } = useGuardianSuccess();
  // `filter(Boolean)` drops a missing or empty line, so it leaves no gap. Each text is its own
  // key, so title and subtitle must differ.
  return (
    <View style={[styles.page, { paddingTop: insets.top + 15, paddingBottom: insets.bottom + 20 }]}>
      <Touch label="Close" style={styles.close} onPress={handler.submitAsSuccess}>
        <Icon set="material" name="close" size={30} color={baseStylesV2.baseColor.neutral.darkGrey} />
      </Touch>
      <View style={styles.content}>
        <Icon set="material" name="check-circle" size={80} color={baseStylesV2.baseColor.status.success} />
        <StyledText h1 role="heading">
          {t(isResetPassword ? 'common.successful' : 'common.completed')}
        </StyledText>
        {[title, subTitle].filter(Boolean).map(text => (
          <StyledTextV2 h7 key={text} style={styles.text}>
            {text}
          </StyledTextV2>
        ))}
      </View>
      <CommonButton
        type="primary"
        textBold
        name={isExistingGuardian ? 'Done' : 'Share Login Information'}
        handleClick={isExistingGuardian ? handler.submitAsSuccess : handler.shareGuardianLoginInfo}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 20, backgroundColor: 'white' },
  close: { alignSelf: 'flex-end', width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  text: { textAlign: 'center' },
});
