import { brand } from './config';
import { getValueByKey } from './schoolConfig';

const inBrandColour = (colour: string) => ({
  primaryColor: colour,
  btnPrimaryBgColor: colour,
  primaryTextColor: colour,
});

/** The one holder of the app's colours. The record is changed, never replaced, so read it while drawing. */
export const CustomConfig = {
  Colors: {
    ...inBrandColour(brand.colour),
    secondaryColor: '#a1a1a1',
    btnSecondaryBgColor: 'white',
    secondaryTextColor: 'white',
  },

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
