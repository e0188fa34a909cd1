/*
 * Names the paths the care journal calls and the clients that carry them, taking the user and
 * attendance clients from other modules instead of setting up its own.
 */
import { Config } from '../../core/config';
import { MODULE_NAME } from '../../core/constants/app';
import { makeServiceClient, type ServiceFailure, userReqBase } from '../../core/service';
import { HEALTH_ATTENDANCE_ENDPOINT, requestBase } from '../checkin/attendanceService';

export const SERVICE_ENDPOINT_CJ = {
  CREATE_CARE_JOURNAL: '/activities/cj-child-activities',
  FETCH_CARE_JOURNAL: '/activities/cj-child-activities/search',
  FETCH_CARE_JOURNAL_ACTIVITY_ITEMS: '/activity-items/',
  FETCH_CARE_JOURNAL_ACTIVITY_ITEMS_SCHEMA_BY_IDS: '/activity-items/schema-by-ids',
  FETCH_ALL_TAGS: '/child-tag/tags',
  FETCH_ALL_CHILD_TAGS: '/child-tag/get-by-child-ids',
  FETCH_ALL_PARENT_NOTES: '/parents-notes/get-by-child-ids',
  ACKNOWLEDGE_PARENT_NOTES: '/parents-notes/acknowledge',
  NOTES_TEMPLATE_BY_IDS: '/note-template/by-ids',
} as const;

export const SERVICE_ENDPOINT_USER = {
  FETCH_ALL_STAFF_USERS: '/staff/staff-user-by-user-ids',
} as const;

/**
 * Builds a client at every call, so the base URL is read from Config then and not when the module
 * loads.
 */
export const requestBaseCJ = () => makeServiceClient({ baseURL: Config.CARE_JOURNAL_MS_API_URL });
export const requestBaseUser = userReqBase;
export const requestBaseAttendance = requestBase;
export const SERVICE_HEALTH_ATTENDANCE_ENDPOINT = HEALTH_ATTENDANCE_ENDPOINT;

/** What the requests have in common: the service tells in words why it refuses. */
export const ofCareJournal = {
  module: MODULE_NAME.CARE_JOURNAL,
  // A failure without a response, or with an empty error text, falls back to the failure's own
  // message.
  explain: (failure: Error) => (failure as ServiceFailure).response?.data?.error || failure.message,
};
