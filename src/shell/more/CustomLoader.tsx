/*
 * Fills PageLoader with two lines of text and a spinner in place of its plain one. PageLoader's
 * limit holds here too: after 60 seconds the cover goes, even if isVisible is still true.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { StyledText } from '../../kit/StyledText';
import { baseStylesV2 } from '../../kit/theme';
import { PageLoader } from './PageLoader';

/** Covers the page until the enrichment site has signed the parent in. */
export const CustomLoader = ({ isVisible }: { isVisible: boolean }) => (
  <PageLoader isLoading={isVisible}>
    <StyledText style={styles.text}>Loading your profile...</StyledText>
    <StyledText style={styles.text}>This may take a few minutes.</StyledText>
    <ActivityIndicator color="#808080" size="large" aria-label="Loading" />
  </PageLoader>
);

const styles = StyleSheet.create({
  text: {
    color: baseStylesV2.baseColor.neutral.darkestGrey,
    fontFamily: 'DKSugaryPancake',
    fontSize: 24,
    textAlign: 'center',
  },
});
