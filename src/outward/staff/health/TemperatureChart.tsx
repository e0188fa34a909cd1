/*
 * Draws readings as a smooth line over a grid, with value labels at the left and labels along the
 * bottom. The places of the grid, the line and the labels come from the same few functions, so
 * they stay aligned. Those across depend on the measured width, so the plot waits for the first
 * layout.
 */
import { max, min, ticks } from 'd3-array';
import { curveCatmullRom, line } from 'd3-shape';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line, Path } from 'react-native-svg';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

/**
 * Stands in for either axis when it is not given.
 */
const STEPS = [0, 1, 2, 3, 4, 5, 6];

export interface TemperatureChartProps<Label = unknown> {
  /**
   * Spread evenly by position in the list; null is treated as an empty list.
   */
  points: readonly number[] | null;
  /** Its least and greatest values are the chart's bottom and top. */
  yAxis?: readonly number[] | null;
  xAxis?: readonly Label[] | null;
  strokeWidth?: number;
  fillColor?: string;
  labelFormatY?: (value: number) => string;
  labelFormatX?: (value: Label, index: number) => string;
}

const { chartHeight, xAxisHeight } = baseStyles;
/**
 * Kept free on each side of the plot, so that the outermost points do not lie on its border.
 */
const EDGE = 10;
/**
 * The plot's own height; the strip left below it holds the labels of the x axis.
 */
const height = chartHeight - xAxisHeight;

export function TemperatureChart<Label = unknown>({
  strokeWidth = 1,
  fillColor = baseStyles.textColorBlack,
  labelFormatY = String,
  labelFormatX = String,
  ...props
}: TemperatureChartProps<Label>) {
  const points = props.points ?? [];
  const yAxis = props.yAxis ?? STEPS;
  const xAxis = props.xAxis ?? (STEPS as unknown as readonly Label[]);
  const [width, setWidth] = useState(0);
  // An empty axis has no least or greatest value, so both become 0.
  const [least = 0, greatest = 0] = [min(yAxis), max(yAxis)];

  // Spreads `count` places evenly between the edges. With a width of 320 and 4 places they are 10,
  // 110, 210 and 310. A single place goes to the middle, which also avoids dividing by zero.
  const placesOf = (count: number) => (at: number) =>
    count < 2 ? width / 2 : EDGE + (at * (width - 2 * EDGE)) / (count - 1);
  const x = placesOf(points.length);
  // Counted apart from the points: labels stand under their points only if there are as many of
  // each.
  const labelX = placesOf(xAxis.length);
  // Turned over, because y grows downwards in SVG. On an axis from 35 to 40, 35 lies 10 above the
  // bottom, 40 lies 10 below the top and 37.5 halfway. If all axis values are equal, the divisor
  // becomes 1 in place of 0.
  const y = (value: number) =>
    height - EDGE - ((value - least) / (greatest - least || 1)) * (height - 2 * EDGE);
  // The number of points is just a hint to `ticks`, which picks round steps: 35 to 40 with 6
  // points gives 35, 36 and so on to 40. Without points there are no levels.
  const levels = points.length ? ticks(least, greatest, points.length) : [];
  // Values below the axis are raised to its least value, so a 0 on an axis from 35 is drawn at 35
  // and does not pull the line out of the plot. Values above the axis are not limited. With no
  // points the path is null and no line is drawn.
  const path = line<number>((_, at) => x(at), y).curve(curveCatmullRom.alpha(0.75))(
    points.map(point => Math.max(point, least)),
  );

  return (
    <View style={styles.chart}>
      <View style={styles.levels}>
        {levels.map(level => (
          <View key={level} style={[styles.level, { top: y(level) - 10 }]}>
            <StyledTextV2 h10>{labelFormatY(level)}</StyledTextV2>
          </View>
        ))}
      </View>
      <View style={styles.room} onLayout={event => setWidth(event.nativeEvent.layout.width)}>
        {width > 0 && (
          <>
            <Svg width={width} height={height}>
              {levels.map(level => (
                <Line key={`level ${level}`} x1={0} x2={width} y1={y(level)} y2={y(level)} {...grid} />
              ))}
              {points.map((_, at) => (
                <Line key={at} x1={x(at)} x2={x(at)} y1={0} y2={0.96 * height} {...grid} />
              ))}
              {!!path && <Path d={path} fill="none" stroke={fillColor} strokeWidth={strokeWidth} />}
            </Svg>
            {xAxis.map((label, at) => (
              <View key={at} style={[styles.label, { left: labelX(at) - LABEL / 2 }]}>
                <StyledTextV2 h10>{labelFormatX(label, at)}</StyledTextV2>
              </View>
            ))}
          </>
        )}
      </View>
    </View>
  );
}

/**
 * Half of this is taken off a label's place, so that its text is centred under the point.
 */
const LABEL = 44;
const grid = { stroke: baseStyles.axesStrokeColor, strokeWidth: 1 };

const styles = StyleSheet.create({
  chart: { flexDirection: 'row', height: chartHeight },
  levels: { width: 40, height },
  level: { position: 'absolute', right: 6, height: 20, justifyContent: 'center' },
  room: { flex: 1, marginRight: 10 },
  label: { position: 'absolute', bottom: 0, width: LABEL, height: xAxisHeight, alignItems: 'center' },
});
