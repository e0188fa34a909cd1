/*
 * Shares the look of a day's card between the health record and temperature screens.
 */
import { StyleSheet } from 'react-native';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

/**
 * Kept apart so that boldDate can repeat it and change only the font.
 */
const date = {
  fontFamily: baseStyles.latoRegular,
  fontSize: baseStyles.titleFontSize,
  color: baseStyles.ceramicGrey,
};

export const dayCard = StyleSheet.create({
  card: {
    padding: 20,
    borderBottomWidth: 5,
    borderBottomColor: baseStylesV2.baseColor.neutral.lighterGrey,
  },
  date,
  boldDate: { ...date, fontFamily: baseStyles.latoBold },
});
