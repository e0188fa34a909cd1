/*
 * Each kind of place that can hold a text field is rendered, given a layout and sent the phone's
 * keyboard events by hand; then the bottom padding around the field is added up. That sum has to
 * equal the keyboard's height while it shows and zero otherwise. The screen is 800 high and the
 * keyboard's top lies at 500, so the room is 300.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { DeviceEventEmitter, Platform, StyleSheet, TextInput, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { lazyScreen } from './lazyScreen';
import { CustomKeyboard } from '../../kit/forms/CustomKeyboard';
import { ModalCard } from '../../kit/notices/ModalCard';
import { AboveKeyboard } from '../../kit/base/AboveKeyboard';
import { Sheet } from '../../kit/base/Sheet';

const HEIGHT = 800;
const KEYBOARD_TOP = 500;
const when = Platform.OS === 'ios' ? 'Will' : 'Did';

const keyboard = (way: 'Show' | 'Hide', screenY: number) => {
  const event = { duration: 0, easing: 'keyboard', endCoordinates: { screenY, height: HEIGHT - screenY } };
  // On iOS both the Will and the Did event go out; elsewhere the set folds the two equal names
  // into one, so nothing is sent twice.
  for (const time of new Set([when, 'Did'])) {
    act(() => void DeviceEventEmitter.emit(`keyboard${time}${way}`, event));
  }
};

/**
 * The test renderer measures nothing, so views that wait for their size get it here.
 */
const layOut = () =>
  screen
    .UNSAFE_getAllByType(View)
    .filter(view => view.props.onLayout)
    .forEach(view =>
      fireEvent(view, 'layout', {
        persist() {},
        nativeEvent: { layout: { x: 0, y: 0, width: 400, height: HEIGHT } },
      }),
    );

/** How much room the views around the field leave for the keyboard. */
function roomBelow() {
  let room = 0;
  for (let view = screen.getByLabelText('Reason').parent; view; view = view.parent) {
    // Only host views count, since a component and the host view it renders can carry the same
    // style.
    const padding = typeof view.type === 'string' && StyleSheet.flatten(view.props.style)?.paddingBottom;
    // Adding up catches two views that both make room: that would give 600 instead of 300.
    if (padding === HEIGHT - KEYBOARD_TOP) room += padding;
  }
  return room;
}

const metrics = {
  frame: { x: 0, y: 0, width: 400, height: HEIGHT },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const field = <TextInput aria-label="Reason" />;
/**
 * Both the lazy screen and CustomKeyboard could make room here, and only one of them may.
 */
const Page = lazyScreen(async () => ({
  default: () => <CustomKeyboard isScrollView>{field}</CustomKeyboard>,
}));

const places: [string, ReactNode][] = [
  ['a page', <Page key="" />],
  [
    'a sheet',
    <Sheet key="" visible>
      {field}
    </Sheet>,
  ],
  [
    'a question',
    <ModalCard key="" modalVisible primaryClick={() => {}} handleModal={() => {}}>
      {field}
    </ModalCard>,
  ],
  ['another app’s page', <CustomKeyboard key="">{field}</CustomKeyboard>],
];

test.each(places)('a field in %s stays clear of the keyboard', async (_, place) => {
  render(<SafeAreaProvider initialMetrics={metrics}>{place}</SafeAreaProvider>);
  await screen.findByLabelText('Reason');
  layOut();
  expect(roomBelow()).toBe(0);
  keyboard('Show', KEYBOARD_TOP);
  await act(async () => {});
  expect(roomBelow()).toBe(HEIGHT - KEYBOARD_TOP);
  keyboard('Hide', HEIGHT);
  expect(roomBelow()).toBe(0);
});

test('what opens while the keyboard is up keeps clear of it too', () => {
  // The event precedes the render, so the component can't learn of the keyboard from a listener of
  // its own.
  keyboard('Show', KEYBOARD_TOP);
  render(<AboveKeyboard>{field}</AboveKeyboard>);
  layOut();
  expect(roomBelow()).toBe(HEIGHT - KEYBOARD_TOP);
});
