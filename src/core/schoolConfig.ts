import { askGraphQL } from './ask';
import { getSchoolIdByConfig } from './config';
import { AppConstants, DATE_FORMAT_IS, MODULE_NAME } from './constants/app';
import { formatDate, now, readDate } from './dates';
import { gqlGetSchoolConfig } from './documents';
import { log } from './log';
import { noteMissed } from './missed';
import {
  getSchoolConfigPersistStorage,
  getSchoolId,
  setSchoolConfigPersistStorage,
  setSchoolId,
} from './storage';
import type { Dispatch, GraphQLResult, Listed, Thunk } from './types';

export interface SchoolConfigEntry {
  ID: number;
  fkSchool: number;
  key: string;
  value: string;
  active: boolean;
  school: { name: string; ID: number; code: string };
}

/** All settings of the build's school, with the phone's time at which they were asked for. */
export interface SchoolConfigCache {
  totalCount: number;
  data: SchoolConfigEntry[];
  date: string;
  time: string;
}

const readCache = async (): Promise<Partial<SchoolConfigCache>> =>
  (await getSchoolConfigPersistStorage()) || {};

export const getSchoolConfig =
  (variables: Record<string, unknown> = {}): Thunk<Promise<GraphQLResult | undefined>> =>
  dispatch =>
    askGraphQL(dispatch, {
      name: 'getSchoolConfig',
      module: MODULE_NAME.CONFIG,
      query: gqlGetSchoolConfig,
      variables,
      auth: false,
      isQuiet: true,
      read: (data: { findAllSchoolConfig?: Listed<SchoolConfigEntry> }) => ({ data }),
    });

const minutesBetween = (from: string, to: string) => {
  const { SCHOOL_CONFIG_TIME_FORMAT: format } = AppConstants;
  return readDate(to, format).diff(readDate(from, format), 'minute');
};

/** Whether the settings kept on the phone may serve on: of today, of this school, and not too old. */
function isFresh(
  cache: Partial<SchoolConfigCache>,
  storedSchoolId: unknown,
  date: string,
  time: string,
): boolean {
  return (
    cache.date === date &&
    Number(storedSchoolId) === getSchoolIdByConfig() &&
    !!cache.time &&
    minutesBetween(cache.time, time) < AppConstants.SCHOOL_CONFIG_6_HRS
  );
}

type Fetch = (variables: { fkSchool: number }) => Promise<GraphQLResult | undefined | void>;

const readers = new Set<() => unknown>();

/** Reads settings now and each time that they have come anew, until the answer is called. */
export function followSettings(read: () => unknown): () => void {
  readers.add(read);
  read();
  return () => void readers.delete(read);
}

/** Fetches the school's settings unless those on the phone are fresh; a failure leaves these in use. */
export async function storeSchoolConfig(fetch: Fetch, force = false): Promise<void> {
  try {
    const date = formatDate(now(), DATE_FORMAT_IS);
    const time = formatDate(now(), AppConstants.SCHOOL_CONFIG_TIME_FORMAT);
    const [storedSchoolId, cache] = await Promise.all([getSchoolId(), readCache()]);
    if (!force && isFresh(cache, storedSchoolId, date, time)) return;

    const fkSchool = getSchoolIdByConfig();
    const result = await fetch({ fkSchool });
    void setSchoolId(fkSchool);
    const fetched = result && result.data?.findAllSchoolConfig;
    if (!fetched) return noteMissed('settings', () => storeSchoolConfig(fetch, force));
    await setSchoolConfigPersistStorage({ ...fetched, date, time });
    readers.forEach(read => read());
  } catch (error) {
    log(`Error in storeSchoolConfig: ${(error as Error).message}`, {}, 'error');
  }
}

export const refreshSchoolConfig = (dispatch: Dispatch, force = false): Promise<void> =>
  storeSchoolConfig(variables => dispatch(getSchoolConfig(variables)), force);

/** A setting of the build's school; the empty text when it has none. */
export async function getValueByKey(key: string): Promise<string> {
  const { data } = await readCache();
  if (!data) return '';
  const entry = data.find(
    ({ key: name, fkSchool }) => name === key && Number(fkSchool) === getSchoolIdByConfig(),
  );
  if (entry?.value) return entry.value;
  log(`App tried accessing school config key: ${key} and could not find`, {}, 'info');
  return '';
}
