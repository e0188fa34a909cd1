/*
 * Makes icon components from path strings. One kind switches between outline and solid with
 * isActive; another is always solid and looks the same in both states, so its caller shows a
 * change by another colour or another icon. The check-in icon is written out by itself, because it
 * changes its shape as well as its colour. Props other than iconColor and isActive go on to the
 * Svg after the defaults, so a width or height from the caller wins.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';
import { baseStyles } from '../theme';

/**
 * Children are left out because each icon draws its own path.
 */
export interface TabIconProps extends Omit<SvgProps, 'children'> {
  iconColor: string;
  /**
   * Left out, it counts as inactive.
   */
  isActive?: boolean;
}

/** Filled when active, else the same shape in outline. */
const outlined = (width: number, height: number, path: string) =>
  function OutlinedIcon({ iconColor, isActive, ...props }: TabIconProps) {
    // Inactive, the inside is painted with the theme's background colour rather than left open.
    // The outline is 2.5 wide, half of it outside the path, so the active shape, which has no
    // stroke, ends 1.25 sooner on each side. A path needs that much room to the edge of the
    // canvas.
    return (
      <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`} {...props}>
        <Path
          d={path}
          fill={isActive ? iconColor : baseStyles.bgColor}
          stroke={iconColor}
          strokeWidth={isActive ? 0 : 2.5}
          strokeLinejoin="round"
        />
      </Svg>
    );
  };

/**
 * The viewBox is given separately from the size, so a path can be drawn in other units than it is
 * shown in. isActive is picked out under the name _ just to keep it from reaching the Svg.
 */
const filled = (width: number, height: number, viewBox: string, path: string) =>
  function FilledIcon({ iconColor, isActive: _, ...props }: TabIconProps) {
    // Evenodd makes inner outlines into holes; the horn and the calendar sheet below rely on it.
    return (
      <Svg width={width} height={height} viewBox={viewBox} {...props}>
        <Path d={path} fill={iconColor} fillRule="evenodd" />
      </Svg>
    );
  };

/**
 * The path runs from 1.5 to 20.5 down, so with half the stroke added it ends at 21.75, just inside
 * the height of 22.
 */
export const HomeIcon = outlined(26, 22, 'M13 1.5 24 10.5H21.2V20.5H16V14H10V20.5H4.8V10.5H2Z');

/**
 * Not the component of the same name in NotificationIcon.tsx, which picks a drawing by kind. The
 * two pieces lie 2.7 apart, of which the inactive outlines take 2.5: moving them closer would make
 * the strokes merge.
 */
export const NotificationIcon = outlined(
  22,
  25,
  'M11 1.5C7 1.5 4.3 4.6 4.3 8.6V13.5L1.8 18.5H20.2L17.7 13.5V8.6C17.7 4.6 15 1.5 11 1.5ZM8.2 21.2H13.8C13.5 22.7 12.4 23.5 11 23.5S8.5 22.7 8.2 21.2Z',
);

/**
 * The second outline lies inside the first and hollows out the horn.
 */
const HORN = 'M1 8H6.5L17 2V21L6.5 15H1ZM3.4 10.3V12.7H7.3L14.6 16.8V6.2L7.3 10.3ZM3.5 16.5H7.6L9.3 23H5.2Z';
/**
 * The same horn without the inner outline, so it stays filled. Change the outer shape in both.
 */
const SOLID_HORN = 'M1 8H6.5L17 2V21L6.5 15H1ZM3.5 16.5H7.6L9.3 23H5.2Z';

/**
 * Drawn in 24 by 24 and shown at 25 by 25, so it comes out slightly enlarged.
 */
export const BroadcastIcon = filled(25, 25, '0 0 24 24', `${HORN}M20 8.5H22.6V14.5H20Z`);

export const InactiveBroadcastIcon = filled(
  25,
  24,
  '0 0 25 24',
  `${SOLID_HORN}M19 5.3C22 6.4 24 8.9 24 11.5S22 16.6 19 17.7V15C20.4 14.2 21.4 13 21.4 11.5S20.4 8.8 19 8Z`,
);

/**
 * The drawing is 26 high and is shown 25 high, so it shrinks to about 0.96 and sits centred, with
 * nearly one unit free on the left and right. The sheet's middle is a hole, and the two bars
 * inside it are solid again.
 */
export const CalendarIcon = filled(
  25,
  25,
  '0 0 24 26',
  'M5 1H7.5V4H16.5V1H19V4H20C21.7 4 23 5.3 23 7V22C23 23.7 21.7 25 20 25H4C2.3 25 1 23.7 1 22V7C1 5.3 2.3 4 4 4H5ZM3.5 10V22C3.5 22.3 3.7 22.5 4 22.5H20C20.3 22.5 20.5 22.3 20.5 22V10ZM6.5 13H17.5V15H6.5ZM6.5 17.5H13.5V19.5H6.5Z',
);

/**
 * Three dots of radius 2.5, centred at 2.5, 10 and 17.5 across. Each is two half circles, as a
 * single arc back to its start would draw nothing.
 */
export const MoreOptionsIcon = filled(
  20,
  6,
  '0 0 20 6',
  'M2.5 .5A2.5 2.5 0 1 1 2.5 5.5 2.5 2.5 0 1 1 2.5 .5ZM10 .5A2.5 2.5 0 1 1 10 5.5 2.5 2.5 0 1 1 10 .5ZM17.5 .5A2.5 2.5 0 1 1 17.5 5.5 2.5 2.5 0 1 1 17.5 .5Z',
);

/**
 * Lies partly outside the panel: it runs from 3 to 20.8 across, while the panel begins at 10.
 */
const ARROW = 'M3 16.6H15.6L12 13 13.9 11.1 20.8 18 13.9 24.9 12 23 15.6 19.4H3Z';
const PANEL =
  'M13 5H28C29.7 5 31 6.3 31 8V28C31 29.7 29.7 31 28 31H13C11.3 31 10 29.7 10 28V8C10 6.3 11.3 5 13 5Z';
/**
 * The panel as a frame 2.6 thick, with its left side open from 13 to 23 down. The arrow's shaft,
 * 16.6 to 19.4, passes through that gap.
 */
const OPEN_PANEL =
  'M10 13V8C10 6.3 11.3 5 13 5H28C29.7 5 31 6.3 31 8V28C31 29.7 29.7 31 28 31H13C11.3 31 10 29.7 10 28V23H12.6V28C12.6 28.2 12.8 28.4 13 28.4H28C28.2 28.4 28.4 28.2 28.4 28V8C28.4 7.8 28.2 7.6 28 7.6H13C12.8 7.6 12.6 7.8 12.6 8V13Z';

/**
 * Panel and arrow are joined into one path so that evenodd works across both. When active, the
 * arrow is solid left of the panel and cut out where it lies over it; as two Paths in one colour
 * it would disappear there. Inactive, the grey of the theme is used and iconColor plays no part.
 * There is no viewBox, so another width or height changes the canvas but not the size of the
 * drawing.
 */
export const CheckInOutIcon = ({ iconColor, isActive, ...props }: TabIconProps) => (
  <Svg width={36} height={36} {...props}>
    <Path
      d={(isActive ? PANEL : OPEN_PANEL) + ARROW}
      fill={isActive ? iconColor : baseStyles.textGrey66Color}
      fillRule="evenodd"
    />
  </Svg>
);
