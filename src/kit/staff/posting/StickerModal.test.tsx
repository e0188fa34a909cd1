/*
 * Scrolls a sheet of stickers to its end three times, with one load failing on the way, and checks
 * which pages were asked for.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { t } from '../../../i18n/t';
import { StickerModal } from './StickerModal';

test('a page of stickers that failed is asked for again, and none is left out', async () => {
  const none = { x: 0, y: 0, width: 390, height: 844, top: 0, left: 0, right: 0, bottom: 0 };
  const load = jest.fn(async (_page: number) => {});
  render(
    <SafeAreaProvider initialMetrics={{ frame: none, insets: none }}>
      <StickerModal visible t={t} handleClose={() => {}} handleDone={() => {}} loadStickerData={load} />
    </SafeAreaProvider>,
  );
  // 900 scrolled and 100 in view make 1000, the whole height of the content.
  const atTheEnd = {
    contentOffset: { y: 900 },
    contentSize: { height: 1000 },
    layoutMeasurement: { height: 100 },
  };
  // The async `act` lets the load settle before the next scroll.
  const scroll = () =>
    act(async () => {
      fireEvent(screen.getByTestId('stickers'), 'momentumScrollEnd', { nativeEvent: atTheEnd });
    });
  await scroll();
  // Fails the next call only, which is the first for page 3.
  load.mockRejectedValueOnce(new Error('No network'));
  await scroll();
  await scroll();
  // Page 3 comes twice: the failure did not move the count on to 4.
  expect(load.mock.calls.map(([page]) => page)).toEqual([1, 2, 3, 3]);
});
