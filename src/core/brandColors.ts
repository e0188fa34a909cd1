import { Config } from './config';
import { getValueByKey } from './schoolConfig';

const inBrandColour = (colour: string) => ({
  primaryColor: colour,
  btnPrimaryBgColor: colour,
  primaryTextColor: colour,
});

const onWhite = { secondaryColor: '#a1a1a1', btnSecondaryBgColor: 'white', secondaryTextColor: 'white' };

const BRANDS: Record<string, typeof onWhite & ReturnType<typeof inBrandColour>> = {
  DWA: { ...inBrandColour('#f9a453'), ...onWhite },
  PVE: { ...inBrandColour('#4FC6E0'), ...onWhite },
  KLO: { ...inBrandColour('#ec6608'), ...onWhite },
};

/** The same as the kit shows without a brand. */
const NO_BRAND = {
  ...inBrandColour('#f15a22'),
  secondaryColor: '#e8e8e8',
  btnSecondaryBgColor: '#ffff',
  secondaryTextColor: '#ffff',
};

/** The one holder of the app's colours. The record is changed, never replaced, so read it while drawing. */
export const CustomConfig = {
  Colors: { ...(BRANDS[Config.SCHOOL] ?? NO_BRAND) },

  /** Lays the school's own colours over the brand's, when it has set both. */
  async fetchTheme() {
    const { Colors } = CustomConfig;
    const [header, secondary] = await Promise.all([
      getValueByKey('header_color'),
      getValueByKey('secondary_color'),
    ]);
    if (header && secondary) Object.assign(Colors, inBrandColour(header), { secondaryColor: secondary });
    return Colors;
  },
};
