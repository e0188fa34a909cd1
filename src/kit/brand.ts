import { brand } from '../core/config';

const { kitColour: colour, logo } = brand;

export const brandColours = {
  primaryColor: colour,
  secondaryColor: '#e8e8e8',
  btnPrimaryBgColor: colour,
  btnSecondaryBgColor: '#ffff',
  primaryTextColor: colour,
  secondaryTextColor: '#ffff',
};

/** The build's brand. `schoolLogo` is an SVG: draw it with expo-image. */
export const appTheme = { ...brandColours, schoolLogo: logo() };
