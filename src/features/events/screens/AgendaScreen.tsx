import { useNavigation } from '@react-navigation/native';
import { useMemo, useRef, useState } from 'react';
import { DATE_FORMAT_IS } from '../../../core/constants/app';
import { now } from '../../../core/dates';
import { showErrorMessage } from '../../../core/errors';
import type { Destination } from '../../../core/routes';
import { t } from '../../../i18n/t';
import type { AgendaDay } from '../../../kit/calendar/agendaDays';
import { AgendaComponent } from '../../../kit/calendar/AgendaComponent';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { SharedConfig } from '../../../kit/theme';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import {
  getAllEventsForCalendar,
  getHolidaysOfYearForCalendar,
  getLeavesForCalendar,
} from '../actions/calendar';
import { mergeDays } from '../calendarDays';
import type { AgendaItem, DayMap } from '../types';
import { AgendaCard } from './AgendaCard';

interface Props {
  isChildLeaveEnabled: boolean;
  handleScrollDateChange: (day: string) => void;
}

export function AgendaScreen({ isChildLeaveEnabled, handleScrollDateChange }: Props) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const child = useAppSelector(activeChild) ?? 0;
  const calendar = useAppSelector(state => state.calendar);
  const [selectedDateString, select] = useState(() => now().format(DATE_FORMAT_IS));
  const [calendarOpened, setCalendarOpened] = useState(false);
  /** The month that couldn't be had in full. */
  const [failed, setFailed] = useState<AgendaDay>();
  /** The year and child whose holidays and events have been asked for. */
  const asked = useRef('');

  const items = useMemo(() => mergeDays(SharedConfig.Calendar.initData as DayMap, calendar), [calendar]);

  const loadItemsForMonth = async (day: AgendaDay, isForced = false) => {
    const { year, dateString } = day;
    const yearOfChild = `${year} ${child}`;
    const isYearKnown = !isForced && asked.current === yearOfChild;
    asked.current = yearOfChild;
    const replies = await Promise.all([
      isChildLeaveEnabled ? dispatch(getLeavesForCalendar(dateString)) : [],
      ...(isYearKnown
        ? []
        : [
            dispatch(getHolidaysOfYearForCalendar(year)),
            child ? dispatch(getAllEventsForCalendar({ year, child })) : [],
          ]),
    ]);
    const isComplete = replies.every(Boolean);
    if (!isComplete && asked.current === yearOfChild) asked.current = '';
    setFailed(isComplete ? undefined : day);
  };

  const follow = ({ dateString }: AgendaDay) => {
    handleScrollDateChange(dateString);
    select(dateString);
  };

  const open = (item: AgendaItem) => {
    if (item.eventType === 'leave' && !isChildLeaveEnabled) return;
    dispatch(showErrorMessage(false));
    navigation.navigate(...screenOf(item));
  };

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
        activeChildID={child}
      />
    </>
  );
}

/** Where an entry of the calendar opens. */
function screenOf(item: AgendaItem): Destination {
  if (item.eventType === 'leave') return ['LeaveStatusScreen', { leaveStatusData: item }];
  if (item.eventType === 'holiday') return ['HolidayDetailScreen', { detailData: item }];
  const { id: eventId, name: title, description, eventStartDate: from, eventEndDate: to } = item;
  const eventData = { ID: eventId, title, description, from, to };
  return ['DetailScreen', { eventId, eventData, openedFrom: undefined }];
}
