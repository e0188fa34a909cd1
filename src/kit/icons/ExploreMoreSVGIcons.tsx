/*
 * Draws a menu tile's picture from the table in menuDrawings, in the colour the caller gives. The
 * name is looked up there, and each part of the drawing becomes one Path, whose paint word is
 * turned into stroke and fill by the paints table. The parts are painted in the order of the list,
 * so a later one covers an earlier one. The frame has the same size whatever the name, so a row of
 * tiles keeps its layout even when a drawing is absent.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path, type PathProps } from 'react-native-svg';
import { menuDrawings, type Drawing, type Paint } from './menuDrawings';

type IconName = keyof typeof menuDrawings;

/**
 * Object.keys is typed as plain strings. The cast holds because the table is a fixed literal with
 * no keys beyond those its type shows.
 */
const names = Object.keys(menuDrawings) as IconName[];
/**
 * Maps each name to itself, so that callers can write SVG_ICONS.EVENT and get 'EVENT'.
 * Object.fromEntries loses the link between key and value, and the cast puts it back. Built from
 * the table, it can't fall out of step with the drawings.
 */
export const SVG_ICONS = Object.fromEntries(names.map(name => [name, name])) as { [name in IconName]: name };

/**
 * Typed by Paint, so a new paint word in menuDrawings doesn't compile until it has an entry here.
 */
const paints: Record<Paint, (colour: string) => PathProps> = {
  // Sets no fill of its own and so takes the "none" of the Svg around it: what lies beneath shows
  // through.
  line: stroke => ({ stroke, strokeWidth: 2 }),
  // With evenodd, a shape inside another one is cut out of it. The ticks in CLASS_ATTENDANCE
  // depend on this.
  solid: fill => ({ fill, fillRule: 'evenodd' }),
  // The white inside hides the parts painted before it, so cards can lie on top of each other.
  card: stroke => ({ stroke, strokeWidth: 2, fill: 'white' }),
  toy: stroke => ({ stroke, strokeWidth: 1.7, fill: 'black' }),
  dark: stroke => ({ stroke, strokeWidth: 2, fill: 'black' }),
};

export interface ExploreMoreSVGIconsProps {
  iconName?: string;
  iconColor: string;
}

/** The picture of a menu tile. A name that it doesn't know leaves the place empty. */
export function ExploreMoreSVGIcons({ iconName = '', iconColor }: ExploreMoreSVGIconsProps) {
  // Object.hasOwn keeps inherited names such as "toString" from being taken for drawings. The
  // annotation as Drawing lets size be read even though many entries leave it out.
  const drawing: Drawing | undefined = Object.hasOwn(menuDrawings, iconName)
    ? menuDrawings[iconName as IconName]
    : undefined;
  // There is no viewBox, so this sets the canvas and doesn't scale the paths: one path unit is one
  // layout unit.
  const [width, height] = drawing?.size ?? [FRAME, FRAME];
  return (
    <View style={styles.iconFrame} aria-hidden>
      {drawing && (
        <Svg width={width} height={height} fill="none" strokeLinecap="round" strokeLinejoin="round">
          {drawing.parts.map(([paint, path]) => (
            <Path key={path} d={path} {...paints[paint](iconColor)} />
          ))}
        </Svg>
      )}
    </View>
  );
}

/**
 * Declared below the component that reads it, which works because the component runs only after
 * the whole module has been evaluated.
 */
const FRAME = 55;

/**
 * A canvas larger than the frame is clipped: GUARDIANS is 56 wide and loses its last unit, which
 * holds no line. A smaller one isn't centred but sits at the top left.
 */
const styles = StyleSheet.create({ iconFrame: { width: FRAME, height: FRAME, overflow: 'hidden' } });
