import type { TextStyle } from 'react-native';

export { scaledHeight, scaledWidth } from '../kit/scale';

/** Texts on a card are the same on every screen; the second argument of the kit's function counts for nothing. */
export const scaledFont = (size: number, _factor?: number) => size;

/** A card looks the same in every brand, so none of this follows the school's colours. */
export const baseStyles = {
  primaryColor: '#f9a453',
  darkBlue: '#38576b',
  veryDarkGray: '#303030',
  textColor: '#4a4a4a',
  titleSecondaryColor: 'rgba(19, 19, 21, 0.5)',
  textGreyColor: 'grey',
  textGrey66Color: '#a8a8a8',
  borderColor: '#d8d8d8',
  noImageBgColor: '#c1c1c1',
  brightCyan: '#12B886',
  parrotGreen: '#12B886',
  strongRed: '#c80000',
  declineRed: '#d0021b',
  lightGray: '#bababa',
  brightPurple: '#7155d3',
  statusGrey: '#e7ac08',
  white: '#FFFFFF',
  latoRegular: 'Lato-Regular',
  latoBold: 'Lato-Bold',
  defaultFontFamily: 'Lato-Regular',
  h3FontSize: 18,
  bodyFontSize: 14,
  captionFontSize: 12,
  labelSize10: scaledFont(10),
  imageAvatarWidth: 53,
  iconSmallWidth: 20,
  iconMediumWidth: 30,
  borderRadius8: 8,
} as const;

const { latoRegular: fontFamily, textColor, white } = baseStyles;
const heading = (fontSize: number) =>
  ({ fontSize, fontFamily, fontWeight: '600', color: textColor }) as const;

/** By the flag that picks each; of several flags the first in this order wins. */
export const textStyles = {
  h1: heading(24),
  h2: heading(20),
  h3: heading(baseStyles.h3FontSize),
  h4: heading(16),
  h1albumTitle: { fontSize: 18, fontFamily, fontWeight: 'bold', color: white },
  h3albumTitle: { fontSize: 12, fontFamily, fontWeight: 'bold', color: white },
  h3albumCount: { fontSize: 12, fontFamily, fontWeight: '300', color: white },
  iconText: { fontSize: 14, fontFamily, color: white },
  caption: { fontSize: baseStyles.captionFontSize, fontFamily, color: baseStyles.titleSecondaryColor },
  h7: heading(10),
  temperature: { fontSize: 50, fontFamily, fontWeight: '300' },
} satisfies Record<string, TextStyle>;
