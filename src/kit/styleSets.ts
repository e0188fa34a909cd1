/*
 * Holds styles that several widgets can share: for buttons, pictures, inputs and shadows. Most are
 * plain objects, built once from the theme when the module loads. The button styles are getters
 * instead, and read `SharedConfig.Colors` anew each time they are used.
 */
import type { TextStyle } from 'react-native';
import { baseStyles, baseStylesV2, SharedConfig } from './theme';

const centred = { justifyContent: 'center', alignItems: 'center' } as const;

/**
 * Shared by `btnPrimary` and `btnSecondary`. It has no colours, since anything put here is fixed
 * at load.
 */
const buttonBase = {
  ...centred,
  boxShadow: baseStyles.boxShadow,
  borderRadius: baseStyles.borderRadius6,
  height: baseStyles.btnHeight,
  fontWeight: '500',
} as const;

/**
 * Radii of half the size make circles: 20 for 40. The image fills its parent and so needs the same
 * 20.
 */
export const avatarStyles = {
  profileAvatar: { width: 40, height: 40, borderRadius: 20, backgroundColor: baseStyles.noImageBgColor },
  avatarImageCircularStyle: { width: '100%', height: '100%', borderRadius: 20 },
  attendanceAvathar: {
    height: 57.9,
    width: 58.4,
    borderRadius: 30,
    backgroundColor: baseStyles.noImageBgColor,
  },
} as const;

/** A text input inside a field that shows by its own line that it has the focus. */
export const plainInput: TextStyle = {
  flex: 1,
  minWidth: 0,
  minHeight: 44,
  paddingHorizontal: 0,
  fontFamily: baseStyles.latoRegular,
  fontSize: baseStyles.titleFontSize,
  color: baseStyles.titleColor,
  // A browser's own frame; only browsers know the value.
  ...({ outlineStyle: 'none' } as object),
};

/** Made at each reading, to follow a school's own colours. */
export const buttonStyles = {
  // Built without `buttonBase`, so it has no shadow or font weight, and its corner radius is
  // another one.
  get defaultBtn() {
    return {
      ...centred,
      borderRadius: baseStyles.borderRadius,
      height: baseStyles.btnHeight,
      backgroundColor: SharedConfig.Colors.primaryColor,
      color: baseStylesV2.baseColor.neutral.white,
    };
  },
  // Read it where it is drawn: a copy kept in a constant or in `StyleSheet.create` holds the
  // colours of that moment.
  get btnPrimary() {
    const { btnPrimaryBgColor, secondaryTextColor } = SharedConfig.Colors;
    return { ...buttonBase, backgroundColor: btnPrimaryBgColor, color: secondaryTextColor };
  },
  // Its border takes the colour that fills the primary button, so the two still match when the
  // colours change.
  get btnSecondary() {
    const { btnSecondaryBgColor, btnPrimaryBgColor, primaryTextColor } = SharedConfig.Colors;
    return {
      ...buttonBase,
      backgroundColor: btnSecondaryBgColor,
      color: primaryTextColor,
      borderWidth: 1,
      borderStyle: 'solid',
      borderColor: btnPrimaryBgColor,
    } as const;
  },
};

/**
 * The first shadow lies behind letters and works on a text only; the other two lie behind boxes.
 */
export const shadowStyles = {
  defaultShadow: {
    textShadowColor: 'rgba(0, 0, 0, 0.6)',
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 5,
  },
  multiSelectShadow: { boxShadow: '0 1px 1px rgba(0, 0, 0, 0.18)' },
  chartShadow: { boxShadow: '0 2px 3.84px rgba(0, 0, 0, 0.25)' },
};

export const textfieldStyles = {
  defaultTextfield: { backgroundColor: baseStyles.bgColor, justifyContent: 'center' },
} as const;
