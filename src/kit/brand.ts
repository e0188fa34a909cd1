import { Config } from '../core/config';

type Picture = number | string;

const brands: Record<string, { colour: string; logo: Picture }> = {
  DWA: { colour: '#f9a350', logo: require('../../assets/brands/dwa-logo.svg') },
  PVE: { colour: '#4FC6E0', logo: require('../../assets/brands/pve-logo.svg') },
  KLO: { colour: '#ec6608', logo: require('../../assets/brands/klo-logo.svg') },
};

const brand = brands[Config.SCHOOL];
const colour = brand?.colour ?? '#f15a22';

export const brandColours = {
  primaryColor: colour,
  secondaryColor: '#e8e8e8',
  btnPrimaryBgColor: colour,
  btnSecondaryBgColor: '#ffff',
  primaryTextColor: colour,
  secondaryTextColor: '#ffff',
};

/** The build's brand. `schoolLogo` is an SVG: draw it with expo-image. */
export const appTheme = { ...brandColours, schoolLogo: brand?.logo as Picture | undefined };
