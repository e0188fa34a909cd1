/*
 * Checks how the alert deals with the back key, with a window beneath it, and with screen readers
 * and the keyboard. Each test draws the page with an alert, then again without it, to show that
 * what lies beneath gets its control back.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler, DeviceEventEmitter, Keyboard, Text } from 'react-native';
import { CloseOff } from '../base/CloseOff';
import { Window } from '../base/Window';
import { CustomAlert, type CustomAlertParam } from './CustomAlert';

/**
 * Returning true tells BackHandler that the press has been dealt with.
 */
const goBack = jest.fn(() => true);
const closeWindow = jest.fn();
const hide = jest.fn();
const callback = jest.fn();
const pressBack = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));

const page = (alert?: CustomAlertParam, hasWindow = false) => (
  <>
    <Window visible={hasWindow} testID="window" onRequestClose={closeWindow}>
      <Text>window</Text>
    </Window>
    <CustomAlert isVisible={!!alert} customAlertParam={alert ?? {}} showCustomAlert={hide} />
  </>
);

// The mocks are shared by the tests, so their counts must start from zero. Clearing keeps the
// implementations: `goBack` still returns true.
beforeEach(() => jest.clearAllMocks());

// The numbers are the calls expected of `hide` and of `callback`. A cancel callback gives 1 and 1;
// an empty alert has nothing to call, so 1 and 0; one with just a primary callback stays, so 0 and
// 0.
test.each<[string, CustomAlertParam, number, number]>([
  ['cancels a question', { cancelButtonCallback: callback }, 1, 1],
  ['puts away what only informs', {}, 1, 0],
  ['leaves what wants its button', { primaryButtonCallback: callback }, 0, 0],
])('the back key %s, and never turns the page beneath', async (_, alert, hidden, called) => {
  // Stands for the page beneath: it is registered before the alert is drawn, and may be reached
  // only once the alert is gone.
  const leaving = BackHandler.addEventListener('hardwareBackPress', goBack);
  render(page(alert));
  await pressBack();
  expect([hide, callback, goBack].map(({ mock }) => mock.calls.length)).toEqual([hidden, called, 0]);
  screen.rerender(page());
  await pressBack();
  expect(goBack).toHaveBeenCalledTimes(1);
  leaving.remove();
});

test('an alert above a window takes the back key that the phone gives to the window', async () => {
  render(page({}, true));
  await act(async () => void fireEvent(screen.getByTestId('window'), 'requestClose'));
  expect([hide, closeWindow].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  // With the alert gone, the same event has to reach the window's own handler.
  screen.rerender(page(undefined, true));
  await act(async () => void fireEvent(screen.getByTestId('window'), 'requestClose'));
  expect(closeWindow).toHaveBeenCalledTimes(1);
});

test('behind an alert nothing is read out or typed in, in the page or in a window', () => {
  const dismissKeyboard = jest.spyOn(Keyboard, 'dismiss');
  const shown = (alert?: CustomAlertParam) => (
    <>
      <CloseOff>
        <Text>page</Text>
      </CloseOff>
      {page(alert, true)}
    </>
  );
  // Leaves out what is hidden from accessibility, so a text that is drawn but covered counts as
  // not read.
  const isRead = (text: string) => !!screen.queryByText(text, { includeHiddenElements: false });
  render(shown({ title: 'Wrong code' }));
  expect(['page', 'window', 'Wrong code'].map(isRead)).toEqual([false, false, true]);
  expect(dismissKeyboard).toHaveBeenCalled();
  screen.rerender(shown());
  expect(['page', 'window'].map(isRead)).toEqual([true, true]);
});
