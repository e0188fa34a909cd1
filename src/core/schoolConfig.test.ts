/*
 * Checks how long the school's settings kept on the phone serve before they are fetched again, and
 * what lookups and colours make of them. `storeAt` sets the clock, hands `storeSchoolConfig` a
 * fake fetch and returns that fake, so that a test can count the requests. Storage is emptied
 * before each test, but colours already fetched stay in memory.
 */
import { CustomConfig } from './brandColors';
import { getValueByKey, storeSchoolConfig } from './schoolConfig';
import { clearAll, getSchoolConfigPersistStorage, getSchoolId, setSchoolId } from './storage';

const entry = (key: string, value: string, fkSchool = 1) => ({
  key,
  value,
  fkSchool,
  school: { ID: fkSchool },
});
const answer = (...data: object[]) => ({ data: { findAllSchoolConfig: { totalCount: data.length, data } } });
/**
 * `force` is on by default, so a test's settings are stored whatever the cache holds; passing
 * false leaves the choice to the cache's age.
 */
const storeAt = async (time: string, data: object[] = [], force = true) => {
  jest.setSystemTime(new Date(time));
  const fetch = jest.fn(async () => answer(...data));
  await storeSchoolConfig(fetch, force);
  return fetch;
};

beforeEach(async () => {
  // These three stay real, so that asynchronous work waiting on them goes on while the clock
  // stands still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  await clearAll();
});
afterEach(() => jest.useRealTimers());

// From 09:00 to 14:59 are 359 minutes, still fresh; 15:00 makes 360, which is too old. The last
// pair is 15 minutes apart, but the date has changed.
test.each([
  ['2026-03-02T09:00', '2026-03-02T14:59', false],
  ['2026-03-02T09:00', '2026-03-02T15:00', true],
  ['2026-03-01T23:50', '2026-03-02T00:05', true],
])('settings of %s are fetched again at %s: %s', async (stored, at, again) => {
  await storeAt(stored);
  const fetch = await storeAt(at, [], false);
  expect(fetch).toHaveBeenCalledTimes(again ? 1 : 0);
});

test('settings are fetched again after a sign-in to another school', async () => {
  await storeAt('2026-03-02T09:00');
  // The cache is one minute old, so only the differing school id can cause the fetch, which then
  // puts the id back to 1.
  await setSchoolId(0);
  expect(await storeAt('2026-03-02T09:01', [], false)).toHaveBeenCalledWith({ fkSchool: 1 });
  expect(await getSchoolId()).toBe(1);
});

// The first two end in `noteMissed`, the rejection in the `catch`; none reaches the line that
// writes the cache.
test.each([
  ['no result', async () => undefined],
  ['a result without data', async () => ({ data: null })],
  ['a raised failure', async () => Promise.reject(new Error('no'))],
])('%s leaves the old settings in use', async (_what, fetch) => {
  await storeAt('2026-03-02T09:00', [entry('logo_url', 'old')]);
  jest.setSystemTime(new Date('2026-03-03T09:00'));
  await storeSchoolConfig(fetch);
  expect(await getValueByKey('logo_url')).toBe('old');
  expect(await getSchoolConfigPersistStorage()).toMatchObject({ date: '2026-03-02', time: '09:00' });
});

test('only a value of the own school counts, and a missing one is noted', async () => {
  globalThis.__monitoring = [];
  expect(await getValueByKey('a')).toBe('');
  expect(globalThis.__monitoring).toEqual([]);

  // The other school's `a` stands first, so a search by key alone would find `theirs`. `b` and `c`
  // each leave a note, hence two; before anything was stored, the lookup returned without one.
  await storeAt('2026-03-02T09:00', [
    entry('a', 'theirs', 2),
    entry('a', 'ours'),
    entry('b', 'theirs', 2),
    entry('c', ''),
  ]);
  expect(await Promise.all(['a', 'b', 'c'].map(getValueByKey))).toEqual(['ours', '', '']);
  expect(globalThis.__monitoring).toHaveLength(2);
});

test("a school's colours need both settings, and stay until the app restarts", async () => {
  const { Colors } = CustomConfig;
  await storeAt('2026-03-02T09:00', [entry('header_color', '#111111')]);
  expect(await CustomConfig.fetchTheme()).toMatchObject({
    primaryColor: '#ec6608',
    secondaryColor: '#a1a1a1',
  });

  await storeAt('2026-03-02T09:00', [entry('header_color', '#111111'), entry('secondary_color', '#222222')]);
  await CustomConfig.fetchTheme();
  // The settings are now empty, yet the colours stay. `toBe` also demands the very object taken at
  // the start, since whoever holds `Colors` has to see the change.
  await storeAt('2026-03-02T09:00');
  expect(await CustomConfig.fetchTheme()).toBe(Colors);
  expect(Colors).toMatchObject({
    primaryColor: '#111111',
    btnPrimaryBgColor: '#111111',
    secondaryColor: '#222222',
    btnSecondaryBgColor: 'white',
  });
});
