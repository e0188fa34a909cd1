/*
 * Checks how the sticker sheet asks for its pages: a failed page is asked for again and not
 * skipped, and a list too short to scroll keeps asking until a page adds nothing. Both tests mount
 * the sheet open, send events to its scroll view by hand and compare the page numbers asked for.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { t } from '../../../i18n/t';
import { StickerModal, type StickerModalProps } from './StickerModal';

/**
 * Has the fields of both a frame and insets, as it serves for both. Given as initial metrics, it
 * lets the provider draw its children without waiting to be measured.
 */
const none = { x: 0, y: 0, width: 390, height: 844, top: 0, left: 0, right: 0, bottom: 0 };
const sheet = (props: Pick<StickerModalProps, 'loadStickerData' | 'stickers'>) => (
  <SafeAreaProvider initialMetrics={{ frame: none, insets: none }}>
    <StickerModal visible t={t} handleClose={() => {}} handleDone={() => {}} {...props} />
  </SafeAreaProvider>
);

test('a page of stickers that failed is asked for again, and none is left out', async () => {
  const load = jest.fn(async (_page: number) => {});
  render(sheet({ loadStickerData: load }));
  // Exactly the bottom: 900 scrolled and 100 in view make the 1000 of content.
  const atTheEnd = {
    contentOffset: { y: 900 },
    contentSize: { height: 1000 },
    layoutMeasurement: { height: 100 },
  };
  const scroll = () =>
    act(async () => {
      fireEvent(screen.getByTestId('stickers'), 'momentumScrollEnd', { nativeEvent: atTheEnd });
    });
  // Opening has already asked for page 1. This scroll loads 2, the next asks for 3 and fails, and
  // the last asks for 3 again.
  await scroll();
  load.mockRejectedValueOnce(new Error('No network'));
  await scroll();
  await scroll();
  expect(load.mock.calls.map(([page]) => page)).toEqual([1, 2, 3, 3]);
});

test('stickers that fit the sheet, which nobody can scroll, ask for more until no more come', async () => {
  // How many stickers there are after each page, by page number. Page 3 leaves the count at 20,
  // which has to end the asking.
  const pages = [0, 10, 20, 20];
  const Host = () => {
    const [count, setCount] = useState(0);
    const stickers = Array.from({ length: count }, (_, ID) => ({ ID, url: '' }));
    return sheet({ stickers, loadStickerData: async page => load(page) && setCount(pages[page]) });
  };
  const load = jest.fn((_page: number) => true);
  jest.useFakeTimers();
  render(<Host />);
  const list = screen.getByTestId('stickers');
  // Content of 320 in a height of 366 leaves nothing to scroll, so only these sizes can lead to
  // the next page.
  await act(async () => {
    fireEvent(list, 'layout', { nativeEvent: { layout: { height: 366 } } });
    fireEvent(list, 'contentSizeChange', 390, 320);
  });
  // Short steps, each in its own `act`, let a load render before the next request. There is time
  // to spare, so an unwanted page 4 would show up.
  for (let pause = 0; pause < 9; pause++) await act(() => jest.advanceTimersByTimeAsync(200));
  jest.useRealTimers();
  expect(load.mock.calls.flat()).toEqual([1, 2, 3]);
});
