/*
 * Draws a calendar month with marks on the days that have entries and on the chosen day. It keeps
 * no choice of its own: presses and month changes go to the owner as an `AgendaDay`, and the
 * chosen day comes back as `selected`.
 */
import Calendar from 'react-native-calendars/src/calendar';
import { now, readDate } from '../../core/dates';
import { baseStyles, SharedConfig } from '../theme';
import { MonthHeader } from './MonthHeader';
import { DAY_KEY, markDays, toAgendaDay, type AgendaDay, type AgendaItems } from './agendaDays';

/** As far as the agenda reaches to either side. */
const MONTHS = 24;

export interface MonthGridProps {
  items: AgendaItems<unknown>;
  selected: string;
  disableAllTouchEventsForDisabledDays?: boolean;
  onDayPress: (day: AgendaDay) => void;
  onMonthChange: (day: AgendaDay) => void;
}

export default function MonthGrid({ items, selected, ...props }: MonthGridProps) {
  const marks = markDays(items);
  // Takes just `dateString` from the calendar's own day and builds the rest anew, so the owner
  // gets a timestamp in seconds and the other fields as `AgendaDay` has them.
  const report = (tell: (day: AgendaDay) => void) => (day: { dateString: string }) =>
    tell(toAgendaDay(readDate(day.dateString)));
  // The chosen day's mark is laid over the one it has, so it keeps its dot; a day missing from
  // `items` gets a mark of its own.
  return (
    <Calendar
      current={selected}
      customHeader={MonthHeader}
      hideExtraDays
      minDate={now().subtract(MONTHS, 'month').format(DAY_KEY)}
      maxDate={now().add(MONTHS, 'month').format(DAY_KEY)}
      markedDates={{ ...marks, [selected]: { ...marks[selected], selected: true } }}
      disableAllTouchEventsForDisabledDays={props.disableAllTouchEventsForDisabledDays}
      onDayPress={report(props.onDayPress)}
      onMonthChange={report(props.onMonthChange)}
      theme={makeTheme()}
    />
  );
}

/**
 * Built on each draw, so it takes the colours that `SharedConfig` holds at that moment.
 */
function makeTheme() {
  const { btnPrimaryBgColor, primaryTextColor } = SharedConfig.Colors;
  const { white, textGreyColor, latoRegular } = baseStyles;
  return {
    calendarBackground: white,
    selectedDayBackgroundColor: btnPrimaryBgColor,
    dotColor: btnPrimaryBgColor,
    todayDotColor: btnPrimaryBgColor,
    todayTextColor: primaryTextColor,
    selectedDayTextColor: white,
    selectedDotColor: white,
    dayTextColor: textGreyColor,
    textDisabledColor: baseStyles.textGrey66Color,
    textDayFontWeight: '600',
    textDayFontFamily: latoRegular,
  } as const;
}
