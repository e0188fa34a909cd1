/*
 * Shows the agenda of leaves, holidays and events for the active child, and loads it as months
 * come into view. Replies are read back from the calendar state and merged by day, while the
 * screen itself keeps the chosen day, the years already asked for and the month that failed.
 */
import { useMemo, useRef, useState } from 'react';
import { t } from '../../../i18n/t';
import { monthOf, type AgendaDay } from '../../../kit/calendar/agendaDays';
import { AgendaComponent } from '../../../kit/calendar/AgendaComponent';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { SharedConfig } from '../../../kit/theme';
import { activeChild, activeRelation } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useVisits } from '../../../state/useVisits';
import {
  getAllEventsForCalendar,
  getHolidaysOfYearForCalendar,
  getLeavesForCalendar,
  handleOnAgendaItemClicked,
} from '../actions/calendar';
import { mergeDays } from '../calendarDays';
import type { AgendaItem, DayMap } from '../types';
import { AgendaCard } from './AgendaCard';

interface Props {
  today: string;
  isChildLeaveEnabled: boolean;
  handleScrollDateChange: (day: string) => void;
}

export function AgendaScreen({ today, isChildLeaveEnabled, handleScrollDateChange }: Props) {
  const dispatch = useAppDispatch();
  // Zero stands for no child, and then no events are asked for.
  const child = useAppSelector(activeChild) ?? 0;
  const fkClass = useAppSelector(activeRelation)?.child.currentClass?.fkClass;
  const calendar = useAppSelector(state => state.calendar);
  const [selectedDateString, select] = useState(today);
  const [calendarOpened, setCalendarOpened] = useState(false);
  /** In a month that couldn't be had in full. */
  const [failed, setFailed] = useState<AgendaDay>();
  /** The years, each with its child, whose holidays and events have been asked for. */
  const years = useRef(new Set<string>());

  const [visit, setVisit] = useState(0);
  useVisits(() => setVisit(count => count + 1));

  // The initial days go in first and are overwritten wherever the state holds entries.
  const items = useMemo(() => mergeDays(SharedConfig.Calendar.initData as DayMap, calendar), [calendar]);

  // Leaves are loaded by the month, holidays and events by the year, so a second month of a known
  // year asks for leaves only.
  const loadItemsForMonth = async (day: AgendaDay, isForced = false) => {
    const { year, dateString } = day;
    const yearOfChild = `${year} ${child}`;
    // A retry forgets all years, so each is asked for again when one of its months comes up.
    if (isForced) years.current.clear();
    const isYearKnown = years.current.has(yearOfChild);
    // Noted before the wait, so that another month of the same year, reached meanwhile, doesn't
    // ask twice.
    years.current.add(yearOfChild);
    const replies = await Promise.all([
      isChildLeaveEnabled ? dispatch(getLeavesForCalendar(dateString)) : [],
      ...(isYearKnown
        ? []
        : [
            dispatch(getHolidaysOfYearForCalendar(year)),
            child ? dispatch(getAllEventsForCalendar({ year, child })) : [],
          ]),
    ]);
    // A request that was skipped stands as an empty list, which is truthy; only a falsy reply
    // counts as failed.
    const isComplete = replies.every(Boolean);
    if (!isComplete) {
      // Forgotten again, so that the next month of this year tries once more.
      years.current.delete(yearOfChild);
      setFailed(day);
    } else {
      // Success in April leaves a failure of March on show; only March itself or a retry clears
      // it.
      const isOver = (held?: AgendaDay) =>
        isForced || (held && monthOf(held.dateString) === monthOf(dateString));
      setFailed(held => (isOver(held) ? undefined : held));
    }
    return isComplete;
  };

  // Pressing a day and scrolling to one both come here, so the parent's date and the selection
  // stay together.
  const follow = ({ dateString }: AgendaDay) => {
    handleScrollDateChange(dateString);
    select(dateString);
  };

  const open = (item: AgendaItem) => {
    if (item.eventType === 'leave' && !isChildLeaveEnabled) return;
    dispatch(handleOnAgendaItemClicked(item));
  };

  // The failure stands above the agenda, which keeps showing what is held; its retry loads the
  // failed month, not the one in view.
  return (
    <>
      {failed && <EmptyList state="failed" onRetry={() => loadItemsForMonth(failed, true)} />}
      <AgendaComponent
        items={items}
        renderItem={item => <AgendaCard item={item} onPress={() => open(item)} />}
        loadItemsForMonth={loadItemsForMonth}
        onDayPress={follow}
        onDayChange={follow}
        onCalendarToggled={setCalendarOpened}
        calendarOpened={calendarOpened}
        selectedDateString={selectedDateString}
        onAgendaItemClicked={open}
        t={t}
        hideEmptyDates
        disableAllTouchEventsForDisabledDays
        activeChildID={`${child} ${fkClass ?? ''}`}
        visit={visit}
      />
    </>
  );
}
