import { Image } from 'expo-image';
import { Config, schoolName } from '../../../core/config';
import { appTheme } from '../../../kit/theme';

const sizes: Record<string, { width: number; height: number }> = {
  KLO: { width: 150, height: 80 },
  PVE: { width: 115, height: 140 },
  DWA: { width: 150, height: 110 },
};

export const SchoolLogo = () => (
  <Image
    source={appTheme.schoolLogo}
    style={sizes[Config.SCHOOL] ?? sizes.DWA}
    contentFit="contain"
    accessible
    accessibilityLabel={schoolName}
  />
);
