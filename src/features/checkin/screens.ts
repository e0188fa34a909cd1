export const checkinScreens = {
  CheckInOutHome: () => import('./screens/CheckInOutHome'),
  CheckInCheckOutSuccess: () => import('./screens/CheckInCheckOutSuccess'),
};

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
