/*
 * Draws one day's attendance as a ring with a legend beside it. The counts are first put into one
 * list of groups, and both the ring's sections and the legend's entries are made from that list,
 * so colour and order agree between them. The share of those present also stands in the middle of
 * the ring. Without a translate function the English texts are used.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { RingChart } from './RingChart';

export interface AttendanceChartProps {
  /**
   * Null as a whole, or a count that is null or left out, is taken as 0.
   */
  chartData: Partial<Record<'total' | 'present' | 'absent' | 'leave', number | null>> | null;
  t?: Translate;
}

/**
 * A total of 0 gives 0 instead of a division by zero. Each share is rounded by itself: 1, 1 and 6
 * of 8 become 13, 13 and 75, which add up to 101.
 */
const percentOf = (count: number, total: number) => (total ? Math.round((count / total) * 100) : 0);

/** Who is present, absent and on leave, as shares of a ring and in numbers. */
export function AttendanceChart({ chartData, t }: AttendanceChartProps) {
  const total = chartData?.total ?? 0;
  const present = chartData?.present ?? 0;
  // The order matters: the legend shows the total beside the first group, which is the one for
  // those present.
  const groups = [
    { key: 'common.present', label: 'Present', count: present, color: baseStyles.parrotGreen },
    { key: 'common.absent', label: 'Absent', count: chartData?.absent ?? 0, color: baseStyles.darkRed },
    { key: 'common.onLeave', label: 'On Leave', count: chartData?.leave ?? 0, color: baseStyles.chartGrey },
  ];
  return (
    <View style={styles.row}>
      <RingChart
        radius={80}
        innerRadius={60}
        sections={groups.map(({ count, color }) => ({ color, share: percentOf(count, total) }))}
      >
        <StyledText h1 style={{ color: baseStylesV2.baseColor.status.success }}>
          {`${percentOf(present, total)}%`}
        </StyledText>
        <StyledText caption>{t ? t('common.present') : 'Present'}</StyledText>
      </RingChart>
      <View style={styles.legend}>
        {groups.map(({ key, label, count, color }, at) => (
          <PieChartInfoComp
            key={key}
            label={label}
            localizeLabel={key}
            progressColor={color}
            currentCount={count}
            totalCount={total}
            showTotalCount={at === 0}
            t={t}
          />
        ))}
      </View>
    </View>
  );
}

export interface PieChartInfoCompProps {
  label: string;
  localizeLabel: string;
  progressColor: string;
  currentCount: number;
  totalCount: number;
  /**
   * Left out, it counts as true; the chart passes false for the groups after the first, so that
   * the total appears once.
   */
  showTotalCount?: boolean;
  t?: Translate;
}

export const PieChartInfoComp = ({ showTotalCount = true, t, ...props }: PieChartInfoCompProps) => (
  <View>
    <StyledText caption numberOfLines={1}>
      {t ? t(props.localizeLabel) : props.label}
    </StyledText>
    <StyledText h2>
      <StyledText style={{ color: props.progressColor }}>{props.currentCount}</StyledText>
      {showTotalCount && ` / ${props.totalCount}`}
    </StyledText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  legend: { flex: 1, gap: 12 },
});
