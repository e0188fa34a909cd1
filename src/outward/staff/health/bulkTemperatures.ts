import { KitConstants } from '../../../core/constants/kit';
import { presenceAt, timeNow } from '../attendance/checkTimes';
import { isTemperature } from './temperatureEntry';
import type { TemperatureChild } from '../types';

type ID = TemperatureChild['ID'];

/** What a staff member has entered so far. Who is in school then, and so may take part, is worked out of it each time. */
export interface BulkEntries {
  /** "hh:mm A" */
  time: string;
  /** In the order in which they were ticked. */
  selected: ID[];
  /** Ticked (true) or unticked by the staff member, which a list that loads again leaves alone. */
  byHand: ReadonlyMap<ID, boolean>;
  /** One value a child, on its card and in its record, whether or not the child is ticked. */
  temperatures: ReadonlyMap<ID, string>;
}

export interface TemperatureRecord extends TemperatureChild {
  temperature: string | number;
  markedTemperature: boolean;
}

export interface Listed {
  children: TemperatureChild[];
  /** "DD MMM YYYY" */
  date: string;
}

export const isDisabled = ({ date }: Listed, time: string, child: TemperatureChild) =>
  presenceAt(date, time, child) === 'later';

const enabledOf = (list: Listed, time: string) =>
  list.children.filter(child => !isDisabled(list, time, child)).map(({ ID }) => ID);

/** Ticks whom the time chooses, except for what was done by hand. */
function select(entries: BulkEntries, list: Listed): BulkEntries {
  const { time, byHand } = entries;
  const selected = list.children.filter(child => {
    const presence = presenceAt(list.date, time, child);
    return presence !== 'later' && (byHand.get(child.ID) ?? presence === 'here');
  });
  return { ...entries, selected: selected.map(({ ID }) => ID) };
}

export const withList = select;

/** Another time chooses anew; the temperatures stay. */
export const withTime = (entries: BulkEntries, list: Listed, time: string): BulkEntries =>
  select({ ...entries, time, byHand: new Map() }, list);

export const noEntries = (list: Listed): BulkEntries =>
  select({ time: timeNow(), selected: [], byHand: new Map(), temperatures: new Map() }, list);

export const areAllSelected = ({ selected, time }: BulkEntries, list: Listed) =>
  selected.length === enabledOf(list, time).length;

export function withAllToggled(entries: BulkEntries, list: Listed): BulkEntries {
  const enabled = enabledOf(list, entries.time);
  const isOn = !areAllSelected(entries, list);
  return { ...entries, selected: isOn ? enabled : [], byHand: new Map(enabled.map(id => [id, isOn])) };
}

export function withToggled(entries: BulkEntries, list: Listed, id: ID): BulkEntries {
  if (!enabledOf(list, entries.time).includes(id)) return entries;
  const isOn = !entries.selected.includes(id);
  const others = entries.selected.filter(other => other !== id);
  return {
    ...entries,
    selected: isOn ? [...others, id] : others,
    byHand: new Map(entries.byHand).set(id, isOn),
  };
}

/** Who gets a temperature takes part, if in school by then. */
export function withTemperature(entries: BulkEntries, list: Listed, id: ID, value: string): BulkEntries {
  const next = { ...entries, temperatures: new Map(entries.temperatures).set(id, value) };
  return entries.selected.includes(id) ? next : withToggled(next, list, id);
}

export const temperatureOf = ({ temperatures }: BulkEntries, id: ID): string | number =>
  temperatures.get(id) || KitConstants.DEFAULT_BODY_TEMPERATURE;

export const recordsOf = (entries: BulkEntries, { children }: Listed): TemperatureRecord[] =>
  entries.selected.flatMap(id => {
    const child = children.find(({ ID }) => ID === id);
    const temperature = temperatureOf(entries, id);
    return child ? { ...child, temperature, markedTemperature: isTemperature(temperature) } : [];
  });
