/*
 * Renders the times of a child's routine care in one of two layouts: four titled columns, or, with
 * `isEdit`, one list of rows that also carry a mark and remarks. Both layouts take the colour and
 * slant of an entry from its status through the same table, and a status without an entry there
 * leaves the base style as it is. Nothing is kept in state, so the output follows from the props
 * alone.
 */
import { StyleSheet, View, type TextStyle } from 'react-native';
import {
  CARE_JOUNRAL_PARENT_LABEL,
  CARE_JOURNAL_DUE_STATUS_COLOR,
  CARE_JOURNAL_PARENT_COLOR,
  CARE_JOURNAL_STATUS,
  CARE_JOURNAL_UPCOMING_STATUS_COLOR,
} from '../../constants';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';

const { neutral } = baseStylesV2.baseColor;
const { DUE, UPCOMING } = CARE_JOURNAL_STATUS;

export interface ScheduleEntry {
  status?: string;
  /** Shown as it is. */
  time?: string;
  /**
   * Serves as the React key, so it must be unique within its list. Without one the position is
   * used; an ID of 0 still counts, because the fallback is `??`.
   */
  id?: number | string;
  remarks?: string;
}

export interface ScheduleListingProps {
  milkData?: readonly ScheduleEntry[] | null;
  feedData?: readonly ScheduleEntry[] | null;
  diapperData?: readonly ScheduleEntry[] | null;
  napData?: readonly ScheduleEntry[] | null;
  /** Shows `individualScheduleData` with its remarks in place of the four columns. */
  isEdit?: boolean;
  individualScheduleData?: readonly ScheduleEntry[] | null;
}

const looks: Record<string, TextStyle> = {
  [CARE_JOUNRAL_PARENT_LABEL]: { color: CARE_JOURNAL_PARENT_COLOR },
  [DUE]: { color: CARE_JOURNAL_DUE_STATUS_COLOR, fontStyle: 'italic' },
  [UPCOMING]: { color: CARE_JOURNAL_UPCOMING_STATUS_COLOR, fontStyle: 'italic' },
};
/**
 * Looks at own keys only: a status such as "toString" gives undefined, not a function inherited
 * from the object prototype.
 */
const lookOf = ({ status = '' }: ScheduleEntry) => (Object.hasOwn(looks, status) ? looks[status] : undefined);

export function ScheduleListing({ isEdit, individualScheduleData, ...props }: ScheduleListingProps) {
  // A missing or null list gives undefined here, which React draws as nothing. The four column
  // lists are not looked at in this mode.
  if (isEdit)
    return individualScheduleData?.map((entry, at) => <EditRow key={entry.id ?? at} entry={entry} />);
  return (
    <View>
      <StyledText>Last Routine Care:</StyledText>
      <View style={styles.columns}>
        <Column title="Milk" entries={props.milkData} />
        <Column title="Solid" entries={props.feedData} />
        <Column title="Diapper" entries={props.diapperData} />
        <Column title="Nap" entries={props.napData} />
      </View>
    </View>
  );
}

function Column({ title, entries: given }: { title: string; entries?: readonly ScheduleEntry[] | null }) {
  const entries = given ?? [];
  // The last entry that is due or upcoming gives the title its colour. With the statuses due,
  // upcoming and then something else, the title takes the upcoming colour. Only the colour is
  // taken over, so the title does not turn italic as the entry does.
  const telling = entries.findLast(({ status }) => status === DUE || status === UPCOMING);
  return (
    <View>
      <StyledText style={[styles.title, telling && { color: lookOf(telling)?.color }]}>{title}</StyledText>
      {entries.map((entry, at) => (
        <StyledText key={entry.id ?? at} style={[styles.time, lookOf(entry)]}>
          {entry.time}
        </StyledText>
      ))}
    </View>
  );
}

function EditRow({ entry }: { entry: ScheduleEntry }) {
  // A due entry has no pencil and reads "- (Due)", even if it has remarks. The box for the mark
  // keeps its width of 20 without the icon, so the times stay in line from row to row.
  const isDue = entry.status === DUE;
  const look = [styles.entry, lookOf(entry)];
  return (
    <View style={styles.row}>
      <View style={styles.mark}>
        {!isDue && <Icon set="community" name="pencil" size={17} color={baseStyles.darkBlue} />}
      </View>
      <StyledText style={[look, styles.entryTime]}>{entry.time}</StyledText>
      <StyledText style={[look, styles.remarks]}>{`- ${isDue ? '(Due)' : (entry.remarks ?? '')}`}</StyledText>
    </View>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: 8 },
  title: { fontFamily: baseStyles.latoBold, fontSize: 14, fontWeight: '700' },
  time: {
    fontFamily: baseStyles.latoRegular,
    fontSize: 12,
    fontWeight: '400',
    color: neutral.darkGrey,
  },
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: 3 },
  mark: { width: 20 },
  entry: { fontFamily: baseStyles.latoRegular, fontSize: 12, color: neutral.darkestGrey },
  entryTime: { width: 60 },
  remarks: { flex: 1 },
});
