import { useRef, useState, type ReactNode } from 'react';
import { now, readDate } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { AgendaComponent, type AgendaComponentProps } from '../../../kit/calendar/AgendaComponent';
import { DAY_KEY, toAgendaDay, type AgendaDay, type AgendaItems } from '../../../kit/calendar/agendaDays';
import { DayColumn } from '../../../kit/calendar/DayList';

export interface AgendaEntry {
  /** Entries of one name look alike. */
  name?: string;
  eventEndDate?: string;
}

type Own =
  'items' | 'firstDay' | 'selectedDateString' | 'calendarOpened' | 'onCalendarToggled' | 'hidesHeader';

/** What isn't named here reaches the agenda as it is. */
export interface RNAgendaProps<Entry extends AgendaEntry> extends Omit<
  Partial<AgendaComponentProps<Entry>>,
  Own
> {
  items?: AgendaItems<Entry> | null;
  renderItem: (entry: Entry) => ReactNode;
  loadItemsForMonth?: (day: AgendaDay) => unknown;
  onDayChange?: (day: AgendaDay) => void;
  onDayPress?: (day: AgendaDay) => void;
  /** "YYYY-MM-DD"; its month stands above. Without it, that of the day in view. */
  selected?: string;
  /** Leaves out the line with the month's name. The agenda opens and closes its month itself. */
  calendarOpened?: boolean;
  onCalendarToggled?: (isOpen: boolean) => void;
  hideEmptyDates?: boolean;
  /** Takes no part: a pull shows its own spinner. */
  refreshing?: boolean;
  t?: Translate;
}

const NONE = {};

/** Owners are never asked for the day they stand on; its month they are asked for by another one. */
const neighbourOf = ({ dateString, day }: AgendaDay) =>
  toAgendaDay(readDate(dateString).date(day === 1 ? 2 : 1));

/** The agenda, with a day beside every entry: the one on which it ends. */
export function RNAgenda<Entry extends AgendaEntry>({
  items,
  selected,
  calendarOpened,
  onCalendarToggled,
  refreshing: _,
  ...props
}: RNAgendaProps<Entry>) {
  const { loadItemsForMonth } = props;
  const [isOpen, setIsOpen] = useState(false);
  const currentDay = useRef(toAgendaDay(now()));
  const [shownDay, setShownDay] = useState(() => now().format(DAY_KEY));
  const follow = (day: AgendaDay) => {
    currentDay.current = day;
    setShownDay(day.dateString);
  };

  const load = async (day: AgendaDay, isPulled?: boolean) => {
    const isCurrent = day.dateString === currentDay.current.dateString;
    try {
      await loadItemsForMonth?.(isPulled ? currentDay.current : isCurrent ? neighbourOf(day) : day);
    } catch {
      // The owner tells of it; the spinner must end.
      return false;
    }
  };

  return (
    <AgendaComponent
      {...props}
      items={items ?? NONE}
      renderDay={entry => <DayColumn date={entry.eventEndDate} />}
      looksAlike={(before, after) => before.name === after.name}
      loadItemsForMonth={load}
      onDayChange={day => {
        follow(day);
        props.onDayChange?.(day);
      }}
      onDayPress={day => {
        follow(day);
        props.onDayPress?.(day);
      }}
      selectedDateString={selected ?? shownDay}
      firstDay={selected}
      hidesHeader={calendarOpened}
      calendarOpened={isOpen}
      onCalendarToggled={next => {
        setIsOpen(next);
        onCalendarToggled?.(next);
      }}
    />
  );
}
