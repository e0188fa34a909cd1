import { now } from '../core/dates';
import { appTheme, brandColours } from './brand';
import { scaledFont } from './scale';
import { baseStyles } from './tokens';

export { appTheme } from './brand';
export { scaledFont, scaledHeight, scaledWidth } from './scale';
export { baseStyles } from './tokens';

export const defaultTheme = { ...baseStyles, ...appTheme };

const fontFamily = { regular: 'Lato-Regular', bold: 'Lato-Bold', semiBold: 'Lato-Semibold' };

const fontSize = {
  size50: scaledFont(50),
  size32: scaledFont(32),
  size26: scaledFont(26),
  size18: scaledFont(18),
  size16: scaledFont(16),
  size14: scaledFont(14),
  size12: scaledFont(12),
  size10: scaledFont(10),
};

const preset = (family: keyof typeof fontFamily, size: keyof typeof fontSize) => ({
  fontFamily: fontFamily[family],
  fontSize: fontSize[size],
});

export const baseStylesV2 = {
  appTheme,
  baseColor: {
    status: {
      information: '#41B2F3',
      success: '#12B886',
      warning: '#E7AC08',
      error: '#C80000',
      draft: '#A8A8A8',
      required: '#F1BE48',
    },
    neutral: {
      purple: '#6A3485',
      navy: '#38576B',
      darkestGrey: '#303030',
      darkerGrey: '#505050',
      darkGrey: '#6C6C6C',
      grey: '#ABABAB',
      lightGrey: '#CFCFCF',
      lighterGrey: '#E4E4E4',
      lightestGrey: '#F8F8F8',
      white: '#FFFFFF',
      page: '#F2F2F2',
    },
  },
  fontFamily,
  fontSize,
  spacing: { size5: 5, size10: 10, size15: 15, size20: 20, size30: 30, size40: 40 },
  fontWeight: { weight400: '400', weight600: '600', weight700: '700', weight900: '900' },
  borderRadius: { radius6: 6 },
  /** A text's role decides its size: no widget or page writes one of its own. They grow with the phone. */
  font: {
    /** A figure that fills its page. */
    h1: preset('regular', 'size50'),
    /** A sum or other figure above its page. */
    h2: preset('bold', 'size32'),
    /** A greeting. */
    h3: preset('regular', 'size26'),
    /** The title of a page, a window or a card. */
    h4: preset('bold', 'size18'),
    h5: preset('regular', 'size18'),
    /** A name, a label or a button in what is read. */
    h6: preset('bold', 'size16'),
    /** What is read, and what is typed. */
    h7: preset('regular', 'size16'),
    /** What explains it: lines of a list, hints, problems. */
    h8: preset('regular', 'size14'),
    /** Captions, times and counts. */
    h9: preset('bold', 'size12'),
    h10: preset('regular', 'size12'),
    /** Marks of a few letters. */
    h11: preset('bold', 'size10'),
  },
  icon: { medium: 30, small: 20, xsmal: 14 },
} as const;

export type Colors = typeof brandColours;

/** What a school may set; text on a brand colour and the second button's fill stay as they are. */
const ownColours = ['primaryColor', 'secondaryColor', 'btnPrimaryBgColor', 'primaryTextColor'] as const;
type OwnColour = (typeof ownColours)[number];

export interface PermissionRule {
  static?: readonly string[];
  dynamic?: Record<string, (data: any) => boolean>;
}
export type PermissionRules = Record<string, PermissionRule>;

/**
 * What the app sets in the kit while it runs. `Colors` is written into, never replaced, so that every holder
 * sees a school's own colours; read it while drawing, not while loading.
 */
export const SharedConfig = {
  Colors: { ...brandColours } as Colors,
  rules: {} as PermissionRules,
  Calendar: { initData: {} as Record<string, unknown[]> },

  setTheme(theme: Pick<Colors, OwnColour>, redrawTarget?: { forceUpdate(): void }) {
    for (const name of ownColours) this.Colors[name] = theme[name];
    redrawTarget?.forceUpdate();
  },

  setRules(rules: PermissionRules) {
    this.rules = rules;
  },

  /** An empty list for every day from two years ago up to, but without, today in two years. */
  initCalendar() {
    const today = now().startOf('day');
    const end = today.add(24, 'month');
    const days: Record<string, unknown[]> = {};
    for (let day = today.subtract(24, 'month'); day.isBefore(end); day = day.add(1, 'day')) {
      days[day.format('YYYY-MM-DD')] = [];
    }
    this.Calendar.initData = days;
  },
};
