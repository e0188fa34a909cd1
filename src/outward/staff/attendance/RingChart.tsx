/*
 * Draws a ring of coloured arcs over a full background circle, with room for content in the
 * middle. Each arc is a whole circle whose dash pattern shows only its share.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { baseStylesV2 } from '../../../kit/theme';

export interface RingChartProps {
  /** Shares in per cent, clockwise from the top. */
  sections: { share: number; color: string }[];
  /**
   * The outer edge of the ring; the view is twice this wide and high.
   */
  radius: number;
  innerRadius: number;
  backgroundColor?: string;
  /** In the middle of the ring. */
  children?: ReactNode;
}

export function RingChart({ sections, radius, innerRadius, children, ...props }: RingChartProps) {
  // A stroke spreads evenly to both sides of its path, so the path runs midway. With radii 50 and
  // 40 it lies at 45, and a stroke of 10 covers 40 to 50.
  const middle = (radius + innerRadius) / 2;
  const length = 2 * Math.PI * middle;
  // Shares that were rounded one by one can come to more than the ring.
  const whole = Math.max(
    100,
    sections.reduce((sum, { share }) => sum + share, 0),
  );
  const ring = { cx: radius, cy: radius, r: middle, fill: 'none', strokeWidth: radius - innerRadius };
  // Each arc starts where the shares before it end. On a length of 200, shares of 25 and 50 give
  // parts of 50 and 100, starting at 0 and 50; the last 50 stays background.
  const arcs = sections.map(({ share, color }, at) => ({
    color,
    part: (share / whole) * length,
    start: (sections.slice(0, at).reduce((sum, before) => sum + before.share, 0) / whole) * length,
  }));
  // The negative offset moves a dash forward to its start, and the rotation by -90 degrees moves
  // zero from the right-hand side to the top.
  return (
    <View style={{ width: 2 * radius, height: 2 * radius }}>
      <Svg width={2 * radius} height={2 * radius}>
        <Circle {...ring} stroke={props.backgroundColor ?? baseStylesV2.baseColor.neutral.lightGrey} />
        {arcs.map(
          ({ part, start, color }, at) =>
            part > 0 && (
              <Circle
                key={at}
                {...ring}
                stroke={color}
                strokeDasharray={`${part} ${length - part}`}
                strokeDashoffset={-start}
                transform={`rotate(-90 ${radius} ${radius})`}
              />
            ),
        )}
      </Svg>
      <View style={styles.middle}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
