/*
 * Checks the kit's scaling, colours and calendar on a freshly loaded `./theme`. Font sizes are
 * worked out while that module loads, so `load` empties the module registry and fixes the window
 * first. Each test works on its own copy, and colours or days set in one don't reach the next.
 */
import type { Dimensions } from 'react-native';

const load = (width = 360, height = 680): typeof import('./theme') => {
  jest.resetModules();
  const native: { Dimensions: typeof Dimensions } = jest.requireActual('react-native');
  jest.spyOn(native.Dimensions, 'get').mockReturnValue({ width, height, scale: 1, fontScale: 1 });
  return jest.requireActual('./theme');
};

afterEach(() => jest.useRealTimers());

test('sizes grow with the window', () => {
  const { scaledFont, scaledWidth, baseStyles } = load(720);
  // Width 720 doubles the default 360. A font takes half of that growth unless told otherwise: 14
  // + (28 - 14) / 2 = 21. Factor 1 takes it whole, 0 not at all.
  expect([scaledFont(14), scaledFont(14, 1), scaledFont(14, 0), scaledWidth(20)]).toEqual([21, 28, 14, 40]);
  expect(baseStyles.btnHeight).toBe(46);
});

test("a school's colours reach the kit, but not the texts on them or the build's tokens", () => {
  const { SharedConfig, baseStyles } = load();
  // Taken before `setTheme`, so the check fails if `Colors` is replaced instead of written into.
  const held = SharedConfig.Colors;
  const redraw = { forceUpdate: jest.fn() };
  const own = { ...held, primaryColor: 'navy', btnSecondaryBgColor: 'navy', secondaryTextColor: 'navy' };
  SharedConfig.setTheme(own, redraw);
  expect(held).toMatchObject({
    primaryColor: 'navy',
    btnSecondaryBgColor: '#ffff',
    secondaryTextColor: '#ffff',
  });
  expect(redraw.forceUpdate).toHaveBeenCalledTimes(1);
  expect(baseStyles.primaryColor).toBe('#ec6608');
});

test.each([
  ['2025-06-15T10:00', '2023-06-15', '2027-06-14', 1461],
  ['2024-02-29T23:59', '2022-02-28', '2026-02-27', 1461],
])('the calendar of %s holds every day of two years back and ahead', (now, first, last, count) => {
  // 2022 and 2026 have no 29 February, so the second case starts on the 28th and ends the day
  // before the 28th.
  jest.useFakeTimers({ now: new Date(now) });
  const { SharedConfig } = load();
  SharedConfig.initCalendar();
  const days = Object.keys(SharedConfig.Calendar.initData);
  expect([days[0], days.at(-1), days.length]).toEqual([first, last, count]);
});
