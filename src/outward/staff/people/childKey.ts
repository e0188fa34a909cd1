import type { TemperatureChild } from '../types';

/** Tells children apart, also where a host gives no ID: what was entered for one must never be there for another. */
export const childKey = (child?: TemperatureChild | null): string =>
  JSON.stringify(child?.ID ?? [child?.firstname, child?.lastname, child?.imageKey]);
