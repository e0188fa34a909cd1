import { useRef, type ReactNode } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { late } from '../base/late';
import { formatDate } from '../../core/dates';
import type { Translate } from '../../i18n/t';
import { Touch } from '../base/Touch';
import { CalendarIcon } from '../icons/tabIcons';
import { RefreshControl } from '../lists/RefreshControl';
import { StyledText } from '../StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../theme';
import { useAgenda } from './useAgenda';
import { DAY_KEY, type AgendaDay, type AgendaItems } from './agendaDays';
import { DateTimePicker } from './DateTimePicker';
import { DayList, type RowLook } from './DayList';

const MonthGrid = late(() => import('./MonthGrid'));

export interface AgendaComponentProps<Entry> extends RowLook<Entry> {
  items: AgendaItems<Entry>;
  renderItem: (entry: Entry) => ReactNode;
  /**
   * Called for each month that comes into view, in the list or the grid, one after the other, and for a few more while
   * the list is short; forced by a refresh. Resolves to false when the month couldn't be had.
   */
  loadItemsForMonth: (day: AgendaDay, isForced?: boolean) => unknown;
  onDayPress: (day: AgendaDay) => void;
  onDayChange: (day: AgendaDay) => void;
  onCalendarToggled: (isOpen: boolean) => void;
  calendarOpened: boolean;
  /** Leaves the line above the list empty, as it is while the month is open. */
  hidesHeader?: boolean;
  selectedDateString: string;
  /** On which the list opens; today unless said. */
  firstDay?: string;
  /** Entries handle their own presses. */
  onAgendaItemClicked?: (entry: Entry) => void;
  disableAllTouchEventsForDisabledDays?: boolean;
  hideEmptyDates?: boolean;
  t?: Translate;
  activeChildID?: string | number | null;
  /** Counts from 1. Each later one loads what shows again, behind what stands there. */
  visit?: number;
}

/** A month to pull open above the entries of each day. */
export function AgendaComponent<Entry>(props: AgendaComponentProps<Entry>) {
  const { items, calendarOpened, selectedDateString, t } = props;
  const hidesHeader = calendarOpened || props.hidesHeader;
  const { refreshing, start, rows, ...agenda } = useAgenda(props);
  return (
    <View style={styles.agenda}>
      <View style={[styles.header, hidesHeader && styles.invisible]} aria-hidden={hidesHeader}>
        <StyledText role="heading" style={styles.month}>
          {formatDate(selectedDateString, 'MMMM', DAY_KEY)}
        </StyledText>
        <View style={styles.jump}>
          {!hidesHeader && (
            <DateTimePicker
              pickerMode="date"
              pickerFomat="DD-MM-YYYY"
              onDateTimeChange={agenda.jumpTo}
              customFieldLabel="Go to a date"
              customField={
                <View style={styles.jumpIcon}>
                  <CalendarIcon iconColor={neutral.darkestGrey} />
                </View>
              }
            />
          )}
        </View>
      </View>
      {calendarOpened && (
        <View style={styles.grid}>
          <MonthGrid
            items={items}
            selected={selectedDateString}
            disableAllTouchEventsForDisabledDays={props.disableAllTouchEventsForDisabledDays}
            onDayPress={agenda.chooseDay}
            onMonthChange={agenda.showMonth}
          />
        </View>
      )}
      <Knob isOpen={calendarOpened} onToggle={props.onCalendarToggled} />
      <DayList
        key={start.visit}
        rows={rows}
        firstDay={start.day}
        renderItem={props.renderItem}
        renderDay={props.renderDay}
        looksAlike={props.looksAlike}
        hideEmptyDates={props.hideEmptyDates}
        emptyText={t?.('event.noEventsFound') ?? 'No events available at the moment.'}
        onDayChange={agenda.followDay}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={agenda.refresh} />}
      />
    </View>
  );
}

const FAR_ENOUGH = 20;

/** Pulls the month open and shut; a press does it too. */
function Knob({ isOpen, onToggle }: { isOpen: boolean; onToggle: (isOpen: boolean) => void }) {
  const from = useRef(0);
  const yOf = (event: GestureResponderEvent) => event.nativeEvent.changedTouches[0].pageY;
  return (
    <View
      onTouchStart={event => void (from.current = yOf(event))}
      onTouchEnd={event => {
        const way = yOf(event) - from.current;
        if (Math.abs(way) > FAR_ENOUGH) onToggle(way > 0);
      }}
    >
      <Touch
        label={isOpen ? 'Close the calendar' : 'Open the calendar'}
        aria-expanded={isOpen}
        onPress={() => onToggle(!isOpen)}
        style={styles.knob}
      >
        <View style={[styles.bar, { backgroundColor: SharedConfig.Colors.primaryColor }]} />
      </Touch>
    </View>
  );
}

const { neutral } = baseStylesV2.baseColor;
const HEADER = 35;

const styles = StyleSheet.create({
  agenda: { flex: 1, backgroundColor: neutral.white },
  header: { flexDirection: 'row', alignItems: 'center', height: HEADER, paddingHorizontal: 15 },
  invisible: { opacity: 0 },
  month: {
    width: '90%',
    fontSize: 26,
    fontFamily: baseStyles.latoBold,
    fontWeight: '600',
    color: neutral.darkestGrey,
  },
  jump: { width: '10%' },
  jumpIcon: { width: 32, height: HEADER, alignItems: 'center', justifyContent: 'center' },
  // It has a month's name of its own, and lies over the one that is gone.
  grid: { marginTop: -HEADER, minHeight: 300 },
  knob: { alignSelf: 'center', paddingVertical: 10 },
  bar: { width: 150, height: 4, borderRadius: 2 },
});
