import { getFullName } from '../../Utils';
import type { AutoCompletionOption } from '../parts/AutoCompletion';

export interface StaffOption extends AutoCompletionOption {
  Id?: number | string;
}

export interface ConfirmedLatePickup {
  remarks?: string | null;
  staffsOnDuty?: { id?: number | string; firstname?: string | null; lastname?: string | null }[] | null;
}

/** The same by value or by `Id`. */
const isListed = (list: StaffOption[], staff: StaffOption) =>
  list.some(({ value, Id }) => (!!value && value === staff.value) || (Id != null && Id === staff.Id));

/** The caller's option stays its own: names are edited in the list. */
export const withStaff = (list: StaffOption[], staff: StaffOption) =>
  isListed(list, staff) ? list : [...list, { ...staff }];

export const staffOf = (confirmed?: ConfirmedLatePickup | null): StaffOption[] =>
  confirmed?.staffsOnDuty?.map(({ id, firstname, lastname }) => ({
    Id: id,
    name: getFullName(firstname, lastname),
  })) ?? [];
