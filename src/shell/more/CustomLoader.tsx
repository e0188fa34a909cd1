import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { StyledText } from '../../kit/StyledText';
import { baseStylesV2 } from '../../kit/theme';

/** Covers the page until the enrichment site has signed the parent in. */
export const CustomLoader = ({ isVisible }: { isVisible: boolean }) => (
  <View style={[StyleSheet.absoluteFill, styles.panel]}>
    <StyledText style={styles.text}>Loading your profile...</StyledText>
    <StyledText style={styles.text}>This may take a few minutes.</StyledText>
    <ActivityIndicator animating={isVisible} color="#808080" size="large" />
  </View>
);

const styles = StyleSheet.create({
  panel: { alignItems: 'center', justifyContent: 'center', gap: 12, backgroundColor: 'white' },
  text: {
    color: baseStylesV2.baseColor.neutral.darkestGrey,
    fontFamily: baseStylesV2.fontFamily.bold,
    fontSize: 24,
    textAlign: 'center',
  },
});
