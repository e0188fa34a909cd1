/*
 * Carries a care entry both ways between the screen's form and what the service stores. entryOf
 * builds a request, with activityJson turning the form's choices into numbers and clock times;
 * formOf reads those numbers back. The two directions must mirror each other, because isEntryOf
 * sends a form through both and compares the result with an entry. A code changed on one side
 * alone would make saved entries read wrongly.
 */
import { AppConstants, DATE_FORMAT_IS, DATETIME_FORMAT } from '../../core/constants/app';
import { now, readDate } from '../../core/dates';
import type { ChildRelation } from '../../core/types';
import { clockText } from './activityTexts';
import { typeIdOf, type RecordedKind } from './kinds';
import {
  consistencyOptions,
  type Labelled,
  mealTypeOptions,
  milkTypeOptions,
  pooColorOptions,
  solidServingAmounts,
} from './options';
import { detailsOf } from './replies';
import type {
  ActivityDetails,
  ActivityItem,
  CareJournalActivity,
  CareJournalActivityInput,
  DropdownOption,
} from './types';

export interface CareEntryForm {
  /** "hh:mm A" */
  feedTime: string;
  milkType?: DropdownOption;
  /**
   * Kept as typed; isMilkAmountValid judges it and activityJson turns it into a number.
   */
  milkAmount: string;
  mealType?: DropdownOption;
  mealServing?: DropdownOption;
  remark: string;
  // At most one of these three is true.
  showerOrWipeCheck: boolean;
  isWetCheck: boolean;
  pooCheck: boolean;
  /**
   * These three give the reasons for a wet diaper and may be true together; they are sent only
   * with isWetCheck.
   */
  diaperCheck: boolean;
  rashesCheck: boolean;
  othersCheck: boolean;
  /**
   * Sent only with pooCheck; the id counts from 0 here, the stored place from 1.
   */
  consistency?: DropdownOption;
  color?: DropdownOption;
}

export const emptyForm: CareEntryForm = {
  feedTime: '',
  milkAmount: '',
  remark: '',
  showerOrWipeCheck: false,
  isWetCheck: false,
  pooCheck: false,
  diaperCheck: false,
  rashesCheck: false,
  othersCheck: false,
};

export type ChangeDetail = 'showerOrWipeCheck' | 'isWetCheck' | 'pooCheck';

/** Chooses what the change was about; a second tap takes the choice back. */
export const withDetail = (form: CareEntryForm, detail: ChangeDetail): CareEntryForm => ({
  ...form,
  showerOrWipeCheck: false,
  isWetCheck: false,
  pooCheck: false,
  [detail]: !form[detail],
});

const MOST_MILK = 9999;

/**
 * Whole numbers from 1 to 9999: '0250' passes as 250, while '', '0', '1.5' and '10000' fail.
 */
export const isMilkAmountValid = (text: string) =>
  /^[0-9]+$/.test(text) && Number(text) >= 1 && Number(text) <= MOST_MILK;

/** Only what was entered is sent. */
const given = <Details extends ActivityDetails>(details: Details) =>
  Object.fromEntries(Object.entries(details).filter(([, value]) => value !== undefined)) as Details;

/**
 * The numbers 1, 2 and 3 are the ids in diaperChangeOptions, and formOf tests for the same ones.
 * With nothing chosen only the times are sent.
 */
const changeDetails = (form: CareEntryForm, times: ActivityDetails): ActivityDetails => {
  const reason_for_change = AppConstants.ROUTINE_ID;
  if (form.showerOrWipeCheck) return { reason_for_change, change_details: 1, ...times };
  if (form.pooCheck) {
    // Brown has id 2 and is sent as 3; no choice is sent as null, and atPlace reverses both.
    const place = (choice?: DropdownOption) => (choice ? choice.id + 1 : null);
    const poo_details = { consistency: place(form.consistency), colour: place(form.color) };
    return { reason_for_change, change_details: 3, ...times, poo_details };
  }
  if (form.isWetCheck) {
    const reasons = [form.diaperCheck, form.rashesCheck, form.othersCheck];
    // Ticks become their places: leak and others without rashes give [1, 3].
    const wet_reason = reasons.flatMap((isChecked, index) => (isChecked ? index + 1 : []));
    return { reason_for_change, change_details: 2, ...times, wet_details: { wet_reason } };
  }
  return times;
};

const HOURS_TO_NEXT = 3;

