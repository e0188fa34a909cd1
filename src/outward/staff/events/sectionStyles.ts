/*
 * Holds plain style objects for pictures, titles and sections to share; apart from the navTitle
 * getter, their values are read from the theme once, when the module loads, and don't follow later
 * changes.
 */
import { baseStyles, SharedConfig } from '../../../kit/theme';

export const imageStyles = {
  cardImageContainer: { height: 200, width: '100%', backgroundColor: baseStyles.inactiveColor },
  cardImage: { width: '100%', height: '100%' },
  iconImage: { height: baseStyles.iconSmallHeight, width: baseStyles.iconSmallWidth },
} as const;

export const navStyles = {
  /** Made at each reading, to follow a school's own colours. */
  get navTitle() {
    return { fontSize: baseStyles.navTitleFontSize, color: SharedConfig.Colors.secondaryTextColor };
  },
};

export const sectionStyles = {
  section: {
    flex: 1,
    flexDirection: 'column',
    justifyContent: 'flex-end',
    paddingBottom: baseStyles.defaultPaddingWidth / 2,
  },
} as const;
