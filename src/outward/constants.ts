/*
 * Holds fixed values for the care journal, media, date formats and transfers. The two icon grounds
 * and the school names are taken from `brands` and follow any change there; the others are written
 * out here. `as const` keeps the literal types, so the values can serve as unions.
 */
import { brands, type BrandCode } from '../../brands';

export const CARE_JOURNAL_STATUS = { DUE: 'DUE', UPCOMING: 'UPCOMING' } as const;

/**
 * Not simply the other statuses in lower case: `OVERDUE` stands here where `CARE_JOURNAL_STATUS`
 * has `DUE`.
 */
export const CARE_JOURNAL_STATUS_SMALL_CASE = { UPCOMING: 'upcoming', OVERDUE: 'overdue' } as const;

export const CARE_JOURNAL_ACTIVITIES = {
  MILK: 'MILK',
  FEED: 'FEED',
  DIAPPER: 'DIAPPER',
  NAP: 'NAP',
  NOTE: 'NOTE',
} as const;

export const CARE_JOURNAL_KLO_ICON_BG_COLOR = brands.KLO.staffIconGround;
export const CARE_JOURNAL_PVE_ICON_BG_COLOR = brands.PVE.staffIconGround;
export const CARE_JOURNAL_DUE_STATUS_COLOR = '#C80000';
export const CARE_JOURNAL_UPCOMING_STATUS_COLOR = '#E7AC08';
export const CARE_JOURNAL_PARENT_COLOR = '#41B2F3';
export const CARE_JOUNRAL_PARENT_LABEL = 'PARENT';

/** The app's own are `MEDIA`, whose paths differ. */
export const KIT_MEDIA = {
  RESIZE: 'resize',
  FIT_CENTER: 'fitcenter',
  RES_480x0: '480x0',
  RES_480x480: '480x480',
  RES_540x0: '540x0',
  RES_540x540: '540x540',
  BROKEN_IMAGE: 'Assets/default_broken_image.png',
} as const;

/**
 * Case matters in these patterns: `HH` counts to 23 and `hh` to 12, `MM` is the month and `mm` the
 * minute. Five past two in the afternoon is 14:05 by `HH_mm` and 02:05PM by `hh_mmA`.
 */
export const DATE_TIME_FORMAT = {
  YYYY_MM_DD_HH_mm_ss: 'YYYY-MM-DD HH:mm:ss',
  DD_MMM_YYYY: 'DD MMM YYYY',
  DD_MMM_YYYY_HH_MM_SS: 'DD MMM YYYY HH:mm:ss',
  DD_MMM_YYYY_hh_MM_A: 'DD MMM YYYY hh:mm A',
  HH_mm_ss: 'HH:mm:ss',
  HH_mm: 'HH:mm',
  hh_mmA: 'hh:mmA',
} as const;

/** The side margin of the figure in the health widget. */
export const STICKMAN_MARGIN = 59;

export const DATE_TIME_FORMAT_CI_CO = 'YYYY-MM-DD hh:mm a';
export const MM_YYYY_FORMAT = 'MM-YYYY';
export const YEAR_FORMAT = 'YYYY';
export const MM_FORMAT = 'MM';
/**
 * Without a leading zero: March is 3 here and 03 by `MM_FORMAT`.
 */
export const M_FORMAT = 'M';
export const DD_FORMAT = 'DD';

/** Display names by brand code. */
export const SCHOOL_MAP: Record<BrandCode, { name: string; fullName: string }> = brands;

/**
 * The values say 'centre' even where a key says `CENTER`, so they can't be derived from the keys.
 */
export const TRANSFER_CONSTANTS = {
  AD_STATUS_SOURCE_CENTRE_STAFF_APPROVED: 'source_centre_staff_approved',
  AD_STATUS_WITHDRAWAL: 'withdrawal',
  AD_STATUS_ENROLLMENT: 'enrollment',
  AD_STATUS_DESTINATION_CENTER_STAFF_REJECTED: 'destination_centre_staff_rejected',
} as const;
