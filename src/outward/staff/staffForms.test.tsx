/*
 * Checks the staff's widgets and hooks where props change under them, data is absent or a call
 * fails. Hooks run through renderHook, and their actions are awaited inside act so that state and
 * settled promises are in place before the next expectation. A rerender keeps the same instance,
 * which is how the tests see whether state from an earlier day, child or opening leaks into the
 * next. Several widgets are drawn through inBars, which gives them a fixed screen size and insets.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { t } from '../../i18n/t';
import { AttendanceChart } from './attendance/AttendanceChart';
import { ShowMoreChild } from './attendance/ShowMoreChild';
import { useChildCheckIn } from './attendance/useChildCheckIn';
import { EventFilter, type OptionID } from './events/EventFilter';
import { useBulkTemperatures } from './health/useBulkTemperatures';
import { Health } from './health/Health';
import { MissingCheckinCheckout } from './attendance/MissingCheckinCheckout';
import { withStaff } from './attendance/staffOnDuty';
import { useMissingCheckinCheckout } from './attendance/useMissingCheckinCheckout';
import { CustomModal } from './parts/CustomModal';
import { DialogBox } from './parts/DialogBox';
import { InAppBrowser } from './parts/InAppBrowser';
import { useSave } from './parts/useSave';
import { AddClassActivityPhoto } from './posting/AddClassActivityPhoto';

const nothing = () => {};
/**
 * One object serves as both frame and insets: the frame uses x, y, width and height, the insets
 * use the four sides, here all zero.
 */
const none = { x: 0, y: 0, top: 0, left: 0, right: 0, bottom: 0, width: 390, height: 844 };
/**
 * initialMetrics lets the provider draw its children at once; without it they would wait for a
 * native measurement that doesn't come in a test.
 */
const inBars = (widget: ReactNode, insets = none) => (
  <SafeAreaProvider initialMetrics={{ frame: none, insets }}>{widget}</SafeAreaProvider>
);

test('temperatures of one day never pass to another', async () => {
  const childrenData = [{ ID: 1, currentChildInCentre: true }];
  const props = { t, visible: true, childrenData, closeModal: nothing, handleBulkUpdate: nothing };
  const { result, rerender } = renderHook((date: string) => useBulkTemperatures({ ...props, date }), {
    initialProps: '04 Mar 2024',
  });
  await act(async () => result.current.handleChildTemperature(1, '38.2'));
  // The same date comes first, to show that a rerender alone keeps the entry; only then does the
  // changed date have a meaning.
  rerender('04 Mar 2024');
  expect(result.current.childData).toMatchObject([{ temperature: '38.2' }]);
  // With the new day the typed text '38.2' must be gone, and the row stands at the number 36.5
  // again.
  rerender('05 Mar 2024');
  expect(result.current.childData).toMatchObject([{ temperature: 36.5 }]);
});

test('the missing times of another day are its own', () => {
  // Both days give the same element type in the same place, so React keeps the widget's state
  // between them. Times copied into state on the first day would still show 5:00 PM after the
  // second render.
  const day = (date: string, time: string) =>
    inBars(
      <MissingCheckinCheckout
        t={t}
        date={date}
        multipleCheckInOutData={[{ checkIn: { time: '' }, checkOut: { time: `${date} ${time}` } }]}
        closeCheckInOutModal={nothing}
        showRecordUpdatedMessage={nothing}
      />,
    );
  render(day('2024-03-04', '17:00:00'));
  expect(screen.getByText('5:00 PM')).toBeTruthy();
  screen.rerender(day('2024-03-05', '16:00:00'));
  expect(screen.getByText('4:00 PM')).toBeTruthy();
});

test('an injury that starts from empty records has no place and no type yet', () => {
  // An empty object is truthy, so a plain check for presence would take it for a real injury and
  // show the form for a new one.
  const empty: any = {};
  render(
    <Health
      t={t}
      childId={1}
      date="2024-03-05"
      schoolId={1}
      userDetails={{}}
      markedInjury={empty}
      selectedInjuryType={empty}
      fetchInjuryTypes={nothing}
      getHealthData={nothing}
      updateInjury={nothing}
    />,
  );
  expect(screen.getByLabelText('Body figure')).toBeTruthy();
  expect(screen.queryByLabelText('New injury')).toBeNull();
});

