import { StyleSheet } from 'react-native';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

const { neutral } = baseStylesV2.baseColor;

/** A small caption and the bold value below it. */
export const factStyles = StyleSheet.create({
  label: { marginBottom: 4, fontFamily: baseStyles.latoBold, fontSize: 12, color: neutral.darkGrey },
  value: { fontFamily: baseStyles.latoBold, fontSize: 15, color: neutral.darkestGrey },
});
