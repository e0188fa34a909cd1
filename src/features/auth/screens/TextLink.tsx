/*
 * Renders an underlined text that acts as a link and fades while disabled.
 */
import { StyleSheet } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';

/**
 * Everything but the name is passed on to Touch, so disabled both reaches it and picks the faded
 * style.
 */
export function TextLink({ name, ...touch }: { name: string; disabled?: boolean; onPress: () => void }) {
  // Read on each render, since the theme can be set after this module has loaded; a colour placed
  // in the style sheet would stay as it was then.
  const color = SharedConfig.Colors.primaryTextColor;
  return (
    <Touch role="link" style={[styles.link, touch.disabled && styles.disabled]} {...touch}>
      <StyledText style={[styles.text, { color, borderColor: color }]}>{name}</StyledText>
    </Touch>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', marginTop: 8 },
  disabled: { opacity: baseStyles.disabledOpacity },
  text: { fontFamily: baseStyles.latoRegular, fontSize: baseStyles.bodyFontSize, borderBottomWidth: 1 },
});
