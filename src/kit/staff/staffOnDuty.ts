import { getFullName } from '../Utils';
import type { AutoCompletionOption } from './AutoCompletion';

export interface StaffOption extends AutoCompletionOption {
  Id?: number | string;
}

export interface ConfirmedLatePickup {
  remarks?: string | null;
  staffsOnDuty?: { id?: number | string; firstname?: string | null; lastname?: string | null }[] | null;
}

/** Where a teacher stands in a list, or -1: the same by value or by `Id`. */
export const placeOf = (list: StaffOption[], staff: StaffOption) =>
  list.findIndex(
    ({ value, Id }) => (!!value && value === staff.value) || (Id !== undefined && Id === staff.Id),
  );

/** The caller's option stays its own: names are edited in the list. */
export const withStaff = (list: StaffOption[], staff: StaffOption) =>
  placeOf(list, staff) < 0 ? [...list, { ...staff }] : list;

export const withoutStaff = (list: StaffOption[], staff: StaffOption) => {
  const place = placeOf(list, staff);
  return list.filter((_, at) => at !== place);
};

export const staffOf = (confirmed?: ConfirmedLatePickup | null): StaffOption[] =>
  confirmed?.staffsOnDuty?.map(({ id, firstname, lastname }) => ({
    Id: id,
    name: getFullName(firstname, lastname),
  })) ?? [];
