/*
 * Gives the heights of headers and status bar for the platform and the window. The window is
 * measured once, when the module loads, so a later rotation or resize doesn't change the answers.
 */
import { Dimensions, Platform } from 'react-native';
import { KitConstants } from '../../core/constants/kit';
import { baseStyles } from '../theme';

const { height } = Dimensions.get('window');
const isIos = Platform.OS === 'ios';
/** iPhones have had a notch since the first that was this high. */
const hasNotch = isIos && !(Platform as { isPad?: boolean }).isPad && height >= 812;

export const getNavHeaderHeight = () =>
  isIos ? baseStyles.iosHeaderNavHeight : baseStyles.androidHeaderNavHeight;

export const getNavHeaderWithSearchBarHeight = () =>
  getNavHeaderHeight() + baseStyles.searchBarContainerHeight;

export function getStatusBarHeight(): number {
  if (!isIos) return baseStyles.androidStatusBarHeight;
  return hasNotch ? baseStyles.iosNotchStatusBarHeight : baseStyles.iosStatusBarHeight;
}

/**
 * The limit itself counts as small: a window exactly SMALLER_VIEWPORT high gets the small-screen
 * height.
 */
export const getHeaderContainerHeight = () =>
  height <= KitConstants.SMALLER_VIEWPORT
    ? baseStyles.headerContainerHeightSmallScreen
    : baseStyles.headerContainerHeight;
