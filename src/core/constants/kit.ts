/** The app has a table of its own, `AppConstants`; a few names stand in both with different values ("ALL"). */
export const KitConstants = {
  // Platform, device and timing
  IOS: 'ios',
  ANDROID: 'android',
  MOBILE: 'mobile',
  DEFAULT_APP_VERSION: '0.0.0',
  DELAY_TIME: 500,
  TOAST_TIME_OUT: 2000,
  RERENDER_FOOTER_TIME: 1000,
  INITIAL_RETRY_DELAY_TIME: 300,
  MAX_RETRY_ATTEMPTS: 3,
  SMALLER_VIEWPORT: 700,
  PROFILE_SIZE: 54,
  DEFAULT_PDF_PAGE_SIZE: 570,
  CAPTION_CHARECTER_LIMIT: 140,
  PAGE_DEFAULT: 1,
  ENCODED_URL_INDEX: '%2F',

  // Attendance and check-in
  CHECK_IN: 'check_in',
  CHECK_OUT: 'check_out',
  CHECK_IN_REQUIRED: 'check_in',
  CHECK_OUT_REQUIRED: 'check_out',
  CHECK_IN_TEXT: 'check in',
  CHECK_OUT_TEXT: 'check out',
  PRESENT: 'present',
  ABSENT: 'absent',
  LEAVE: 'leave',
  SICK: 'sick',
  MISSING: 'missing',
  LATE_PICKUP: 'late_pickup',
  CHILD_PROFILE: 'child_profile',
  ALL: 'All',
  PENDING: 'pending',
  DECLINED: 'declined',
  VERIFIED: 'verified',
  MANUAL: 'manual',
  BUS_ATTENDANCE: 'Bus Attendant',
  GUARDIAN_NRIC_FRONT: 'guardian_nric_front',
  GUARDIAN_NRIC_BACK: 'guardian_nric_back',

  // Health and temperature
  DEFAULT_BODY_TEMPERATURE: 36.5,
  BAD_TEMPERATURE_THRESHOLD: 37.6,
  TEMPERATURE_THRESHOLD: 'body_temperature_threshold',
  TEMP_CHECK_REGEX: /^\d{2}.\d$/,

  // Android permissions
  READ_EXTERNAL_STORAGE: 'android.permission.READ_EXTERNAL_STORAGE',
  WRITE_EXTERNAL_STORAGE: 'android.permission.WRITE_EXTERNAL_STORAGE',
  CAMERA_PERMISSION: 'android.permission.CAMERA',
  PUSH_NOTIFICATION_PERMISSION: 'android.permission.RECEIVE_WAP_PUSH',

  // Events, broadcasts, media and lists
  ATTENDING: 'attending',
  NOT_ATTENDING: 'not_attending',
  YET_TO_RSVP: 'yet_to_rsvp',
  ATTENDING_LABEL: 'Attending',
  NOT_ATTENDING_LABEL: 'Not Attending',
  YET_TO_RSVP_LABEL: 'To RSVP',
  DRAFT: 'draft',
  RECALLED: 'recalled',
  SENT_TAB_INDEX: 0,
  SCHEDULE_TAB_INDEX: 1,
  schedule: 'schedule',
  expiry: 'expiry',
  VIDEO: 'video',
  PHOTO: 'photo',
  DATE_RANGE: 'date_range',
  INDEFINITE: 'indefinite',
  RESOURCE: 'resource',
  SECTION: 'section',
} as const;

export const TOAST_MODE = {
  SUCCESS_TOAST: 'success',
  ALERT_TOAST: 'alert',
  ERROR_TOAST: 'error',
  PINNED_TOAST: 'pinned_toast',
  UNPINNED_TOAST: 'unpinned_toast',
  WARNING_TOAST: 'warning_toast',
} as const;

/** Paths under the setting `CLOUD_FRONT_URL`. */
export const DEFAULT_IMAGES = {
  DEFAULT_AVATAR_URL: 'Assets/default-avatar.png',
  DEFAULT_EVENT_IMAGE_URL: 'Assets/default_event_image.png',
  NRIC_FRONT_CARD_IMAGE: 'Assets/frontcase.png',
  NRIC_BACK_CARD_IMAGE: 'Assets/backcase.png',
} as const;

export const IMAGE_CONSTANTS = {
  DEFAULT_COMPRESS_IMAGE_HEIGHT: 1000,
  DEFAULT_COMPRESS_IMAGE_WIDTH: 1000,
  DEFAULT_COMPRESS_IMAGE_QUALITY: 0.8,
} as const;

/** Origins that the in-app browser lets its page open. */
export const WHITE_LIST_TYPES = {
  HTTPS_LINK_URL: 'https://*',
  HTTP_LINK_URL: 'http://*',
  ALL_TYPE: '*',
} as const;

/** Phones that save to the gallery the newer way even before Android 13. */
export const BRANDS_TO_CHECK = ['oppo', 'vivo', 'google'];
