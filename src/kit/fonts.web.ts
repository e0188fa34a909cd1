import { iconFonts } from './iconFonts';
import regular from '../../assets/fonts/Lato-Regular.woff2';
import semiBold from '../../assets/fonts/Lato-Semibold.woff2';
import bold from '../../assets/fonts/Lato-Bold.woff2';

const files: Record<string, string> = {
  'Lato-Regular': regular,
  'Lato-Medium': semiBold,
  'Lato-SemiBold': semiBold,
  'Lato-Bold': bold,
  'Lato-Black': bold,
  DKSugaryPancake: bold,
  'Futura-Bold': bold,
};

const face = (family: string, url: string, display: string) =>
  `@font-face{font-family:"${family}";src:url("${url}");font-weight:100 900;font-display:${display}}`;

/**
 * The browser fetches a face when a text first needs it and shows the text meanwhile. Each face declares every
 * weight, or the browser would thicken "Lato-Bold" once more where a style also says bold.
 */
export async function loadFonts() {
  const style = document.createElement('style');
  style.textContent = [
    ...Object.entries(files).map(([name, url]) => face(name, url, 'swap')),
    ...Object.entries(iconFonts).map(([set, url]) => face(`icons-${set}`, url, 'block')),
  ].join('');
  document.head.append(style);
}
