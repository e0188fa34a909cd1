/*
 * Draws two pictures as vectors, a banner and a map of services around one account, in shades that
 * go with the theme's purple. Both spread the caller's props over the Svg, so the caller decides
 * the size while the viewBox keeps the inner coordinates fixed. The banner fills its box and crops
 * what overhangs, whereas the map is fitted in whole.
 */
import Svg, { Circle, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { baseStylesV2 } from '../../../kit/theme';

const { purple } = baseStylesV2.baseColor.neutral;
const light = '#E9DDF0';
const mid = '#B08CC4';
/**
 * Shared by the line drawings. Where a thinner stroke is wanted, strokeWidth has to follow the
 * spread, or the 4 from here would win.
 */
const line = { fill: 'none', strokeWidth: 4, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A gate that stands open, with the key that opens all doors. */
export const OmnigateBanner = (props: SvgProps) => (
  <Svg viewBox="0 0 400 120" preserveAspectRatio="xMidYMid slice" {...props}>
    <Rect width={400} height={120} fill={purple} />
    <Circle cx={40} cy={120} r={80} fill={mid} opacity={0.35} />
    <Circle cx={370} cy={10} r={70} fill={mid} opacity={0.35} />
    <G stroke="white" {...line}>
      <Path d="M166 98V56a34 34 0 0 1 68 0V98M152 98H248" />
      <Path d="M180 98V58a20 20 0 0 1 40 0V98" opacity={0.6} />
      <Path d="M96 60a12 12 0 1 1 -24 0 12 12 0 1 1 24 0ZM96 60H134M124 60V70M134 60V72" />
      <Path d="M290 44H324V84H290ZM298 56H316M298 66H316M298 76H308" />
    </G>
  </Svg>
);

/** Where each service stands around the one account. */
const services: [x: number, y: number, drawing: string][] = [
  [60, 50, 'M-14 14V-2L0 -14 14 -2V14ZM-4 14V4H4V14'],
  [60, 160, 'M-14 -10H14V12H-14ZM-14 -3H14M-6 -15V-7M6 -15V-7'],
  [240, 50, 'M-14 -11H14V7H-2L-9 14V7H-14Z'],
  [240, 160, 'M-14 -10H14V11H-14ZM-14 7L-5 -2 2 5 7 1 14 7M6 -4V-3.9'],
  [150, 26, 'M0 13C-20 0 -12 -14 0 -6 12 -14 20 0 0 13Z'],
  [150, 184, 'M-12 -14H12V14H-12ZM-5 -6H5M-5 0H5M-5 6H1'],
];

/**
 * Later shapes cover earlier ones, so the dotted lines come first and their ends vanish under the
 * discs. The entry at 60, 50 gives the line M150 105L60 50 and a group moved to that point, which
 * is why its drawing is laid out around 0, 0. Positions double as keys and must differ.
 */
export const OmnigateServices = (props: SvgProps) => (
  <Svg viewBox="0 0 300 210" {...props}>
    <G stroke={mid} {...line} strokeWidth={3} strokeDasharray="1 8">
      {services.map(([x, y]) => (
        <Path key={`${x} ${y}`} d={`M150 105L${x} ${y}`} />
      ))}
    </G>
    {services.map(([x, y, drawing]) => (
      <G key={`${x} ${y}`} x={x} y={y}>
        <Circle r={26} fill={light} />
        <Path d={drawing} stroke={purple} {...line} strokeWidth={3} />
      </G>
    ))}
    <Circle cx={150} cy={105} r={36} fill={purple} />
    <Path d="M150 100a9 9 0 1 0 -0.1 0ZM132 124a18 18 0 0 1 36 0" stroke="white" {...line} />
  </Svg>
);
