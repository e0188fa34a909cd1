import { formatDate } from '../../../core/dates';
import { TIME_OF_DAY, timeNow } from '../attendance/checkTimes';
import { isTemperature, type Temperature } from './temperatureEntry';

export interface HealthObservationType {
  key: string;
  value: string;
}

/** A check that is edited. */
export interface HealthEditRecord {
  time?: string | null;
  temperature?: Temperature;
  remarks?: string | null;
  healthCheckType?: { type?: string } | null;
}

/** What a form hands back. */
export interface HealthRecordValues {
  temperature?: string;
  /** The keys of the observations, in the order in which they were ticked. */
  selectedOptions: string[];
  remarks: string;
  time: string;
}

export interface HealthEntry extends HealthRecordValues {
  /** The keypad has told a temperature that can be recorded. */
  isTemperatureWhole: boolean;
}

/** An observation of this key says nothing without remarks. */
const OTHERS = 'others';

export const isEditing = (record?: HealthEditRecord | null): record is HealthEditRecord =>
  !!record && Object.keys(record).length > 0;

export const newEntry = (): HealthEntry => ({
  time: timeNow(),
  selectedOptions: [],
  remarks: '',
  isTemperatureWhole: false,
});

/** The entry with what the edited check has; the rest of it stays. */
export function preFill(entry: HealthEntry, record?: HealthEditRecord | null): HealthEntry {
  if (!isEditing(record)) return entry;
  const type = record.healthCheckType?.type;
  return {
    ...entry,
    remarks: record.remarks ?? '',
    selectedOptions: type ? [type] : [],
    ...(Number(record.temperature) && { temperature: String(record.temperature) }),
    ...(record.time && { time: formatDate(record.time, TIME_OF_DAY) }),
  };
}

export const toggleObservation = (entry: HealthEntry, key: string): HealthEntry => ({
  ...entry,
  selectedOptions: entry.selectedOptions.includes(key)
    ? entry.selectedOptions.filter(other => other !== key)
    : [...entry.selectedOptions, key],
});

/** Takes what the keypad tells: half a temperature counts as none yet. */
export const enterTemperature = (entry: HealthEntry, value: Temperature): HealthEntry => ({
  ...entry,
  isTemperatureWhole: isTemperature(value),
  ...(Number(value) > 0 && { temperature: String(value) }),
});

export const isComplete = (entry: HealthEntry, needsObservation = true): boolean =>
  (!!entry.remarks || !entry.selectedOptions.includes(OTHERS)) &&
  (!entry.temperature || entry.isTemperatureWhole) &&
  (!needsObservation || entry.selectedOptions.length > 0) &&
  !!entry.time;
