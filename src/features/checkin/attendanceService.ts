import { Config } from '../../core/config';
import { FEATURE_FLAGS, MODULE_NAME } from '../../core/constants/app';
import { makeServiceClient } from '../../core/service';

/** Check-ins, attendance and health checks, when they come from the REST service. */
export const HEALTH_ATTENDANCE_ENDPOINT = {
  CLASS_ATTENDANCE_COUNT: '/attendance/get-count-class-attendance',
  GET_CLASS_ATTENDANCE: '/attendance/get-class-attendance',
  GET_CHILD_CHECK_IN_OUT_BY_IDS: '/check-in-out/get-by-children-id',
  FIND_CHILD_CHECK_IN_OUT: '/check-in-out/child/find-child-check-in-out',
  GET_CHILD_HEALTH_RECORDS: '/child-health/get-child-health-records',
  ADD_CHILD_CHECK_IN_OUT: '/check-in-out/child/add-child-check-in-out',
  GUARDIAN_ADD_CHILD_CHECK_IN_OUT: '/check-in-out/child/guardian-add-child-check-in-out',
  CHECK_VALID_QR_CODE_EXPIRATION: '/check-in-out/check-valid-qr-code-expiration',
} as const;

export const requestBase = () => makeServiceClient({ baseURL: Config.CICO_ATTENDANCE_HEALTH_MS_API_URL });

/** What the requests about check-ins have in common, in either form. */
export const ofCheckIn = {
  flag: FEATURE_FLAGS.MS_ATTTENDANCE_PARENT_DISABLED,
  module: MODULE_NAME.CHECK_IN,
};

/** One check-in or check-out of a child, whichever backend tells of it. */
export interface CheckInOut {
  ID: number;
  type: 'check_in' | 'check_out';
  date: string;
  time: string;
  remarks?: string;
  status: 'pending' | 'verified' | 'declined';
  source?: 'qr_code' | 'manual';
  /** Only in the lists of a parent's children. */
  createdBy?: number;
  // The rest only in class attendance.
  onLeave?: boolean;
  fkStaff?: number | null;
  declineOthers?: string | null;
  parent?: { firstname: string; lastname: string } | null;
  guardian?: { ID: number; firstname: string; lastname: string } | null;
  fkReasonCode?: string | null;
}
