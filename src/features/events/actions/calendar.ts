import { getChildClasses } from '../../../core/children';
import { getSchoolIdByConfig } from '../../../core/config';
import { MODULE_NAME } from '../../../core/constants/app';
import { extraWithEnv, showErrorMessage, ShowErrorWithLog } from '../../../core/errors';
import { runEitherForm } from '../../../core/flags';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import type { Destination } from '../../../core/routes';
import { registered } from '../../../core/registry';
import { getActiveChildrenCentreIDs, getAuthToken, getSchoolId } from '../../../core/storage';
import { capFirstLetter } from '../../../core/text';
import type { Action } from '../../../core/action';
import type { Dispatch, GraphQLResult, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { eventsByDay, holidaysByDay, leavesByDay } from '../calendarDays';
import { gqlEventsForCalendar, gqlFindLeaves, gqlHolidaysOfYear } from '../documents';
import { classOpsService, MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS, ofEvents } from '../endpoints';
import type { ServiceEvent } from '../serviceReplies';
import { agendaCleared, calendarEventsLoaded, holidaysLoaded, leavesLoaded } from '../slices';
import type { AgendaItem, CalendarEvent, ChildLeave, Holiday } from '../types';
import { askAllPages } from './serviceLists';

const module = MODULE_NAME.CALENDAR;

interface Question<Row> {
  name: string;
  query: string;
  variables: Record<string, unknown>;
  read: (data: any) => Row[] | null | undefined;
  /** What the banner says before the backend's own words. */
  failed: string;
}

/** The entries of one kind; nothing when they couldn't be had. */
async function askList<Row>(
  dispatch: Dispatch,
  { name, query, variables, read, failed }: Question<Row>,
): Promise<Row[] | undefined> {
  try {
    const result: GraphQLResult | false | undefined = await graphQLQueryOrMutation({
      dispatch,
      params: { query, variables },
      moduleName: module,
      showGenericError: false,
    });
    const list = result && result.data && read(result.data);
    if (list) return list;
    // The maintenance page says it all, and who has signed out needs to know nothing.
    if (result && (await getAuthToken()))
      dispatch(showErrorMessage(true, failed + capFirstLetter(result.errors?.[0]?.message)));
  } catch (e) {
    ShowErrorWithLog(
      { e, dispatch, extraData: extraWithEnv({ query, variables }), module },
      { functionName: name },
    );
  }
}

/** The holidays and closures of one year. */
export const getHolidaysOfYearForCalendar =
  (year: number): Thunk<Promise<Holiday[] | undefined>> =>
  async dispatch => {
    const request = startRequest(`holidays ${year}`);
    const holidays = await askList<Holiday>(dispatch, {
      name: 'getHolidaysOfYearForCalendar',
      query: gqlHolidaysOfYear,
      variables: { year, IDCentres: (await getActiveChildrenCentreIDs()) || [] },
      read: data => data.getHolidaysOfYearForCalendar?.data,
      failed: 'Server error occurred while fetching HolidayData : ',
    });
    if (holidays) dispatch(holidaysLoaded({ payload: holidaysByDay(holidays), period: `${year}`, request }));
    return holidays;
  };

/** The events of one year for the child's classes. */
export const getAllEventsForCalendar =
  ({ year, child }: { year: number; child: number }): Thunk<Promise<CalendarEvent[] | undefined>> =>
  async dispatch => {
    const request = startRequest(`calendarEvents ${year}`, { child });
    const [from, to] = [`${year}-01-01 00:00:00`, `${year}-12-31 23:59:59`];
    const IDCentres = (await getActiveChildrenCentreIDs()) || [];
    const { childClass } = await getChildClasses(child);

    const mono = async () =>
      askList<CalendarEvent>(dispatch, {
        name: 'monoFetchAllEventsForCalendar',
        query: gqlEventsForCalendar,
        variables: {
          IDSchool: (await getSchoolId()) || getSchoolIdByConfig(),
          IDCentres,
          filterStartDate: from,
          filterEndDate: to,
          fkClass: childClass,
        },
        read: data => data.getAllEventsForCalendar?.data,
        failed: 'Server error occurred while fetching upcoming events : ',
      });
    const ms = async () => {
      const query = {
        perPage: 20,
        sort: '-updated_at',
        centreIds: IDCentres,
        from,
        to,
        classIds: childClass,
      };
      const { GET_EVENTS_FOR_CALENDAR } = MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS.EVENT;
      const client = classOpsService();
      try {
        const rows = await askAllPages<ServiceEvent>(client, page =>
          GET_EVENTS_FOR_CALENDAR({ page, ...query }),
        );
        return rows.map(({ id, ...event }) => ({ ID: id, ...event }) as CalendarEvent);
      } catch (e) {
        ShowErrorWithLog(
          { e, dispatch, extraData: extraWithEnv({ params: query }), module },
          { functionName: 'msFetchAllEventsForCalendar' },
        );
      }
    };
    const events = await runEitherForm(ofEvents.flag, { mono, ms });
    if (events) dispatch(calendarEventsLoaded({ payload: eventsByDay(events), period: `${year}`, request }));
    return events;
  };

/** The leaves of all the parent's children in the month of a day, "YYYY-MM-DD". */
export const getLeavesForCalendar =
  (day: string): Thunk<Promise<ChildLeave[] | undefined>> =>
  async dispatch => {
    const month = day.slice(0, 7);
    const request = startRequest(`leaves ${month}`);
    const leaves = await askList<ChildLeave>(dispatch, {
      name: 'getLeavesForCalendar',
      query: gqlFindLeaves,
      variables: { dateString: day },
      read: data => data.findLeaves?.data,
      failed: 'Server error occurred while fetching Leaves : ',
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

export const clearAgenda = () => agendaCleared();
