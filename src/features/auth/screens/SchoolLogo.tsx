/*
 * Shows the theme's school logo whole within the brand's size, with the brand's name for screen
 * readers.
 */
import { Image } from 'expo-image';
import { brand } from '../../../core/config';
import { appTheme } from '../../../kit/theme';

export const SchoolLogo = () => (
  <Image
    source={appTheme.schoolLogo}
    style={brand.logoSize}
    contentFit="contain"
    accessible
    accessibilityLabel={brand.name}
  />
);
