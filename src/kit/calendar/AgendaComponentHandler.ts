/*
 * Keeps the agenda's current day in a ref and asks for items when another month comes up. Presses,
 * jumps, scrolling and the month grid all end in `showMonth`. A press or jump also restarts the
 * list on its day through `start`, which scrolling leaves alone. Refreshing goes around the month
 * check and forces the load.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { now, readDate } from '../../core/dates';
import type { AgendaComponentProps } from './AgendaComponent';
import { DAY_KEY, readJump, toAgendaDay, type AgendaDay } from './agendaDays';

/** The day that the agenda stands on, and when it asks for more. */
export function useAgenda<Entry>(props: AgendaComponentProps<Entry>) {
  const { loadItemsForMonth, activeChildID } = props;
  const [refreshing, setRefreshing] = useState(false);
  // Another `visit` starts the list afresh, even on the same day.
  const [start, setStart] = useState(() => ({ day: now().format(DAY_KEY), visit: 0 }));
  const current = useRef(toAgendaDay(now()));
  const month = useRef('');

  const showMonth = (day: AgendaDay) => {
    const key = day.dateString.slice(0, 7);
    // Scrolling reports many days of one month, which must load once. Only the last month is
    // remembered, so going back to an earlier one asks again.
    if (key === month.current) return;
    month.current = key;
    void loadItemsForMonth(day);
  };

  const chooseDay = (day: AgendaDay) => {
    current.current = day;
    setStart(({ visit }) => ({ day: day.dateString, visit: visit + 1 }));
    if (props.calendarOpened) props.onCalendarToggled(false);
    showMonth(day);
    props.onDayPress(day);
  };

  const followDay = (dateString: string) => {
    const day = toAgendaDay(readDate(dateString));
    current.current = day;
    showMonth(day);
    props.onDayChange(day);
  };

  const jumpTo = (text: string) => {
    const day = readJump(text);
    if (day) chooseDay(day);
  };

  const refresh = async () => {
    setRefreshing(true);
    try {
      await loadItemsForMonth(current.current, true);
    } finally {
      // Also after a failed load, or the spinner would stay.
      setRefreshing(false);
    }
  };

  const showFirstMonth = useEffectEvent(() => showMonth(current.current));
  useEffect(() => showFirstMonth(), []);

  const lastChild = useRef(activeChildID);
  const refreshForChild = useEffectEvent(() => void refresh());
  useEffect(() => {
    // On mounting the child is the same, so the first load isn't followed by a forced one.
    if (lastChild.current === activeChildID) return;
    lastChild.current = activeChildID;
    refreshForChild();
  }, [activeChildID]);

  return { refreshing, start, showMonth, chooseDay, followDay, jumpTo, refresh };
}
