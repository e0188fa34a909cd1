/*
 * Gives each kind of text its style by name. Most are put together once, when the module loads,
 * from the theme's fonts, sizes and colours. The two button texts are getters, because their
 * colours come from `SharedConfig` and may change later. `satisfies` checks every entry as a text
 * style and still keeps the exact names for callers.
 */
import type { TextStyle } from 'react-native';
import { baseStylesV2, defaultTheme, SharedConfig } from './theme';

/**
 * The names in `font` are not those of the styles below: `titleText` is built on `font.h6`, while
 * `h4` here doesn't use `font.h4`.
 */
const { font, fontFamily, fontSize, baseColor } = baseStylesV2;
const { white } = baseColor.neutral;

/**
 * Shared by h1 to h4, h7 and `default`, which add only a size; h2 and h3 come out the same.
 */
const heading = { color: defaultTheme.textColor, fontFamily: fontFamily.bold, fontWeight: '600' } as const;

/**
 * Spread after a font, so its line height of 21 wins over one that the font may bring. The shadow
 * has no offset and so surrounds the letters evenly.
 */
const albumTitle = {
  color: white,
  letterSpacing: 0.5,
  lineHeight: 21,
  paddingHorizontal: 10,
  paddingVertical: 2,
  textShadowColor: 'white',
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius: 1,
};

/** The texts of `StyledText`. Those in a brand colour are made at each reading, to follow a school's own. */
export const textStyles = {
  timeTxt: { fontSize: fontSize.size12, fontWeight: '600', color: defaultTheme.titleSecondaryColor },
  iconText: { ...font.h8, color: white, paddingLeft: 10 },
  albumTitleh1: { ...font.h4, ...albumTitle },
  albumTitleh3: { ...font.h9, ...albumTitle },
  albumCount: {
    ...font.h10,
    color: white,
    letterSpacing: 0.5,
    lineHeight: 21,
    fontWeight: '300',
    paddingHorizontal: 10,
    paddingVertical: 2,
  },
  titleText: { ...font.h6, color: defaultTheme.titleColor },
  descriptionText: { ...font.h8, color: defaultTheme.descriptionColor },
  inputText: { fontFamily: fontFamily.regular, fontSize: fontSize.size14, color: defaultTheme.titleColor },
  // Keep this a getter: spreading `textStyles` into another object would read it once and fix its
  // colour.
  get btnText() {
    return { ...font.h8, color: SharedConfig.Colors.secondaryTextColor };
  },
  get btnTextSecondary() {
    return { ...font.h8, color: SharedConfig.Colors.primaryTextColor };
  },
  h1: { ...heading, fontSize: fontSize.size26 },
  h2: { ...heading, fontSize: fontSize.size18 },
  h3: { ...heading, fontSize: fontSize.size18 },
  h4: { ...heading, fontSize: fontSize.size16 },
  default: { ...heading, fontSize: fontSize.size14 },
  caption: {
    fontSize: fontSize.size12,
    fontFamily: fontFamily.bold,
    color: defaultTheme.titleSecondaryColor,
    letterSpacing: 0.48,
  },
  textColorGrey: { color: defaultTheme.textGreyColor },
  h7: { ...heading, fontSize: fontSize.size12 },
  temperature: {
    fontSize: fontSize.size50,
    fontFamily: defaultTheme.latoRegular,
    fontWeight: '300',
    color: defaultTheme.darkCharcoalBlack,
  },
  imageCaption: {
    fontSize: fontSize.size16,
    fontFamily: defaultTheme.latoRegular,
    color: defaultTheme.white,
    lineHeight: 19.2,
  },
} satisfies Record<string, TextStyle>;
