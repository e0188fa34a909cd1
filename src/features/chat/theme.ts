import { baseStyles } from '../../kit/theme';

const { primaryColor: brand, secondaryColor: secondary, white } = baseStyles;

const light = {
  background: white,
  text: baseStyles.titleColor,
  caption: baseStyles.dimGray,
  separator: baseStyles.platinumColor,
  error: baseStyles.errorColor,
  field: baseStyles.whisperColor,
  incoming: { background: baseStyles.whisperColor, color: baseStyles.titleColor },
};

const dark: typeof light = {
  background: '#161616',
  text: white,
  caption: '#b0b0b0',
  separator: '#393939',
  error: '#ff8a80',
  field: '#2c2c2c',
  incoming: { background: '#2c2c2c', color: white },
};

/**
 * The chat's colours, by the phone's colour scheme; dark unless it is "light". They are the build's brand's: a school's
 * own colours aren't made to stand behind white text.
 */
export function getSendbirdCustomTheme(scheme?: string | null) {
  const onBrand = { background: brand, color: white };
  const base = scheme === 'light' ? light : dark;
  return {
    ...base,
    isDark: base === dark,
    primary: brand,
    secondary,
    button: onBrand,
    badge: onBrand,
    /** The line around a field in use. */
    highlight: brand,
    outgoing: onBrand,
    pressed: onBrand,
  };
}

export type ChatTheme = ReturnType<typeof getSendbirdCustomTheme>;
