import type { ScreenTable } from '../../core/routes';
import type { AgendaItem, EventRecord } from './types';

/** The lists of events, each of which opens an event and may be returned to. */
export type EventRoute = 'Event' | 'EventList' | 'EventDetail';

export const eventScreens = {
  Event: { link: 'OVMoreOptionRoutes/Events', load: () => import('./screens/Events') },
  EventList: { link: 'OVMoreOptionRoutes/EventList', load: () => import('./screens/EventList') },
  EventDetail: {
    link: 'OVMoreOptionRoutes/EventDetail/:childID/:eventID/',
    load: () => import('./screens/EventDetail'),
  },
  DetailScreen: {
    link: 'OVMoreOptionRoutes/DetailScreen/:childID/:eventId',
    load: () => import('./screens/DetailScreen'),
  },
  Calendar: { link: 'OVMoreOptionRoutes/Calendar', load: () => import('./screens/Calendar') },
  HolidayDetailScreen: {
    link: 'OVMoreOptionRoutes/HolidayDetailScreen',
    load: () => import('./screens/HolidayDetailScreen'),
  },
  LeaveScreen: { link: 'OVMoreOptionRoutes/LeaveScreen', load: () => import('./screens/LeaveScreen') },
  LeaveStatusScreen: {
    link: 'OVMoreOptionRoutes/LeaveStatusScreen',
    load: () => import('./screens/LeaveStatusScreen'),
  },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface EventParams {
  DetailScreen: {
    /** A link brings a text. */
    eventId: number | string | null | undefined;
    /** What the opener knows of the event. */
    eventData?: Partial<EventRecord>;
    /** The list to return to after a "No". */
    openedFrom?: EventRoute;
  };
  HolidayDetailScreen: { detailData: AgendaItem };
  LeaveScreen: { currentScrollDate?: string };
  LeaveStatusScreen: { leaveStatusData: AgendaItem };
}
