/*
 * Gathers the fixed words, numbers and patterns that other modules compare with, send or format
 * by. It is plain data, built once on loading; two tables take part of their content from the
 * brands. `children.ts` sorts and filters by the roles and statuses, `clock.ts` tells the days
 * apart by a date pattern, and `dates.ts` uses the time offset and the short relative times. `as
 * const` narrows values to their exact texts for the type checker, but freezes nothing at run
 * time.
 */
import { brands } from '../../../brands';

/** The kit has a table of its own, `KitConstants`; a few names stand in both with different values ("ALL"). */
export const AppConstants = {
  // Platform and navigation
  IOS: 'ios',
  ANDROID: 'android',
  SCREEN: 'screen',
  MODAL: 'modal',
  CARD: 'card',

  // Check-in and check-out
  SIGN_IN: 'Check in',
  SIGN_OUT: 'Check out',
  CHECK_IN: 'check_in',
  CHECK_OUT: 'check_out',
  QR_CODE: 'qr_code',
  MANUAL: 'manual',
  VERIFIED: 'verified',
  DECLINED: 'declined',
  PENDING: 'pending',
  SCAN_SUCCESS_DELAY: 10,

  // Relations and roles
  APPLICANT: 'applicant',
  SECOND_APPLICANT: 'second_applicant',
  MAIN_APPLICANT: 'guardian_admin_access',
  ALL_ACCESS: 'guardian_all_access',
  PARTIAL_ACCESS: 'guardian_partial_access',
  CHECK_IN_OUT_ACCESS: 'guardian_check_in_out_access',
  UPCOMING_ENROLLED_ACCESS: 'upcoming_enrolled_access',
  MAIN_APPLICANT_TEXT: 'Main Applicant',
  ALL_ACCESS_TEXT: 'All Access',
  PARTIAL_ACCESS_TEXT: 'Partial Access',
  CHECK_IN_OUT_ACCESS_TEXT: 'Check in & out',

  // Brands
  KLO: 'klo',
  PVE: 'pve',
  KLO_ENV_CODE: 'KLO',
  PVE_ENV_CODE: 'PVE',
  DWA_ENV_CODE: 'DWA',
  PVE_ENV_ID: 2,

  // Statuses
  APPROVED: 'approved',
  REJECTED: 'rejected',
  CANCELLED: 'cancelled',
  ENROLLED_CHILD: 'enrolled',
  REGISTERED_CHILD: 'registered',
  TEMPORARY_WITHDRAWN_CHILD: 'temporary_withdrawn',
  DATE_RANGE: 'date_range',
  INDEFINITE: 'indefinite',

  // Paging and limits
  PAGE_DEFAULT: 1,
  PERPAGE_DEFAULT: 20,
  PERPAGE_DEFAULT_MINIMAL: 5,
  PERPAGE_DEFAULT_ALBUM: 10,
  RESOURCE_PERPAGE: 500,
  MAX_TEXT_LENGTH: 200,
  TERMS_AND_CONDITION_LINES: 2,
  TERMS_AND_CONDITION_CHAR_COUNT: 100,
  FIVEBINBYTES: 5242880,
  MAX_SIZE: 1048576,
  MAX_LIMIT: 5,
  MAX_CHAR_LIMIT: 2000,

  // Documents and media
  NRIC_FRONT: 'nric_front',
  NRIC_BACK: 'nric_back',
  GUARDIAN_NRIC_FRONT: 'guardian_nric_front',
  GUARDIAN_NRIC_BACK: 'guardian_nric_back',
  DEFAULT_COMPRESS_IMAGE_HEIGHT: 1000,
  DEFAULT_COMPRESS_IMAGE_WIDTH: 1000,
  DEFAULT_COMPRESS_IMAGE_QUALITY: 0.8,
  PHOTO: 'photo',
  DEFAULT_EVENT_IMAGE_URL: 'Assets/default_event_image.png',
  ALL_EVENT_ALBUM: 'Event',
  ALL_ACTIVITY_ALBUM: 'Photos',
  INDIVIDUAL: 'individual',
  ALL: 'all',

  // Toasts and timing
  TOAST_DELAY_TIME: 5000,
  SUCCESS_TOAST: 'success',
  DELAY_TIME: 500,

  // Events
  ATTENDING: 'attending',
  NOT_ATTENDING: 'not_attending',
  YET_TO_RSVP: 'yet_to_rsvp',
  ATTENDING_LABEL: 'Attending',
  NOT_ATTENDING_LABEL: 'Not Attending',
  YET_TO_RSVP_LABEL: 'To RSVP',
  EVENT_GUEST_RELATION: 'event_guest_relation',
  PARAGRAPH_TAG: 'p',
  ANCHOR_TAG: 'a',

  // Transfer, withdrawal and guardians
  OTHERS: 'Others',
  OTHER: 'other',
  GRADUATION: 'graduation',
  INTERNAL_TRANSFER: 'internal_transfer',

  // GIRO and banks
  OCBC: 'OCBC',
  OCBC_ONLINE: 'ocbc_online',
  GIRO_SOURCE_OFFLINE: 'offline',
  DEFAULT_ACCOUNT_TYPE: 'default',
  OCBC_CLIENT_ID_KEY: 'OCBC_CLIENT_ID_KEY',
  OCBC_REDIRECT_URL_KEY: 'OCBC_REDIRECT_URL_KEY',

  // Texts and codes of the backend, keys of the school configuration
  INVALID_LOGIN: 'This user does not exist.',
  SYSTEM_ANNOUNCEMENT_ERROR: 'No active system announcement',
  CHANGE_PASSWORD_ERROR: 'Invalid values provided, values need not to be the same',
  CHANGE_PASSWORD_ERROR_FE: 'New password cannot be the same as your old password.',
  SERVER_ERROR_STATUS_CODE: 502,
  SERVICE_UNAVAILABLE_STATUS_CODE: 503,
  HEALTH_CHECK_TYPE: 'health_check_type',
  APP_TARGET_ID: 1,
  SCHOOL_CONFIG_6_HRS: 360,
  SCHOOL_CONFIG_TIME_FORMAT: 'HH:mm',
  PARENT_LOGIN_FALIED_MSG_SCHOOL_CONFIG_KEY: 'parent_login_failed_message',
  PSS_PROMPT_TITLE: 'pss_prompt_title',
  PSS_PROMPT_DESCRIPTION: 'pss_prompt_description',
  PSS_PROMPT_DESCRIPTION_LAST_DAY: 'pss_prompt_description_last_day',
  PSS_TOAST_MESSAGE: 'pss_toast_message',
  PSS_PROMPT_CTA_TEXT: 'pss_prompt_cta_text',
  SURVEY_BODY: 'survey_body',

  // Care journal
  CARE_JOURNAL_KLO_COLOR: brands.KLO.careJournalDiscs,

  // The capitals are the icons' names, spelled as the icons are.
  MILK_CAPS: 'MILK',
  MILK_SMALL: 'Milk',
  SOLID_CAPS: 'SOLID',
  SOLID_SMALL: 'Solid',
  DIAPER_CAPS: 'DIAPPER',
  DIAPER_SMALL: 'Diaper',
  NAP_CAPS: 'NAP',
  NAP_SMALL: 'Nap',
  NAP_START_TIME: 'nap_start_time',
  NAP_END_TIME: 'nap_end_time',
  MILK_ID: 1,
  SOLID_ID: 2,
  DIAPER_ID: 3,
  ROUTINE_ID: 1,
  CHANGE: 'Change',
} as const;