/** What the service keeps of the form, on the phone's own day and clock. */
export function activityJson(form: CareEntryForm, { id }: Pick<RecordedKind, 'id'>): ActivityDetails {
  const today = now().format(DATE_FORMAT_IS);
  // A time alone has no day, so today's is put in front. 10:30 PM gives the clock 22:30:00 and a
  // next_due of 01:30 tomorrow.
  const time = readDate(`${today} ${form.feedTime}`, `${DATE_FORMAT_IS} hh:mm A`);
  const clock = time.format('HH:mm:ss');
  const next_due = time.add(HOURS_TO_NEXT, 'hour').format(DATETIME_FORMAT);
  if (id === AppConstants.DIAPER_ID) return changeDetails(form, { diaper_change_time: clock, next_due });
  return given({
    feed_time: clock,
    amount_of_milk: form.milkAmount ? parseInt(form.milkAmount, 10) : undefined,
    milk_type: form.milkType?.id,
    type_of_meal: form.mealType?.id,
    serving: form.mealServing?.value as number | undefined,
    next_due,
  });
}

/** The request for a new entry; none for a child without a class, a level or a centre. */
export function entryOf(
  form: CareEntryForm,
  kind: RecordedKind,
  child: ChildRelation['child'],
  items: ActivityItem[],
): CareJournalActivityInput | undefined {
  const { fkClass } = child.currentClass ?? {};
  const { fkLevel, fkCentre } = child.currentLevel ?? {};
  // An id of 0 counts as missing too, and callers have to handle undefined before sending.
  if (!fkClass || !fkLevel || !fkCentre) return undefined;
  return {
    date: now().format(DATE_FORMAT_IS),
    child_id: child.ID,
    activity_item: typeIdOf(kind, items),
    activity_json: activityJson(form, kind),
    remarks: form.remark,
    centre_id: fkCentre,
    class_id: fkClass,
    level_id: fkLevel,
  };
}

const chosen = (options: Labelled[], id?: number): DropdownOption | undefined => {
  const option = options.find(each => each.id === id);
  return option && { id: option.id, name: option.label, value: option.label };
};

/**
 * Place 3 in pooColorOptions gives Brown with id 2. Null, 0 or a place past the end finds no text
 * and gives undefined, so place! is reached only with a real number.
 */
const atPlace = (texts: string[], place?: number | null): DropdownOption | undefined => {
  const name = texts[(place ?? 0) - 1];
  return name ? { id: place! - 1, name, value: name } : undefined;
};

/** The form as it was when the entry was sent. */
export function formOf(entry: CareJournalActivity): CareEntryForm {
  const details = detailsOf(entry);
  const { change_details, poo_details } = details;
  const reasons = details.wet_details?.wet_reason ?? [];
  const isPoo = change_details === 3;
  return {
    feedTime: clockText(details.feed_time ?? details.diaper_change_time),
    milkType: chosen(milkTypeOptions, details.milk_type),
    milkAmount: String(details.amount_of_milk ?? ''),
    mealType: chosen(mealTypeOptions, details.type_of_meal),
    mealServing: solidServingAmounts.find(({ value }) => value === details.serving),
    remark: entry.remarks ?? '',
    showerOrWipeCheck: change_details === 1,
    isWetCheck: change_details === 2,
    pooCheck: isPoo,
    diaperCheck: reasons.includes(1),
    rashesCheck: reasons.includes(2),
    othersCheck: reasons.includes(3),
    consistency: isPoo ? atPlace(consistencyOptions, poo_details?.consistency) : undefined,
    color: isPoo ? atPlace(pooColorOptions, poo_details?.colour) : undefined,
  };
}

/**
 * JSON leaves out undefined fields, so a dropdown set back to undefined doesn't count as begun.
 * The comparison depends on key order, which spreading emptyForm keeps.
 */
export const isBegun = (form: CareEntryForm) => JSON.stringify(form) !== JSON.stringify(emptyForm);

/** Whether an entry says what was entered, neither more nor less. */
export function isEntryOf(entry: CareJournalActivity, form: CareEntryForm, kind: Pick<RecordedKind, 'id'>) {
  const details = JSON.stringify(activityJson(form, kind));
  // The form takes the same trip through the stored shape as the entry did, so what is never sent
  // can't cause a difference: a rashes tick left behind after choosing poo is ignored.
  const own = formOf({ ...entry, remarks: form.remark, details });
  return JSON.stringify(formOf(entry)) === JSON.stringify(own);
}
