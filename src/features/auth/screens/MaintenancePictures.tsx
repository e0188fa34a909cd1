/*
 * Draws the pictures of the maintenance pages as SVG in the theme's primary colour, some with dark
 * or white details. Props are spread last on the Svg element, so a caller can replace a default
 * size or view box. The pictures with a view box scale to the size they are given; the two
 * patterns have none and repeat their tile over the area instead.
 */
import { useId } from 'react';
import Svg, { Circle, Defs, G, Path, Pattern, Rect, type SvgProps } from 'react-native-svg';
import { baseStyles, SharedConfig } from '../../../kit/theme';

const dark = baseStyles.darkBlue;
/**
 * The fill is switched off because SVG paths are otherwise filled with black. Set on a G, these
 * values are inherited by the paths inside, and a strokeWidth written after the spread wins, as in
 * the crane's 2.5 mouth.
 */
const line = { fill: 'none', strokeWidth: 5, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
/**
 * A function, unlike dark, so that the theme is read while drawing; a theme set after this module
 * loads still reaches the next render.
 */
const colour = () => SharedConfig.Colors.primaryColor;

/** A toy crane that lifts a heart. */
export const Crane = (props: SvgProps) => (
  <Svg viewBox="0 0 200 160" {...props}>
    <Rect x={38} y={124} width={60} height={24} rx={6} fill={colour()} />
    <Circle cx={52} cy={150} r={8} fill={dark} />
    <Circle cx={84} cy={150} r={8} fill={dark} />
    <G stroke={dark} {...line}>
      <Path d="M60 124V28M76 124V28M60 108L76 92M76 108L60 92M60 76L76 60M76 76L60 60M44 28H164M68 10L44 28M68 10L164 28M68 10V28" />
      <Path d="M148 28V66" />
    </G>
    <Path d="M148 108C116 86 130 62 148 76 166 62 180 86 148 108Z" fill={colour()} />
    <Circle cx={141} cy={85} r={2.5} fill="white" />
    <Circle cx={155} cy={85} r={2.5} fill="white" />
    <Path d="M142 92Q148 97 154 92" stroke="white" {...line} strokeWidth={2.5} />
  </Svg>
);

/** Building blocks, for the corner on the left. */
export const Blocks = (props: SvgProps) => (
  <Svg width={130} height={100} viewBox="0 0 130 100" {...props}>
    <Rect x={0} y={60} width={40} height={40} rx={4} fill={colour()} />
    <Rect x={44} y={60} width={40} height={40} rx={4} fill={colour()} opacity={0.35} />
    <Rect x={20} y={16} width={40} height={40} rx={4} fill={colour()} opacity={0.6} />
    <Path d="M88 100V84a16 16 0 0 1 32 0V100Z" fill={dark} opacity={0.25} />
    <Path
      d="M12 88L20 70 28 88M15 82H25M58 72V88H66a4 4 0 0 0 0 -8 4 4 0 0 0 0 -8ZM48 30a8 8 0 1 0 0 12"
      stroke="white"
      {...line}
      strokeWidth={3}
    />
  </Svg>
);

/** Two cones, for the other corner. */
export const Cones = (props: SvgProps) => (
  <Svg width={100} height={64} viewBox="0 0 100 64" {...props}>
    {[0, 44].map(x => (
      <G key={x} x={x} opacity={x ? 1 : 0.6}>
        <Path d="M8 56L20 8H28L40 56Z" fill={colour()} />
        <Path d="M15 30H33M11 44H37" stroke="white" {...line} />
        <Path d="M2 58H46" stroke={dark} {...line} />
      </G>
    ))}
  </Svg>
);

/** A tool box with a friendly face. */
export const ToolBox = (props: SvgProps) => (
  <Svg viewBox="0 0 200 160" {...props}>
    <G stroke={dark} {...line}>
      <Path d="M70 60V44a12 12 0 0 1 12 -12H118a12 12 0 0 1 12 12V60" />
      <Path d="M44 60V22M36 22H52V10H36Z" />
      <Path d="M156 60V30a13 13 0 0 1 -9 -22V20H165V8a13 13 0 0 1 -9 22" />
    </G>
    <Rect x={24} y={60} width={152} height={90} rx={12} fill={colour()} />
    <Path d="M24 92H84M116 92H176" stroke="white" {...line} />
    <Rect x={84} y={82} width={32} height={20} rx={5} fill="white" />
    <Circle cx={76} cy={114} r={4} fill="white" />
    <Circle cx={124} cy={114} r={4} fill="white" />
    <Path d="M86 124Q100 136 114 124" stroke="white" {...line} />
  </Svg>
);

/**
 * The 64-unit tile holds two dots, spanning 7 to 25 and 34 to 62 both ways, so neither touches the
 * edge and no circle is cut where tiles meet.
 */
export function Dots(props: SvgProps) {
  // The fill finds its pattern by id, so each instance gets its own; a fixed id could clash with
  // another picture's.
  const id = useId();
  return (
    <Svg {...props}>
      <Defs>
        <Pattern id={id} width={64} height={64} patternUnits="userSpaceOnUse">
          <Circle cx={16} cy={16} r={9} fill={colour()} />
          <Circle cx={48} cy={48} r={14} fill={colour()} />
        </Pattern>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

/** The tape around a building site. */
export function Stripes(props: SvgProps) {
  const id = useId();
  // On the 40-wide tile the white band covers 20 to 40 at the top and 0 to 20 at the bottom, which
  // leaves an equal stripe of colour. Stacked rows would be shifted by 20 against each other, so
  // this suits a strip no taller than one tile.
  return (
    <Svg {...props}>
      <Defs>
        <Pattern id={id} width={40} height={20} patternUnits="userSpaceOnUse">
          <Rect width={40} height={20} fill={colour()} />
          <Path d="M0 20L20 0H40L20 20Z" fill="white" opacity={0.6} />
        </Pattern>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
