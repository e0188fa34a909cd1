/*
 * Offers a set of pills for filtering attendance by status, in one of three layouts: child, staff
 * or a scrolling row. The hook holds the pressed status and reports it to the caller, while
 * transformData sorts the counts into named slots. The helper pill joins the two for every layout:
 * it works out whether a pill is lit and what a press sends.
 */
import { ScrollView, StyleSheet, View, type DimensionValue } from 'react-native';
import type { Translate } from '../../i18n/t';
import { baseStyles } from '../theme';
import { StatusFilter } from './StatusFilter';
import { useStatusFilterAttendance, transformData, type FilterCount } from './useStatusFilterAttendance';

export interface StatusFilterAttendanceProps {
  t?: Translate;
  handleStatusFilterCB?: (status: string) => void;
  filterAndCounts?: FilterCount[] | null;
  /**
   * Goes into the hook as its selected status, whereas activeFilter is only compared when deciding
   * which pill is lit.
   */
  selectedFilterStatus?: string;
  activeFilter?: string;
  isChildAttendance?: boolean;
  isStaffAttendance?: boolean;
  /**
   * Read only in the staff layout, like showHorizontalNumber; the scrolling row shows its counts
   * in any case.
   */
  showNumber?: boolean;
  showHorizontalNumber?: boolean;
  customWidth?: DimensionValue;
  /**
   * Read only in the child layout, where it replaces the colour of every pill.
   */
  customColor?: string;
  firstFilterText?: string;
  secondFilterText?: string;
  thirdFilterText?: string;
  isHeaderAutoHide?: boolean;
}

const { darkBlue, parrotGreen, darkRed, lightGray, brightPurple, pantoneColor, grayishBlue } = baseStyles;

/**
 * The empty value stands for no filter. An entry without a key keeps its English text even when t
 * is given.
 */
const statuses = [
  { slot: 'all', value: '', key: undefined, text: 'All', colour: darkBlue },
  { slot: 'present', value: 'present', key: 'common.present', text: 'Present', colour: parrotGreen },
  { slot: 'absent', value: 'absent', key: 'common.absent', text: 'Absent', colour: darkRed },
  { slot: 'leave', value: 'leave', key: 'common.onLeave', text: 'On Leave', colour: lightGray },
  { slot: 'sick', value: 'sick', key: undefined, text: 'Sick', colour: brightPurple },
] as const;

const childRows = [
  [
    { value: 'check_in', key: 'common.checkedIn', text: 'Checked-in', colour: parrotGreen },
    { value: 'check_out', key: 'common.checkedOut', text: 'Checked-out', colour: '#a1a6a6' },
    { value: 'late_pickup', key: 'common.latePickUpCamel', text: 'Late Pick-Up', colour: pantoneColor },
  ],
  [{ value: 'child_profile', key: 'common.allChildren', text: 'All Children', colour: grayishBlue }],
];

/** Pills to list only the entries of one status, each with how many there are. */
export function StatusFilterAttendance({
  t,
  activeFilter = '',
  selectedFilterStatus = '',
  filterAndCounts,
  customColor,
  ...props
}: StatusFilterAttendanceProps) {
  const bar = useStatusFilterAttendance(selectedFilterStatus, props.handleStatusFilterCB);
  const counts = transformData(filterAndCounts);
  const chosen = [bar.filterStatus, activeFilter];
  // The pill with the empty value is lit only if neither source names a status. It needs its own
  // case: with chosen as ['', 'absent'], a plain comparison would find the empty string and light
  // All beside Absent.
  const isActive = (...values: string[]) =>
    values[0] === '' ? !chosen.some(Boolean) : chosen.some(value => values.includes(value));
  // A press sends value alone; the names in same only help to light the pill. With activeFilter
  // 'missing', the staff pill for absent is lit because 'missing' is among its names.
  const pill = (value: string, ...same: string[]) => ({
    isActive: isActive(value, ...same),
    onClickStatusFilter: () => bar.handleStatusFilter(value),
  });
  // The border takes the colour of the filling, so no ring of another colour stays around an
  // active pill.
  const fill = (backgroundColor: string) => ({ backgroundColor, borderColor: backgroundColor });

  // Comes first, so it wins if both layout flags are set. These pills show no counts. The active
  // style is laid over customWidth, so a lit pill is 30% wide whatever width was asked for.
  if (props.isChildAttendance) {
    return (
      <View style={styles.child}>
        {childRows.map(row => (
          <View key={row[0].value} style={styles.childRow}>
            {row.map(({ value, key, text, colour }) => (
              <StatusFilter
                key={value}
                text={t ? t(key) : text}
                {...pill(value)}
                customWidth={props.customWidth}
                customColor={customColor || colour}
                buttonActiveStyle={[fill(colour), { width: '30%' }]}
              />
            ))}
          </View>
        ))}
      </View>
    );
  }

  // The value sent is the name found in the counts: if they hold check_in, a press on Present
  // sends 'check_in', and without an entry it sends 'present'. Labels come from the props or stay
  // in English.
  if (props.isStaffAttendance) {
    const { showNumber, showHorizontalNumber } = props;
    const common = {
      showNumber,
      showHorizontalNumber,
      customStyle: styles.staffPill,
      buttonActiveStyle: fill(darkBlue),
    };
    return (
      <View style={styles.staff}>
        <StatusFilter
          {...common}
          {...pill('')}
          text={props.firstFilterText ?? 'All'}
          totalAttendance={counts.all?.count}
        />
        <StatusFilter
          {...common}
          {...pill(counts.present?.filter ?? 'present', 'present', 'check_in')}
          text={props.secondFilterText ?? 'Present'}
          totalAttendance={counts.present?.count}
        />
        <StatusFilter
          {...common}
          {...pill(counts.absent?.filter ?? 'absent', 'absent', 'missing')}
          text={props.thirdFilterText ?? 'Absent'}
          totalAttendance={counts.absent?.count}
        />
      </View>
    );
  }

  // A status without an entry passes undefined as its total, which StatusFilter turns into 0.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.scroll}
      contentContainerStyle={styles.row}
    >
      {statuses.map(({ slot, value, key, text, colour }) => (
        <StatusFilter
          key={slot}
          text={t && key ? t(key) : text}
          {...pill(value)}
          totalAttendance={counts[slot]?.count}
          showNumber
          buttonActiveStyle={fill(colour)}
        />
      ))}
    </ScrollView>
  );
}

/**
 * The height in staffPill reaches StatusFilter as customStyle, so it replaces the pill's standard
 * height, even the taller one for showNumber.
 */
const styles = StyleSheet.create({
  staff: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 10,
    height: baseStyles.buttonHeight30,
    marginHorizontal: baseStyles.defaultPaddingWidth,
    backgroundColor: 'white',
  },
  staffPill: { height: 30 },
  scroll: { flexGrow: 0, backgroundColor: 'white' },
  row: { gap: 10 },
  child: { paddingVertical: 16, gap: 15 },
  childRow: { flexDirection: 'row', justifyContent: 'space-between' },
});