test('teachers without an id are different ones', () => {
  // Both Ids are null and therefore equal; a comparison by Id alone would take Raj for Ann and
  // leave him out.
  const [ann, raj]: any[] = ['Ann', 'Raj'].map(name => ({ name, Id: null }));
  expect(withStaff([ann], raj)).toEqual([ann, raj]);
});

test("a missing time without a day is today's", async () => {
  const checkInOutUpdate = jest.fn(async () => ({ data: {} }));
  const { result } = renderHook(() =>
    useMissingCheckinCheckout({
      checkInOutUpdate,
      multipleCheckInOutData: [],
      closeCheckInOutModal: nothing,
      showRecordUpdatedMessage: nothing,
    }),
  );
  // The list of rows is empty, so index 0 finds no row from which a day could be taken.
  await act(async () => result.current.updateCheckInOutInfo('08:00:00', 'check_in', 0));
  await act(async () => result.current.submit());
  // The pattern fixes the form of the date and the exact time but not which day, so the
  // expectation doesn't depend on the clock.
  expect(checkInOutUpdate).toHaveBeenCalledWith(
    expect.objectContaining({ time: expect.stringMatching(/^\d{4}-\d\d-\d\d 08:00:00$/) }),
  );
});

test('what was stored counts, unless a call failed', async () => {
  const rows = [{ checkIn: { time: '' }, checkOut: { time: '' } }];
  // Enters a check-in and a check-out, submits both, and returns which callbacks ran, in order.
  // Each call to the backend uses up one reply, so a case must give as many replies as there are
  // calls.
  const store = async (...replies: (() => unknown)[]) => {
    const told = jest.fn();
    const { result } = renderHook(() =>
      useMissingCheckinCheckout({
        // Being async, this turns a reply that throws or rejects into a rejected promise, as a
        // failing request would.
        checkInOutUpdate: async () => replies.shift()!() as { data?: unknown },
        multipleCheckInOutData: rows,
        closeCheckInOutModal: () => told('closed'),
        showRecordUpdatedMessage: () => told('updated'),
      }),
    );
    await act(async () => result.current.updateCheckInOutInfo('08:00:00', 'check_in', 0));
    await act(async () => result.current.updateCheckInOutInfo('17:00:00', 'check_out', 0));
    await act(async () => result.current.submit());
    return told.mock.calls.flat();
  };
  // Three outcomes: an answer with data counts as stored, an answer without data as refused, and a
  // rejection as a failed call.
  const stored = () => ({ data: {} });
  const refused = () => ({});
  const failed = () => Promise.reject(new Error('No network'));
  // One stored time out of two is enough for the message. With none stored, or with a rejection
  // after a stored one, the sheet closes without it.
  expect(await store(stored, refused)).toEqual(['closed', 'updated']);
  expect(await store(refused, refused)).toEqual(['closed']);
  expect(await store(stored, failed)).toEqual(['closed']);
});

test("a load that brought nothing offers no other child's guardians", async () => {
  const props = {
    translate: t,
    options: [{ ID: 7, name: 'Mei Tan' }],
    handleChildSearch: nothing,
    // Resolves to undefined, not to an empty list, so the hook has to cope with no value at all.
    getChildRelations: async () => {},
    childCheckIn: nothing,
    handleClose: nothing,
  };
  const { result, rerender } = renderHook(useChildCheckIn, { initialProps: props });
  const choose = (ID: number) =>
    act(async () => result.current.handleSelectChild({ ID, name: 'Ann', value: ID }));
  await choose(1);
  expect(result.current.guardians).toEqual([]);
  const family = [{ ID: 8, name: 'Jun Tan' }];
  // Options that arrive after the choice become the guardians on offer. This fills the list, so
  // that the next choice has something to clear.
  rerender({ ...props, options: family });
  expect(result.current.guardians).toEqual(family);
  // Without clearing, Jun Tan from the first child's list would still be offered for child 2.
  await choose(2);
  expect(result.current.guardians).toEqual([]);
});

