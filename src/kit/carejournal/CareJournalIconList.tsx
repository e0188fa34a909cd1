/*
 * Draws the icon for a kind of care entry on a coloured disc. Two factories turn path data into
 * components: one fills a single shape, the other strokes several lines. A table maps names to
 * these components, and CareJournalIconList looks the name up and passes the colours on.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { baseStylesV2 } from '../theme';

const { navy } = baseStylesV2.baseColor.neutral;

interface IconColours {
  /** The disc behind the drawing. */
  iconColor?: string;
  /**
   * Colours the filled icons only; the stroked ones stay navy.
   */
  iconOutlineColor?: string;
}

/**
 * The view box matches the size, so path coordinates are the same as points on the 50 by 50 disc,
 * whose centre is 25, 25.
 */
const Disc = ({ iconColor, children }: IconColours & { children: ReactNode }) => (
  <Svg width={50} height={50} viewBox="0 0 50 50" fill="none">
    <Circle cx={25} cy={25} r={25} fill={iconColor} />
    {children}
  </Svg>
);

/**
 * The even-odd rule makes a shape inside another one a hole, through which the disc shows. Called
 * at module level, so each component keeps its identity between renders.
 */
const solid = (path: string) =>
  function SolidIcon({ iconColor, iconOutlineColor = navy }: IconColours) {
    return (
      <Disc iconColor={iconColor}>
        <Path d={path} fill={iconOutlineColor} fillRule="evenodd" />
      </Disc>
    );
  };

/**
 * Each path is its own key, so the paths of one icon must differ.
 */
const lined = (...paths: string[]) =>
  function LinedIcon({ iconColor }: Pick<IconColours, 'iconColor'>) {
    return (
      <Disc iconColor={iconColor}>
        <G stroke={navy} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round">
          {paths.map(path => (
            <Path key={path} d={path} />
          ))}
        </G>
      </Disc>
    );
  };

const MilkIcon = solid(
  'M25 8C23.2 8 22.3 9.4 22.3 11V13H27.7V11C27.7 9.4 26.8 8 25 8ZM19.5 14.2H30.5V17.6H19.5ZM19.2 18.8H30.8C32.3 20.6 33 22.3 33 24.5V38C33 40.2 31.2 42 29 42H21C18.8 42 17 40.2 17 38V24.5C17 22.3 17.7 20.6 19.2 18.8ZM24.5 24.5V26.5H30.5V24.5ZM24.5 30V32H30.5V30ZM24.5 35.5V37.5H30.5V35.5Z',
);

/** A spoon. */
const FeedIcon = solid(
  'M38 12C34.9 8.9 29.2 9.6 25.8 13C22.8 16 22 20.2 23.6 23.4L11.2 35.8C10.1 36.9 10.1 38.7 11.2 39.8C12.3 40.9 14.1 40.9 15.2 39.8L27.6 27.4C30.8 29 35 28.2 38 25.2C41.4 21.8 41.1 15.1 38 12Z',
);

/**
 * The two small rectangles near the upper corners lie inside the outline and so become holes.
 */
const DiapperIcon = solid(
  'M10 15H40V23.5C34.5 24.3 31 28 30.2 33.6C30 35.5 28.6 36.5 27 36.5H23C21.4 36.5 20 35.5 19.8 33.6C19 28 15.5 24.3 10 23.5ZM13 18V20.5H18V18ZM32 18V20.5H37V18Z',
);

/**
 * The strokes are, in order, the head, the mouth, the two closed eyes and a "Z" at the upper
 * right.
 */
const NapIcon = lined(
  'M23 15.5C15.6 15.5 12 20.4 12 25.5C9.5 25.3 9.5 30.3 12.3 30C13.5 35.8 17.7 39 23 39C28.3 39 32.5 35.8 33.7 30C36.5 30.3 36.5 25.3 34 25.5C34 20.4 30.4 15.5 23 15.5C21 17.5 22.5 20.3 25 19.3',
  'M19.5 32.5C21.2 34.8 24.8 34.8 26.5 32.5',
  'M16.5 26.5C17.3 28 19.7 28 20.5 26.5',
  'M25.5 26.5C26.3 28 28.7 28 29.5 26.5',
  'M34.5 9.5H40.5L34.5 16.5H40.5',
);

/**
 * A rectangle, and a fold running from its upper corners down to the middle, like an envelope.
 */
const NoteIcon = lined('M11 16H39V35H11Z', 'M11.5 16.5L25 27.5L38.5 16.5');

/** The diaper's name is spelled as its callers spell it. */
const icons = {
  MILK: MilkIcon,
  FEED: FeedIcon,
  SOLID: FeedIcon,
  DIAPPER: DiapperIcon,
  NAP: NapIcon,
  NOTE: NoteIcon,
};

/** What a care entry is about, drawn on a disc. A name that isn't known draws nothing. */
export function CareJournalIconList({ iconName = '', ...colours }: IconColours & { iconName?: string }) {
  // Looks only at the table's own keys. A plain lookup of a name such as "toString" would find an
  // inherited function and try to render it.
  const Icon = Object.hasOwn(icons, iconName) ? icons[iconName as keyof typeof icons] : undefined;
  return Icon ? <Icon {...colours} /> : null;
}
