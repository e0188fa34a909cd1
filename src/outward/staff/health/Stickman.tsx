import { StyleSheet, View, type DimensionValue } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { tapPlace } from './tapPlace';
import { Touch } from '../../../kit/base/Touch';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import type { InjuryInfo, InjuryRecord } from './HealthUtils';
import { sign } from '../../../kit/base/screenReader';

const { neutral, status } = baseStylesV2.baseColor;

export interface StickmanProps {
  /** The markers; `top` and `left` in per cent of the side. */
  injuries: InjuryInfo[];
  /** Its marker stands out. */
  currentInjury?: InjuryRecord;
  width: number;
  height: number;
  /** Told where the figure was tapped, from its top left corner. */
  onClick: (x: number, y: number) => void;
  /** Told when the tapped marker's injury was reported. */
  changeInjuryType: (reportedAt: string) => void;
}

/** A child's figure, to tap where it hurts. */
export const Stickman = ({ injuries, currentInjury, width, height, onClick, ...props }: StickmanProps) => (
  <View style={{ width, height }}>
    <Touch
      label="Body figure"
      style={StyleSheet.absoluteFill}
      onPress={event => {
        const { x, y } = tapPlace(event);
        onClick(x, y);
      }}
    >
      <View style={styles.untouchable}>
        <Svg width={width} height={height} viewBox="0 0 200 200">
          <Circle cx={100} cy={28} r={22} fill={neutral.lighterGrey} />
          <Path d={BODY} fill={neutral.lighterGrey} />
          <Path
            d="M92 26v1M108 26v1M92 36q8 6 16 0"
            stroke={neutral.grey}
            strokeWidth={3}
            strokeLinecap="round"
            fill="none"
          />
        </Svg>
      </View>
    </Touch>
    {injuries.map((injury, at) => {
      const isCurrent = !!currentInjury && injury.reportedAt === currentInjury.time;
      return (
        <View
          key={at}
          style={[
            styles.marker,
            // It is moved by a tap beside it, which must reach the figure.
            injury.newInjury && styles.untouchable,
            { top: injury.point.top as DimensionValue, left: injury.point.left as DimensionValue },
          ]}
        >
          {injury.newInjury ? (
            <View {...sign('New injury')} style={[styles.dot, styles.current]} />
          ) : (
            <Touch
              label={`Injury: ${injury.injuryType}`}
              aria-pressed={isCurrent}
              style={[styles.dot, isCurrent && styles.current]}
              onPress={() => props.changeInjuryType(injury.reportedAt)}
            />
          )}
        </View>
      );
    })}
  </View>
);

/** Arms, trunk and legs in one outline. */
const BODY =
  'M80 54h40q10 0 14 9l20 44q3 7-4 10t-10-4l-18-36v36l8 72q1 9-8 10t-10-8l-12-62-12 62q-1 9-10 8t-8-10l8-72V77l-18 36q-3 7-10 4t-4-10l20-44q4-9 14-9z';

const side = baseStyles.healthPointDiameter;

const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  marker: { position: 'absolute', width: side, height: side, marginTop: -side / 2, marginLeft: -side / 2 },
  dot: {
    width: side,
    height: side,
    borderRadius: side / 2,
    borderWidth: 2,
    borderColor: status.error,
    backgroundColor: `${status.error}40`,
  },
  current: { backgroundColor: status.error, borderColor: neutral.white },
});
