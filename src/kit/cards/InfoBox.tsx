/*
 * Draws a small header with a line or paragraph of text below it. The component holds no state:
 * the texts come straight from the props, and each style prop is laid over a default one.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { StyledText } from '../StyledText';
import { baseStylesV2 } from '../theme';

export interface InfoBoxProps {
  title?: string;
  desc?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * It comes last in the style array, so a colour given here replaces the dark grey while the size
   * and margin stay.
   */
  headerStyle?: StyleProp<TextStyle>;
  descStyle?: StyleProp<TextStyle>;
}

export const InfoBox = ({ title, desc, style, headerStyle, descStyle }: InfoBoxProps) => (
  <View style={style}>
    <StyledText style={[styles.title, headerStyle]}>{title}</StyledText>
    <StyledText style={[baseStylesV2.font.h8, descStyle]}>{desc}</StyledText>
  </View>
);

const styles = StyleSheet.create({
  title: {
    fontSize: 12,
    fontFamily: baseStylesV2.fontFamily.semiBold,
    color: baseStylesV2.baseColor.neutral.darkGrey,
    marginBottom: 10,
  },
});
