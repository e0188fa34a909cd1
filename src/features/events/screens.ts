import type { AgendaItem, EventRecord } from './types';

/** The lists of events, each of which opens an event and may be returned to. */
export type EventRoute = 'Event' | 'EventList' | 'EventDetail';

export const eventScreens = {
  Event: () => import('./screens/Events'),
  EventList: () => import('./screens/EventList'),
  EventDetail: () => import('./screens/EventDetail'),
  DetailScreen: () => import('./screens/DetailScreen'),
  Calendar: () => import('./screens/Calendar'),
  HolidayDetailScreen: () => import('./screens/HolidayDetailScreen'),
  LeaveScreen: () => import('./screens/LeaveScreen'),
  LeaveStatusScreen: () => import('./screens/LeaveStatusScreen'),
};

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
