import type { Pictured } from './photoOf';

/** A child's or staff member's coming or going. */
export interface CheckInOut {
  ID?: number;
  type?: string;
  /** "YYYY-MM-DD HH:mm:ss" on the school's clock. */
  time?: string;
  status?: string;
  source?: string;
  remarks?: string | null;
}

export interface Named {
  firstname?: string | null;
  lastname?: string | null;
}

/** A child as the staff's health widgets are given it; what else it holds goes back with the records. */
export interface TemperatureChild extends Named, Pictured {
  ID?: number;
  childClassAt?: { class?: { label?: string | null } | null } | null;
  checkInOuts?: { data?: CheckInOut[] | null } | null;
  currentChildInCentre?: boolean | null;
}
