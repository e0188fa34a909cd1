import { loadAsync } from 'expo-font';
import { iconFonts } from './iconFonts';

const regular = require('../../assets/fonts/Lato-Regular.ttf');
const semiBold = require('../../assets/fonts/Lato-Semibold.ttf');
const bold = require('../../assets/fonts/Lato-Bold.ttf');

/** Three files under all the names that the theme uses; the last two stand in for the brands' own faces. */
export const loadFonts = () =>
  loadAsync({
    'Lato-Regular': regular,
    'Lato-Medium': semiBold,
    'Lato-SemiBold': semiBold,
    'Lato-Semibold': semiBold,
    'Lato-Bold': bold,
    'Lato-Black': bold,
    DKSugaryPancake: bold,
    'Futura-Bold': bold,
    ...Object.fromEntries(Object.entries(iconFonts).map(([set, file]) => [`icons-${set}`, file])),
  });
