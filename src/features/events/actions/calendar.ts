import type { Action } from '../../../core/action';
import { sendChange } from '../../../core/ask';
import { getChildClasses } from '../../../core/children';
import { getSchoolIdByConfig } from '../../../core/config';
import { MODULE_NAME } from '../../../core/constants/app';
import { showErrorMessage } from '../../../core/errors';
import { registered } from '../../../core/registry';
import type { Destination } from '../../../core/routes';
import { getActiveChildrenCentreIDs, getSchoolId } from '../../../core/storage';
import { capFirstLetter } from '../../../core/text';
import type { Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { eventsByDay, holidaysByDay, leavesByDay } from '../calendarDays';
import { gqlEventsForCalendar, gqlFindLeaves, gqlHolidaysOfYear } from '../documents';
import { classOpsService, MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS, ofEvents } from '../endpoints';
import type { ServiceEvent } from '../serviceReplies';
import type { AgendaItem, CalendarEvent, ChildLeave, Holiday } from '../types';
import { calendarEventsLoaded, holidaysLoaded, leavesLoaded } from '../slices';
import { askPage, askPages } from './serviceLists';

// These questions are sent as changes are: an answer without a list is told in words of its own.
const ofCalendar = (failed: string) => ({
  module: MODULE_NAME.CALENDAR,
  explainRefusal: (words: string) => failed + capFirstLetter(words),
});

/** The holidays and closures of one year. */
export const getHolidaysOfYearForCalendar =
  (year: number): Thunk<Promise<Holiday[] | undefined>> =>
  async dispatch => {
    const request = startRequest(`holidays ${year}`);
    const { done: holidays } = await sendChange(dispatch, {
      ...ofCalendar('Server error occurred while fetching HolidayData : '),
      name: 'getHolidaysOfYearForCalendar',
      query: gqlHolidaysOfYear,
      variables: { year, IDCentres: (await getActiveChildrenCentreIDs()) || [] },
      read: (data: { getHolidaysOfYearForCalendar?: Listed<Holiday> }) =>
        data.getHolidaysOfYearForCalendar?.data,
    });
    if (holidays) dispatch(holidaysLoaded({ payload: holidaysByDay(holidays), period: `${year}`, request }));
    return holidays;
  };

interface YearOfChild {
  year: number;
  child: number;
  /** One page of the service's events, instead of all. */
  pageParams?: { page?: number; perPage?: number };
}

/** The events that begin in one year, for the child's classes. */
export const getAllEventsForCalendar =
  ({ year, child, pageParams }: YearOfChild): Thunk<Promise<CalendarEvent[] | undefined>> =>
  async dispatch => {
    const request = startRequest(`calendarEvents ${year}`, { child });
    // The backend leaves out what ends after `to`, and so whatever goes on over the turn of the year.
    const [from, to] = [`${year}-01-01 00:00:00`, `${year + 1}-12-31 23:59:59`];
    const IDCentres = (await getActiveChildrenCentreIDs()) || [];
    const { childClass } = await getChildClasses(child);
    const show = (events: CalendarEvent[]) => {
      dispatch(calendarEventsLoaded({ payload: eventsByDay(events), period: `${year}`, request }));
      return events;
    };
    // Without a class the backends answer what other children are invited to.
    if (!childClass.length) return show([]);
    const { done } = await sendChange<CalendarEvent[]>(dispatch, {
      ...ofCalendar('Server error occurred while fetching upcoming events : '),
      flag: ofEvents.flag,
      name: 'FetchAllEventsForCalendar',
      isServiceQuiet: true,
      mono: {
        query: gqlEventsForCalendar,
        variables: {
          IDSchool: (await getSchoolId()) || getSchoolIdByConfig(),
          IDCentres,
          filterStartDate: from,
          filterEndDate: to,
          fkClass: childClass,
        },
        read: (data: { getAllEventsForCalendar?: Listed<CalendarEvent> }) =>
          data.getAllEventsForCalendar?.data,
      },
      async ms() {
        const query = { sort: '-updated_at', centreIds: IDCentres, from, to, classIds: childClass };
        const { GET_EVENTS_FOR_CALENDAR } = MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS.EVENT;
        const pathOf = (page = 1, perPage = 20) => GET_EVENTS_FOR_CALENDAR({ page, perPage, ...query });
        const service = classOpsService();
        const ask = (page?: number, perPage?: number) =>
          askPage<ServiceEvent>(service, pathOf(page, perPage), true);
        const rows = pageParams
          ? (await ask(pageParams.page, pageParams.perPage)).data
          : (await askPages(page => ask(page))).entries;
        return rows.map(({ id, ...event }) => ({ ID: id, ...event }) as CalendarEvent);
      },
    });
    return done && show(done.filter(event => event.from?.startsWith(`${year}`)));
  };

/** The leaves of all the parent's children in the month of a day, "YYYY-MM-DD". */
export const getLeavesForCalendar =
  (day: string): Thunk<Promise<ChildLeave[] | undefined>> =>
  async dispatch => {
    const month = day.slice(0, 7);
    const request = startRequest(`leaves ${month}`);
    const { done: leaves } = await sendChange(dispatch, {
      ...ofCalendar('Server error occurred while fetching Leaves : '),
      name: 'getLeavesForCalendar',
      query: gqlFindLeaves,
      variables: { dateString: day },
      read: (data: { findLeaves?: Listed<ChildLeave> }) => data.findLeaves?.data,
    });
    if (leaves) dispatch(leavesLoaded({ payload: leavesByDay(leaves), period: month, request }));
    return leaves;
  };

/** Where an entry of the calendar opens. */
function screenOf(item: AgendaItem): Destination {
  if (item.eventType === 'leave') return ['LeaveStatusScreen', { leaveStatusData: item }];
  if (item.eventType === 'holiday') return ['HolidayDetailScreen', { detailData: item }];
  const { id: eventId, name: title, description, eventStartDate: from, eventEndDate: to } = item;
  const eventData = { ID: eventId, title, description, from, to };
  return ['DetailScreen', { eventId, eventData, openedFrom: undefined }];
}

/** Opens an entry. The action that it answers takes a banner away, which speaks of the calendar. */
export function handleOnAgendaItemClicked(item: AgendaItem): Action {
  registered.navigate(...screenOf(item));
  return showErrorMessage(false);
}
