import { KitConstants } from '../../../core/constants/kit';

/** What was entered on the keypad so far; '' is a part that is still to come. */
export interface TemperatureEntry {
  tempVal: number | '';
  decimalVal: number | '';
}

export type Temperature = string | number | null | undefined;

export const noEntry: TemperatureEntry = { tempVal: '', decimalVal: '' };

const digits = (text?: string) => (text ? parseInt(text, 10) : '');

export function readEntry(temperature: Temperature): TemperatureEntry {
  if (!Number(temperature)) return noEntry;
  const [degrees, tenth] = String(temperature).split('.');
  return { tempVal: digits(degrees), decimalVal: digits(tenth?.[0]) };
}

export const isWhole = ({ tempVal, decimalVal }: TemperatureEntry) => !!tempVal && decimalVal !== '';

/** An entry as it is told on: "38.5" when it is whole, else what there is of it. */
export function writeEntry(entry: TemperatureEntry): string {
  const { tempVal, decimalVal } = entry;
  if (isWhole(entry)) return (+tempVal + +decimalVal / 10).toFixed(1);
  if (tempVal) return String(tempVal);
  return decimalVal === '' ? '0' : `0.${decimalVal}`;
}

/** Whether a reported value can be recorded: two digits, a point, a digit. */
export const isTemperature = (value: Temperature): boolean =>
  KitConstants.TEMP_CHECK_REGEX.test(String(value ?? ''));

export const shownTemperature = (value: Temperature): string =>
  `${value || KitConstants.DEFAULT_BODY_TEMPERATURE}°C`;

export const isFever = (value: Temperature, threshold: number | undefined): boolean =>
  threshold !== undefined && !!value && Number(value) >= threshold;