/** The values of the setting `APP_ENV`. */
export const APP_ENVIRONMENTS = {
  dev: 'development',
  stg: 'staging',
  prd: 'production',
  local: 'local',
} as const;
/** Minutes from UTC to the time zone of the schools. */
export const SGT_TIME_OFFSET = 480;

/**
 * Carries no zone, so a text written by it means whatever clock wrote it. `readDate` also accepts
 * such a text without seconds, because it tries the pattern a second time with ":ss" taken out:
 * "2024-01-05 08:30" becomes 08:30:00.
 */
export const DATETIME_FORMAT = 'YYYY-MM-DD HH:mm:ss';
/**
 * `useToday` hands a text of this pattern to React as its snapshot, and React draws anew only when
 * that text differs. With hours or minutes in it, those components would be redrawn during the day
 * as well.
 */
export const DATE_FORMAT_IS = 'YYYY-MM-DD';
/**
 * Writes "05 Jan 2024". Reading by it is strict: "31 Feb 2024" and "2024-01-05" both give an
 * invalid date.
 */
export const DATE_MONTH_FORMAT = 'DD MMM YYYY';
/**
 * The day comes first: "05/01/2024" is the fifth of January. A text with dashes doesn't fit and
 * needs a pattern of its own in the list given to `readDate`.
 */
