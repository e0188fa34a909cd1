/*
 * Confirms that an enquiry has been submitted and offers Done, which calls the function from
 * `useToCategories`. The texts are fixed: nothing about the enquiry itself is read here.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { useToCategories } from '../useToCategories';

export default function SubmissionSuccess() {
  const toCategories = useToCategories();
  // There is no title bar or `EnquiryPage` around this screen, so it keeps clear of the notch and
  // the system bar itself. The 16 is added to each inset: a top inset of 47 gives 63, and a device
  // without insets still gets 16.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top + 16, paddingBottom: bottom + 16 }]}>
      <View style={styles.content}>
        <Icon set="material" name="check-circle" size={80} color={baseStylesV2.baseColor.status.success} />
        <StyledText role="heading" style={styles.title}>
          Successfully Submitted
        </StyledText>
        <StyledText style={styles.text}>
          {'Thank you for reaching out to us.\nA copy of your submission has been\nsent to your email.'}
        </StyledText>
      </View>
      <CommonButton type="primary" name={t('common.done')} handleClick={toCategories} />
    </View>
  );
}

/**
 * `content` takes all the height that is left, which centres the message and keeps the button at
 * the bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 20, backgroundColor: 'white' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  title: {
    fontFamily: baseStyles.latoBold,
    fontSize: baseStylesV2.fontSize.size26,
    color: baseStyles.veryDarkGray,
  },
  text: {
    textAlign: 'center',
    ...baseStylesV2.font.h5,
    color: baseStyles.ceramicGrey,
  },
});
