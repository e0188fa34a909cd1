/*
 * Keeps the state of an agenda list and asks its owner for the items of a month as they are
 * needed. Choosing a day restarts the list there, while scrolling only moves the current day. Both
 * go through `ask`, which lets a month be requested once until a refresh. After a load, `known`
 * grows and the effect looks for the next month that the rows still want, so loading goes on until
 * `monthWanted` names none.
 */
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { now, readDate } from '../../core/dates';
import type { AgendaComponentProps } from './AgendaComponent';
import { DAY_KEY, monthOf, monthWanted, readJump, rowsFrom, toAgendaDay, type AgendaDay } from './agendaDays';

/**
 * Divides the window height into a number of rows, rounded up: a window 850 high counts as 11.
 */
const ROW = 80;
const NONE: ReadonlySet<string> = new Set();

/** The day that the agenda stands on, and when it asks for more. */
export function useAgenda<Entry>(props: AgendaComponentProps<Entry>) {
  const { items, hideEmptyDates, loadItemsForMonth, activeChildID, calendarOpened } = props;
  const [refreshing, setRefreshing] = useState(false);
  // Another `visit` starts the list afresh, even on the same day.
  const first = props.firstDay ? readDate(props.firstDay, DAY_KEY) : now();
  // The first day is read only on mount; a later change of `firstDay` doesn't move the list.
  const [start, setStart] = useState(() => ({ day: first.format(DAY_KEY), visit: 0 }));
  const [current, setCurrent] = useState(() => toAgendaDay(first));
  // The day last shown in the calendar's grid. It is a ref, as a change of it needs no new render.
  const gridDay = useRef<AgendaDay>(undefined);
  // Months asked for, whether answered or still under way. `refresh` puts a new set here and
  // doesn't empty the old one, so that `ask` can tell a late answer.
  const asked = useRef(new Set<string>());
  const [known, setKnown] = useState(NONE);

  const rows = useMemo(() => rowsFrom(items, start.day, hideEmptyDates), [items, start.day, hideEmptyDates]);

  // The month is noted before the wait, so a second call meanwhile returns at once. An answer of
  // `false` takes it out again, to be asked anew later. An answer that arrives after a refresh
  // finds another set in `asked` and leaves `known` alone.
  const ask = async (day: AgendaDay, isForced = false) => {
    const month = monthOf(day.dateString);
    const months = asked.current;
    if (months.has(month)) return;
    months.add(month);
    const isLoaded = (await (isForced ? loadItemsForMonth(day, true) : loadItemsForMonth(day))) !== false;
    if (!isLoaded) months.delete(month);
    else if (months === asked.current) setKnown(held => new Set(held).add(month));
  };

  const count = Math.ceil(useWindowDimensions().height / ROW);
  // An effect event sees the latest props and state, so the effect below needn't list them all.
  const askAhead = useEffectEvent(() => {
    void ask(current);
    if (calendarOpened && gridDay.current) void ask(gridDay.current);
    const next = monthWanted(rows, current.dateString, { count, known });
    if (next) void ask(toAgendaDay(readDate(`${next}-01`)));
  });
  useEffect(() => askAhead(), [rows, current, known]);

  const showMonth = (day: AgendaDay) => {
    gridDay.current = day;
    void ask(day);
  };

  // The higher `visit` makes a new `start` even when the same day is chosen twice.
  const chooseDay = (day: AgendaDay) => {
    setCurrent(day);
    setStart(({ visit }) => ({ day: day.dateString, visit: visit + 1 }));
    if (calendarOpened) props.onCalendarToggled(false);
    void ask(day);
    props.onDayPress(day);
  };

  // `start` stays as it is, or the list would begin afresh while it is being scrolled.
  const followDay = (dateString: string) => {
    const day = toAgendaDay(readDate(dateString));
    setCurrent(day);
    void ask(day);
    props.onDayChange(day);
  };

  const jumpTo = (text: string) => {
    const day = readJump(text);
    if (day) chooseDay(day);
  };

  // The new set must be in place before `ask`, which would otherwise skip the current month as
  // already asked for.
  const refresh = async (isSeen = true) => {
    asked.current = new Set();
    setKnown(NONE);
    setRefreshing(isSeen);
    try {
      await ask(current, true);
    } finally {
      setRefreshing(false);
    }
  };

  const { visit } = props;
  const last = useRef({ activeChildID, visit });
  const refreshAgain = useEffectEvent((isSeen: boolean) => void refresh(isSeen));
  // On mount both values equal those in `last`, so nothing is refreshed. A `visit` that comes
  // after an empty one doesn't count as a change either. A new child shows the spinner; a new
  // visit refreshes without it.
  useEffect(() => {
    const before = last.current;
    last.current = { activeChildID, visit };
    if (before.activeChildID !== activeChildID) refreshAgain(true);
    else if (before.visit && before.visit !== visit) refreshAgain(false);
  }, [activeChildID, visit]);

  return { refreshing, start, rows, showMonth, chooseDay, followDay, jumpTo, refresh };
}
