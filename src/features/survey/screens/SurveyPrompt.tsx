/*
 * Draws the body of the reminder: a heading and below it one paragraph for each text. It keeps no
 * state and gets its words ready made. Each text is its own React key, so the texts must differ
 * from one another.
 */
import { StyleSheet, View } from 'react-native';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

/** What the alert says that reminds of the survey. */
export const SurveyPrompt = ({ title, texts }: { title: string; texts: string[] }) => (
  <View style={styles.box}>
    <StyledText h3 role="heading" style={styles.title}>
      {title}
    </StyledText>
    {texts.map(text => (
      <StyledText key={text} h4 style={styles.text}>
        {text}
      </StyledText>
    ))}
  </View>
);

const { darkestGrey } = baseStylesV2.baseColor.neutral;

const styles = StyleSheet.create({
  box: { gap: 16 },
  title: { fontFamily: baseStyles.latoBold, fontWeight: '700', color: darkestGrey },
  text: { fontFamily: baseStyles.latoRegular, fontWeight: '400', lineHeight: 24, color: darkestGrey },
});
