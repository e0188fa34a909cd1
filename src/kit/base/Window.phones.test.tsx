/*
 * Checks how windows wait for one another, with time moved on by hand. A test draws a page, draws
 * it again with other windows wanted, lets some milliseconds pass and reads which ones are
 * visible. One set of tests serves both phone systems: where they differ, the expected value is
 * worked out from `isIPhone`, as an iPhone holds a window back where the other shows or closes it
 * sooner.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Platform, Text, View } from 'react-native';
import PickerWindow from '../calendar/PickerWindow';
import { Window } from './Window';
import { endPickers, showAbove, untilWindowsGone } from './windowTurn';

// The usual stand-in takes a closing window away at once, which an iPhone doesn't.
jest.mock('react-native/Libraries/Modal/Modal', () =>
  jest.requireActual('react-native/Libraries/Modal/Modal'),
);

jest.mock('@react-native-community/datetimepicker', () => () => null);

const isIPhone = Platform.OS === 'ios';

interface Props {
  name: string;
  visible?: boolean;
  children?: ReactNode;
}

/**
 * Without `visible` it passes undefined on, for which `Window` puts true, so a page can leave it
 * out for a window that is open from the start.
 */
const Named = ({ name, visible, children }: Props) => (
  <Window visible={visible} testID={name}>
    <Text>{name}</Text>
    {children}
  </Window>
);

/**
 * False both for a window that isn't drawn and for one still mounted with `visible` off, so it
 * can't tell closing from gone.
 */
const isOpen = (name: string) => !!screen.queryByTestId(name)?.props.visible;
/**
 * The async form lets promise callbacks run between the timers, and `act` has React apply what
 * they change before the next expectation.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
// Timers that a test leaves pending run out here rather than during the next one.
afterEach(() => pass(1000));

const Two = ({ shown }: { shown: string }) => (
  <>
    <Named name="question" visible={shown === 'question'} />
    <Named name="progress" visible={shown === 'progress'} />
  </>
);

test('a window that replaces another opens as soon as that has gone', async () => {
  render(<Two shown="question" />);
  expect(isOpen('question')).toBe(true);
  screen.rerender(<Two shown="progress" />);
  await pass(300);
  expect([isOpen('question'), isOpen('progress')]).toEqual([false, !isIPhone]);
  // The event alone lets the next window in: no time passes between it and the expectation.
  if (isIPhone) fireEvent(screen.getByTestId('question'), 'dismiss');
  expect(isOpen('progress')).toBe(true);
  screen.rerender(<Two shown="question" />);
  // No dismiss is fired this time, so on an iPhone waiting has to be enough.
  await pass(500);
  expect(isOpen('question')).toBe(true);
});

test('an iPhone doesn’t tell when a window has gone that was taken out of the page', async () => {
  // The key changes with the name, so React takes one window out and mounts another instead of
  // updating the first. The old one never gets `visible` false.
  const page = (name: string) => (
    <View>
      <Named key={name} name={name} />
    </View>
  );
  render(page('scanner'));
  screen.rerender(page('picker'));
  await pass(400);
  expect(isOpen('picker')).toBe(!isIPhone);
  // 400 ms were too short on an iPhone; these make it 500.
  await pass(100);
  expect(isOpen('picker')).toBe(true);
});

test('on an iPhone only a window inside the open one comes above it, and they close one by one', async () => {
  const page = (isSheetOpen: boolean) => (
    <>
      <Named name="sheet" visible={isSheetOpen}>
        <Named name="inside" />
      </Named>
      <Named name="beside" />
    </>
  );
  render(page(true));
  expect([isOpen('inside'), isOpen('beside')]).toEqual([true, !isIPhone]);
  screen.rerender(page(false));
  // The outer one can't go before the inner.
  expect([isOpen('inside'), isOpen('sheet')]).toEqual([false, isIPhone]);
  // Long enough for both closing windows in turn; only then is the one beside them let in.
  await pass(1000);
  expect(isOpen('beside')).toBe(true);
});

test('a sheet that a tapped message leaves stays until the date wheel above it has gone', async () => {
  const page = (isSheetOpen: boolean) => (
    <Named name="sheet" visible={isSheetOpen}>
      <PickerWindow
        mode="date"
        value={new Date(0)}
        confirmText="Select"
        cancelText="Cancel"
        onConfirm={() => {}}
        onCancel={() => {}}
      />
    </Named>
  );
  render(page(true));
  screen.rerender(page(false));
  expect(isOpen('sheet')).toBe(isIPhone);
  await pass(1000);
  expect(isOpen('sheet')).toBe(false);
});

test('a window stays until the phone’s own picker above it has gone, or has by the next touch', async () => {
  const page = (isSheetOpen: boolean) => <Named name="sheet" visible={isSheetOpen} />;
  for (const end of ['answer', 'touch']) {
    let answer = () => {};
    render(page(true));
    // The promise stays pending until `answer` is called, which stands for a picker that is still
    // up. `answer` does nothing before the inner function has run.
    void showAbove(() => new Promise<void>(resolve => (answer = resolve)));
    await pass(1);
    screen.rerender(page(false));
    // A whole second changes nothing on an iPhone, so it is the answer or the touch that frees the
    // sheet below, not time.
    await pass(1000);
    expect(isOpen('sheet')).toBe(isIPhone);
    if (end === 'answer') answer();
    else endPickers();
    await pass(1000);
    expect(isOpen('sheet')).toBe(false);
    // The second round needs a page of its own, with the sheet open again.
    screen.unmount();
  }
});

test('the phone’s own pickers wait for a closing sheet, not for an open one', async () => {
  const open = jest.fn();
  render(<Two shown="question" />);
  void untilWindowsGone().then(open);
  await pass(1);
  expect(open).toHaveBeenCalledTimes(1);
  // Asked while the window is still open, just before the page closes it; on an iPhone this has to
  // wait all the same.
  void untilWindowsGone().then(open);
  screen.rerender(<Two shown="" />);
  await pass(100);
  expect(open).toHaveBeenCalledTimes(isIPhone ? 1 : 2);
  await pass(400);
  expect(open).toHaveBeenCalledTimes(2);
});