test('a save that never ends bars no other opening of its sheet', async () => {
  // The promise never settles, so the first save stays pending for the whole test.
  const save = jest.fn(() => new Promise(() => {}));
  const { result, rerender } = renderHook((visible: boolean) => useSave(save, visible), {
    initialProps: true,
  });
  // void drops the promise of the save; if act were given it, the await would never return.
  const press = () => act(async () => void result.current[0]());
  await press();
  await press();
  rerender(false);
  await press();
  // The second press falls while the save is pending and the third while the sheet is hidden;
  // neither may start another save.
  expect(save).toHaveBeenCalledTimes(1);
  rerender(true);
  // Opening again resets the busy flag although the old save is still pending, so the next press
  // makes the second call.
  expect(result.current[1]).toBe(false);
  await press();
  expect(save).toHaveBeenCalledTimes(2);
});

test('the chips of a filter follow a caller that stores the lists as they come', async () => {
  const levels = [{ ID: 1, label: 'Nursery' }];
  // Host stores whatever list the filter hands it and passes it straight back, so a chip is
  // selected only if the saved list really holds its ID.
  const Host = () => {
    const [levelSelected, setLevels] = useState<OptionID[]>([]);
    const [classSelected, setClasses] = useState<OptionID[]>([]);
    return (
      <EventFilter
        levelList={levels}
        classList={[{ ID: 11, label: 'Tulip' }]}
        levelSelected={levelSelected}
        classSelected={classSelected}
        saveSelectedLevel={setLevels}
        saveSelectedClass={setClasses}
        removeSelectedClass={nothing}
        applyFilter={nothing}
        setPreviousState={nothing}
        clearPreviousState={nothing}
      />
    );
  };
  render(inBars(<Host />));
  fireEvent.press(screen.getByText('Upcoming ()'));
  for (const name of ['Nursery', 'Tulip']) {
    // A function rather than a found element, so the chip is looked up afresh after each press has
    // redrawn it.
    const chip = () => screen.getByRole('button', { name });
    await act(async () => void fireEvent.press(chip()));
    expect(chip()).toBeSelected();
    await act(async () => void fireEvent.press(chip()));
    expect(chip()).not.toBeSelected();
  }
});

// Each row holds the word for the test's title, a widget given null for some of its data, and a
// text that proves it was still drawn.
test.each([
  ['a remark', <DialogBox key="" visible handleClose={nothing} textFieldValue={null} />, 'SEND'],
  ['a count', <AttendanceChart key="" chartData={{ total: null, present: null }} />, '0%'],
  [
    'settings',
    <AddClassActivityPhoto
      key=""
      mediaConfigs={null}
      mediaList={[{ isS3: true, url: 'a.png' }]}
      failedMediaList={null}
      handleAddMedia={nothing}
      removeMedia={nothing}
    />,
    'Photos',
  ],
])('a widget without %s stands', (_, widget, text) => {
  render(inBars(widget));
  expect(screen.getByText(text)).toBeTruthy();
});

test.each([
  ['CustomModal', <CustomModal key="" isVissible closeModal={nothing} />],
  ['InAppBrowser', <InAppBrowser key="" isVisible initialUrl="" handleClose={nothing} />],
  [
    'ShowMoreChild',
    <ShowMoreChild
      key=""
      childData={[{ child: { ID: 1 } }]}
      currentChild={1}
      getChildName={() => 'Ann'}
      translate={t}
    />,
  ],
])("%s keeps clear of the phone's own bars", async (_, widget) => {
  // 59 and 34 differ from each other and from zero, so top and bottom can't be mixed up unnoticed.
  render(inBars(widget, { ...none, top: 59, bottom: 34 }));
  await act(async () => {});
  // queryByText gives null instead of throwing, so widgets without this text skip the press;
  // ShowMoreChild has to be opened first.
  const opener = screen.queryByText('Ann');
  if (opener) fireEvent.press(opener);
  // Flattening merges style arrays into one object per View. The two paddings may sit on different
  // Views; it is enough that each occurs somewhere.
  const styles = screen.UNSAFE_getAllByType(View).map(({ props }) => StyleSheet.flatten(props.style));
  expect(styles).toContainEqual(expect.objectContaining({ paddingTop: 59 }));
  expect(styles).toContainEqual(expect.objectContaining({ paddingBottom: 34 }));
});