export const DATE_PICKER = 'DD/MM/YYYY';
/**
 * A twelve-hour clock with a blank before the capitals, as in "05 Jan 2024, 09:05 PM". When it
 * serves for reading, `readDate` first rewrites an ending such as "9:05pm" to "09:05 PM".
 */
export const ACTIVITY_LAST_UPDATED_TIME_FORMAT = 'DD MMM YYYY, hh:mm A';
/**
 * Four letters write the month in full, "05 January 2024", where `DATE_MONTH_FORMAT` cuts it to
 * three.
 */
export const DD_MMMM_YYYY = 'DD MMMM YYYY';
/**
 * No blank stands before AM or PM here, and the year has two digits: "05/01/24 09:05PM".
 */
export const DD_MM_YY_hh_mm_A = 'DD/MM/YY hh:mmA';

/**
 * "post", "album" and "varnelle" stand in `CLASS_ACTIVITY` too. The tables aren't linked, so a
 * changed value must be changed in both.
 */
export const HOME_FEED_TYPES = {
  POST: 'post',
  ALBUM: 'album',
  VARNELLE: 'varnelle',
  CHILD_AT_WORK: 'child_at_work',
  CHILD_WORK_SAMPLE: 'child_work_sample',
  RECORD_OF_LEARNING: 'record_of_learning',
} as const;

/** `SCAN_SUCCESS_DELAY` is not the delay of the check-in scan; that one stands in `AppConstants`. */
export const CLASS_ACTIVITY = {
  POST: 'post',
  ALBUM: 'album',
  VARNELLE: 'varnelle',
  OBSERVATION: 'observation',
  PUBLISHED: 'published',
  SCAN_SUCCESS_DELAY: 2000,
} as const;

/**
 * `BROKEN_IMAGE` and `BROKEN_PHOTOS_URL` name the same path and differ only in the leading slash.
 * They can't be swapped without a look at whether the address put before them ends in a slash.
 */
export const MEDIA = {
  RESIZE: 'resize',
  RES_540x0: '540x0',
  BROKEN_IMAGE: '/Assets/default_broken_image.png',
  BROKEN_PHOTOS_URL: 'Assets/default_broken_image.png',
  MEDIA_COUNT: 200,
} as const;

/**
 * The order counts: `sortByChildEnrollmentStatus` ranks "enrolled" 1, "registered" 2,
 * "temporary_withdrawn" 3 and an unknown status 4. A status listed here also keeps a child in that
 * list without a current level, and is tested before `LEFT`, so adding "withdrawn" would bring
 * such children back. The type stays `string[]`, since `includes` on a tuple of literals would
 * refuse an ordinary string.
 */
export const CHILD_ENROLLMENT_STATUS = ['enrolled', 'registered', 'temporary_withdrawn'];

/**
 * The value is longer than the constant's name, so compare with the constant and not with its name
 * typed as text.
 */
export const ERR_UNAUTHORISED_OMNIGATE = 'ERR_UNAUTHORISED_OMNIGATE_ASSOCIATION_DELETED';

/** The monitoring environment by environment name. */
export const DATA_DOG_ENV = [
  { env: 'dev18', value: 'klo-ov2-staging' },
  { env: 'dev19', value: 'pve-ov2-staging' },
  { env: 'stg', value: 'klo-ov2-sit' },
  { env: 'devy', value: 'pve-ov2-sit' },
  { env: 'dev', value: 'klo-ov2-dev' },
  { env: 'dev2', value: 'pve-ov2-dev' },
  ...Object.entries(brands).flatMap(([code, { monitoring }]) =>
    monitoring ? [{ env: `${code.toLowerCase()}-prod`, value: monitoring }] : [],
  ),
];

