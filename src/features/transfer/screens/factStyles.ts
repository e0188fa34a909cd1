import { StyleSheet } from 'react-native';
import { baseStylesV2 } from '../../../kit/theme';

const { neutral } = baseStylesV2.baseColor;

/** A small caption and the bold value below it. */
export const factStyles = StyleSheet.create({
  label: { marginBottom: 4, ...baseStylesV2.font.h9, color: neutral.darkGrey },
  value: { ...baseStylesV2.font.h6, color: neutral.darkestGrey },
});
