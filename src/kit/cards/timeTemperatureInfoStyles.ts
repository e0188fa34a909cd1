/*
 * Holds the styles for the time and temperature display, built from the theme's fonts and colours.
 */
import { StyleSheet } from 'react-native';
import { baseStyles, baseStylesV2 } from '../theme';

const { font, baseColor } = baseStylesV2;

/**
 * The good and bad temperature styles differ only in colour. Both spread the h6 font first, so the
 * colour and margin after it win over any that the font might bring.
 */
export const timeTemperatureInfoStyles = StyleSheet.create({
  flexOne: { flex: 1 },
  timeTextStyle: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.inputFontSize,
    color: baseStyles.textGrey66Color,
  },
  temperatureView: { flexDirection: 'row', alignItems: 'center', marginTop: 5 },
  goodTempStyle: { ...font.h6, color: baseColor.neutral.darkestGrey, marginRight: 5 },
  badTempStyle: { ...font.h6, color: baseColor.status.error, marginRight: 5 },
  tmpCheckTxt: {
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.inputFontSize,
    color: baseStyles.textColor,
    marginLeft: 10,
  },
  healthIcon: { flexDirection: 'row', marginTop: 10 },
  growContainer: { flexGrow: 0, marginTop: 10 },
  marginBottom15: { marginBottom: 15 },
});