/**
 * The values are the keys to ask for, and they often differ from the names: `IS_PIM_ENABLED` asks
 * for "pim_enable". Two services share this table, so a key must go to the one that its group
 * names. Some keys end in "enabled" and others in "disabled", so check which way a key is worded
 * before testing its value.
 */
export const FEATURE_FLAGS = {
  // Keys of the school configuration.
  ENABLE_GUARDIAN_NRIC_MISSING_ALERT: 'enable_guardian_nric_missing_alert',
  TEMP_AUTHORIZED_PERSONNEL: 'tmp_authorized_personnel_enabled',
  ABOUT_US_ENABLED: 'about_us_enabled',
  ABOUT_US_IMAGE_URL: 'about_us_image_url',
  GUARDIAN_IOS_APP_URL: 'guardian_ios_app_url',
  GUARDIAN_ANDROID_APP_URL: 'guardian_android_app_url',
  IMAGE_SERVICE_ENABLED: 'feature_image_service_enabled',
  ALWAYS_ALLOW_CHECK_IN_OUT_QR_CODE: 'always_allow_check_in_out_qr_code',
  IS_MS_DISABLED: 'is_ms_disabled',
  IS_PIM_ENABLED: 'pim_enable',
  EP_WEBVIEW_ENABLE: 'enable_by_pass_login_ep',

  // Flags of the flag service.
  MS_ATTTENDANCE_PARENT_DISABLED: 'ms_attendance_parent_disabled',
  MS_PHASE_2B_CLASS_ACTIVITY_DISABLED: 'ms_phase_2b_class_activity_parent_disabled',
  MS_PHASE_2C_PIM_PSS_DISABLED: 'ms_phase_2c_pim_pss_parent_disabled',
  MS_PHASE_2D_EVENT_RESOURCES_PARENT_DISABLED: 'ms_phase_2d_event_resource_parent_disabled',
  MS_IMAGE_SERVICE_DISABLED: 'new_image_service_disabled',
  CARE_JOURNAL_PARENT_ENABLED_FE: 'care_journal_parent_enabled_FE',
  CARE_JOURNAL_PARENT_REAL_TIME_PUBLISH_DISABLED: 'care_journal_parent_real_time_publish_disabled',
} as const;

/** The module label of failure logs. */
export const MODULE_NAME = {
  LOGIN: 'login',
  CALENDAR: 'calendar',
  ANNOUNCEMENTS: 'announcement',
  NOTIFICATION: 'notification',
  CHECK_IN: 'check_in',
  CHECK_OUT: 'check_out',
  CHILD_DETAILS: 'child_details',
  HEALTH: 'health',
  EVENTS: 'event',
  CLASS_RESOURCE: 'class_resource',
  FIREBASE_CONFIG: 'firebase',
  CLASS_ACTIVITY: 'class_activity',
  CLASS_ATTENDANCE: 'class_attendance',
  ACCOUNTS_AND_SETTINGS: 'accounts_and_settings',
  TRANSFER_AND_WITHDRAWAL: 'transfer_and_withdrawal',
  STATEMENT_OF_ACCOUNT: 'statement_of_account',
  APP_VERSION: 'app_version',
  CONFIG: 'config',
  GIRO: 'giro',
  PORTFOLIO: 'portfolio',
  PARENT_SURVEY: 'parent_satisfaction_survey',
  PARENT_INTERACTION: 'parent_interaction',
  CARE_JOURNAL: 'care_journal',
} as const;

/** The short relative times of the notification list: "5m ago". */
export const RELATIVE_TIME_CONFIG = {
  future: 'in %s',
  past: '%s ago',
  s: '%ds',
  ss: '%ds',
  m: '%dm',
  mm: '%dm',
  h: '%dh',
  hh: '%dh',
  d: '%dd',
  dd: '%dd',
  w: '%dw',
  ww: '%dw',
  M: '%dM',
  MM: '%dM',
  y: '%dy',
  yy: '%dy',
} as const;
