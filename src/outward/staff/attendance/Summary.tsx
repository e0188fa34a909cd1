/*
 * Draws attendance by month, a card for each record with a ring chart, a small table of days and
 * percentages, and the average hours. Counts come in through the props, `monthShares` turns them
 * into percentages, and `Month` hands these to both the chart and the table, so the two agree.
 * Nothing is kept in state. Texts have English fallbacks, so the cards also render without a
 * translate function.
 */
import { StyleSheet, View } from 'react-native';
import { formatDate, type DateValue } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { RingChart } from './RingChart';
import { mainStyles } from '../parts/mainStyles';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { monthShares } from './dayRecords';

const { status, neutral } = baseStylesV2.baseColor;

export interface MonthRecord {
  /**
   * Serves as the React key of the card, so it has to be unique within the list.
   */
  id: number | string;
  /** Any day of the month. */
  date?: DateValue;
  presentCount?: number;
  latePickUpCount?: number;
  absentCount?: number;
  /**
   * The divisor of the percentages. Zero or missing makes them all 0 instead of dividing by zero.
   */
  totalWorking?: number;
  /** Hours in school, as the caller writes them. */
  avgDuration?: string;
}

export interface SummaryProps {
  summaryData?: readonly MonthRecord[] | null;
  /**
   * Gets the whole record of the pressed card. Without it the cards are plain views that don't
   * react to touch.
   */
  tabChange?: (month: MonthRecord) => void;
  t?: Translate;
}

/** A card for each month, in a screen that scrolls. */
export function Summary({ summaryData, tabChange, t }: SummaryProps) {
  // Null, undefined and an empty list all end here, so the code below has at least one month.
  if (!summaryData?.length)
    return (
      <StyledText h4>
        {t?.('common.dataNotAvailable') ??
          'Data\u00a0is\u00a0not\u00a0available\u00a0for\u00a0this\u00a0category.'}
      </StyledText>
    );
  return (
    <View style={styles.list}>
      {summaryData.map(month =>
        tabChange ? (
          <Touch key={month.id} onPress={() => tabChange(month)} style={styles.card}>
            <Month month={month} t={t} />
          </Touch>
        ) : (
          <View key={month.id} style={styles.card}>
            <Month month={month} t={t} />
          </View>
        ),
      )}
    </View>
  );
}

function Month({ month, t }: { month: MonthRecord; t?: Translate }) {
  // Shares are rounded one by one and need not add up to 100: of 8 working days, 1 present, 1 late
  // and 6 absent give 13, 13 and 75, and an attendance of 13 + 13 = 26.
  const share = monthShares(month);
  // Label, days, percentage and bar colour of a table line. The label is also the React key below,
  // so the three translations must differ from one another.
  const rows = [
    [t?.('common.present') ?? 'Present', month.presentCount, share.attendance, status.success],
    [t?.('common.latePickup') ?? 'Late pickup', month.latePickUpCount, share.late, status.warning],
    [t?.('common.absent') ?? 'Absent', month.absentCount, share.absent, status.error],
  ] as const;
  return (
    <>
      <StyledText h4>{formatDate(month.date, 'MMMM YYYY')}</StyledText>
      <View style={styles.line}>
        <RingChart
          radius={70}
          innerRadius={50}
          backgroundColor={neutral.lighterGrey}
          sections={[
            { share: share.present, color: status.success },
            { share: share.absent, color: status.error },
            { share: share.late, color: status.warning },
          ]}
        >
          <StyledTextV2 h4 style={styles.attendance}>{`${share.attendance}%`}</StyledTextV2>
          <StyledTextV2 h10>{t?.('common.attendance') ?? 'attendance'}</StyledTextV2>
        </RingChart>
        <View style={styles.table}>
          <Row label="" days={t?.('common.days') ?? 'days'} share="%" />
          {rows.map(([label, days, percent, color]) => (
            <View key={label}>
              <View style={[styles.bar, { backgroundColor: color }]} />
              <Row label={label} days={days ?? 0} share={percent} />
            </View>
          ))}
        </View>
      </View>
      <View style={styles.line}>
        <StyledTextV2 h8 style={styles.label}>
          {t?.('common.averageHoursSchool') ?? 'average\u00a0hours\u00a0in\u00a0school'}
        </StyledTextV2>
        <StyledTextV2 h6>{month.avgDuration}</StyledTextV2>
      </View>
    </>
  );
}

type Cell = string | number;

/**
 * The label takes what room is left beside two columns of fixed width, which keeps the numbers of
 * the heading and of the lines below it aligned.
 */
const Row = ({ label, days, share }: { label: string; days: Cell; share: Cell }) => (
  <View style={styles.row}>
    <StyledTextV2 h10 style={styles.label}>
      {label}
    </StyledTextV2>
    <StyledTextV2 h10 style={styles.number}>
      {days}
    </StyledTextV2>
    <StyledTextV2 h10 style={styles.number}>
      {share}
    </StyledTextV2>
  </View>
);

/**
 * `label` is used both in `Row` and in the line of average hours, where it pushes the value to the
 * right edge.
 */
const styles = StyleSheet.create({
  list: { gap: 15 },
  card: { ...mainStyles.shadowStyle, gap: 12, padding: 12, borderRadius: baseStyles.borderRadius6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  attendance: { color: status.success },
  table: { flex: 1, gap: 8 },
  row: { flexDirection: 'row' },
  label: { flex: 1 },
  number: { width: 38, textAlign: 'right' },
  bar: { width: 24, height: 3, borderRadius: 2, marginBottom: 3 },
});
