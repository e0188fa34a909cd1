import type { ScreenTable } from '../../core/routes';

export const checkinScreens = {
  CheckInOutHome: {
    link: 'OVCheckInOutRoutes/Home/:childID?/:centreID?/:CIDate?/:parentID?',
    load: () => import('./screens/CheckInOutHome'),
  },
  CheckInCheckOutSuccess: {
    link: 'OVCheckInOutRoutes/CheckInCheckOutSuccess',
    load: () => import('./screens/CheckInCheckOutSuccess'),
  },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface CheckinParams {
  /** What a link names, as texts. */
  CheckInOutHome: { childID?: string; centreID?: string; CIDate?: string; parentID?: string };
  CheckInCheckOutSuccess: {
    title: string;
    /** The children's names, one a line. */
    message: string;
    onDone?: () => void;
  };
}
