/*
 * Turns care journal entries into the texts shown for them: what was given or done, how much, when
 * a nap began or ended, and who wrote it. The details are read through `detailsOf`, and their
 * numbers are looked up in the option lists. What can't be found becomes a dash or an empty
 * string, so an incomplete entry can still be shown.
 */
import { AppConstants } from '../../core/constants/app';
import { formatDate } from '../../core/dates';
import { getFullName } from '../../core/text';
import { t } from '../../i18n/t';
import type { Kind } from './kinds';
import {
  consistencyOptions,
  diaperChangeOptions,
  labelOf,
  mealTypeOptions,
  milkTypeOptions,
  pooColorOptions,
  wetOptions,
} from './options';
import { detailsOf, staffName } from './replies';
import type { ActivityDetails, CareJournalActivities, CareJournalActivity } from './types';

const UNKNOWN = '——';
const UNKNOWN_TIME = '————— ';

/**
 * Taken by position: the second option is wet and the third is poo, so the order of that list
 * matters here.
 */
const [, WET, POO] = diaperChangeOptions;

/** "08:05:00" as "08:05 AM". */
export const clockText = (time?: string) => formatDate(time, 'hh:mm A', 'HH:mm:ss');

function diaperText({ reason_for_change, change_details, ...details }: ActivityDetails): string {
  // A missing reason reads as a needed change, like any other that isn't routine.
  const isRoutine = reason_for_change === AppConstants.ROUTINE_ID;
  const reason = t(isRoutine ? 'careJournal.routine' : 'careJournal.changeNeeded');
  if (change_details === WET.id) {
    const reasons = details.wet_details?.wet_reason ?? [];
    // Labels follow the order of the options, not of the entry: reasons [2, 1] read "Leak /
    // Overflow,Rashes".
    const labels = wetOptions.filter(({ id }) => reasons.includes(id)).map(({ label }) => label);
    return `${reason}, ${WET.label} ${labels.join()}`;
  }
  if (change_details === POO.id) {
    const { consistency, colour } = details.poo_details ?? {};
    // Saved numbers count from 1, so colour 3 is at index 2, "Brown". A missing one looks at index
    // -1, finds nothing and is filtered out.
    const known = [consistencyOptions[(consistency ?? 0) - 1], pooColorOptions[(colour ?? 0) - 1]].filter(
      Boolean,
    );
    return [`${reason},`, POO.label, ...(known.length ? ['-', known.join(' - ')] : [])].join(' ');
  }
  return `${reason}, ${labelOf(diaperChangeOptions, change_details) ?? UNKNOWN}`;
}

/** What was given or done: "Formula Milk", "Routine, Poo - Brown". */
export function getActivityTypeValue(entry: CareJournalActivity, { id }: Pick<Kind, 'id'>): string {
  const details = detailsOf(entry);
  const { MILK_ID, SOLID_ID, DIAPER_ID, MILK_SMALL, CHANGE } = AppConstants;
  // Bulk entries get a fixed word for milk and diapers, whatever their details say; a solid meal
  // is named by its type even in bulk.
  if (id === MILK_ID)
    return entry.is_bulk ? MILK_SMALL : (labelOf(milkTypeOptions, details.milk_type) ?? UNKNOWN);
  if (id === SOLID_ID) return labelOf(mealTypeOptions, details.type_of_meal) ?? UNKNOWN;
  if (id === DIAPER_ID) return entry.is_bulk ? CHANGE : diaperText(details);
  // Other kinds, such as a nap, have no text of this sort.
  return '';
}

/** How much of it; a bulk entry, and one without a quantity, doesn't say. */
export function quantityText({ is_bulk, quantity }: CareJournalActivity, { id }: Pick<Kind, 'id'>): string {
  // Compared with undefined rather than tested for truth, so a quantity of 0 is still shown, as ",
  // 0ml".
  if (is_bulk || quantity === undefined) return '';
  if (id === AppConstants.MILK_ID) return `, ${quantity}ml`;
  return id === AppConstants.SOLID_ID ? `, ${quantity} Serving` : '';
}

export const getNapDetails = (entry: CareJournalActivity, time: 'nap_start_time' | 'nap_end_time') =>
  clockText(detailsOf(entry)[time]) || UNKNOWN_TIME;

/** Who made the entry, or was the last to change it. */
export function getAddedUserName(
  { fk_parent_user, fk_staff_user, updated_by }: CareJournalActivity,
  { createdUsers, staffUsers }: CareJournalActivities,
  mode: 'create' | 'edit' = 'create',
): string {
  if (mode === 'edit') return staffName(staffUsers, updated_by);
  // Parents and staff are looked up in separate lists, since the same number may occur in both. A
  // parent's id goes before that of staff.
  if (!fk_parent_user) return staffName(staffUsers, fk_staff_user);
  const parent = createdUsers?.data?.find(({ id }) => id === fk_parent_user);
  return getFullName(parent?.firstname, parent?.lastname);
}
