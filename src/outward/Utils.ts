import { DATE_TIME_FORMAT } from './constants';
import { readDate } from '../core/dates';
import * as text from '../core/text';
import { host } from '../kit/host';

export { translateStatusColor, translateStatusText } from '../kit/statusWords';
export { checkAppPermission } from '../core/media/permission';
export { saveImageToDevice } from '../core/media/download';
export { handleResponse } from './ktRequest';
export { handleCheckIsPresignedUrlExpired, handleCheckIsUrlPresigned } from '../core/media/presigned';

/** Texts of single keys on the device; the bearer token, under its own key, lies in the secure store. */
export const storeAsyncStorage = (key: string, value: unknown) => host.storeAsyncStorage(key, value);
export const retrieveAsyncStorage = (key: string) => host.retrieveAsyncStorage(key);
export const removeItemValue = (key: string) => host.removeItemValue(key);

/** From which temperature on a child has fever, as the school has set it. */
export const getBadTemperatureThreshold = () => host.getBadTemperatureThreshold();

/** Unlike the app's function of this name, it leaves the names themselves as they were typed. */
export const getFullName = text.joinNames;

export const getChildName = (
  child: { firstname?: string | null; lastname?: string | null } | null | undefined,
): string => text.joinNames(child?.firstname, child?.lastname);

export const capitalizeString = (value: string): string => value.toUpperCase();
export const capitalizeFirstLetter = text.capFirstLetter;

/** Null for no text at all, false for one that holds no JSON. */
export const checkIfJson = (value: string | null | undefined): any =>
  value === null || value === undefined ? null : text.checkIfJson(value);

/** The time to record for a new entry. Entries of one minute are a second apart, so that they keep their order. */
export function isCheckInAtTheMoment(entered: string, entries: { time?: string }[] | null = []): string {
  const { hh_mmA, HH_mm, HH_mm_ss, YYYY_MM_DD_HH_mm_ss } = DATE_TIME_FORMAT;
  const time = readDate(entered, [hh_mmA, 'h:mmA']).format(HH_mm);
  const last = readDate(entries?.at(-1)?.time, YYYY_MM_DD_HH_mm_ss);
  return last.isValid() && last.format(HH_mm) === time ? last.add(1, 'second').format(HH_mm_ss) : time;
}
