/*
 * Checks what staff forms keep and what they drop when their day or their records change. Hooks
 * are driven on their own where the values matter, and whole components are drawn where the text
 * on the screen does. The cases share only the constants below, so they can run in any order.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { t } from '../../i18n/t';
import { useBulkTemperatures } from './health/useBulkTemperatures';
import { Health } from './health/Health';
import { MissingCheckinCheckout } from './attendance/MissingCheckinCheckout';
import { withStaff } from './attendance/staffOnDuty';
import { useMissingCheckinCheckout } from './attendance/useMissingCheckinCheckout';

const nothing = () => {};
/**
 * Serves as both frame and insets, so that the provider has its measures from the first render.
 */
const none = { x: 0, y: 0, top: 0, left: 0, right: 0, bottom: 0, width: 390, height: 844 };

test('temperatures of one day never pass to another', async () => {
  const childrenData = [{ ID: 1, currentChildInCentre: true }];
  // The same objects go in at each render, so the date alone tells the hook that the day has
  // changed.
  const props = { t, visible: true, childrenData, closeModal: nothing, handleBulkUpdate: nothing };
  const { result, rerender } = renderHook((date: string) => useBulkTemperatures({ ...props, date }), {
    initialProps: '04 Mar 2024',
  });
  await act(async () => result.current.handleChildTemperature(1, '38.2'));
  // The same day drawn again must keep what was typed.
  rerender('04 Mar 2024');
  expect(result.current.childData).toMatchObject([{ temperature: '38.2' }]);
  // On another day the same child is back at 36.5, and the typed 38.2 is gone.
  rerender('05 Mar 2024');
  expect(result.current.childData).toMatchObject([{ temperature: 36.5 }]);
});

test('the missing times of another day are its own', () => {
  // The check-out carries its day and time in one string, such as '2024-03-04 17:00:00'; the
  // check-in is left empty as the missing one.
  const day = (date: string, time: string) => (
    <SafeAreaProvider initialMetrics={{ frame: none, insets: none }}>
      <MissingCheckinCheckout
        t={t}
        date={date}
        multipleCheckInOutData={[{ checkIn: { time: '' }, checkOut: { time: `${date} ${time}` } }]}
        closeCheckInOutModal={nothing}
        showRecordUpdatedMessage={nothing}
      />
    </SafeAreaProvider>
  );
  render(day('2024-03-04', '17:00:00'));
  expect(screen.getByText('5:00 PM')).toBeTruthy();
  // React keeps the component here, as its type and place are the same. Times remembered from the
  // first day would still show 5:00 PM.
  screen.rerender(day('2024-03-05', '16:00:00'));
  expect(screen.getByText('4:00 PM')).toBeTruthy();
});

test('an injury that starts from empty records has no place and no type yet', () => {
  // An empty object is truthy, so a check for mere presence would take it for a marked injury.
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
  // `queryByLabelText` gives null for what is absent, where `getByLabelText` would throw.
  expect(screen.queryByLabelText('New injury')).toBeNull();
});

test('teachers without an id are different ones', () => {
  // Both ids are null, and null === null: compared by id alone, Raj would pass for Ann and be left
  // out.
  const [ann, raj]: any[] = ['Ann', 'Raj'].map(name => ({ name, Id: null }));
  expect(withStaff([ann], raj)).toEqual([ann, raj]);
});

test("a missing time without a day is today's", async () => {
  const checkInOutUpdate = jest.fn(async () => ({ data: {} }));
  // No date is passed, which is the case under test.
  const { result } = renderHook(() =>
    useMissingCheckinCheckout({
      checkInOutUpdate,
      multipleCheckInOutData: [],
      closeCheckInOutModal: nothing,
      showRecordUpdatedMessage: nothing,
    }),
  );
  await act(async () => result.current.updateCheckInOutInfo('08:00:00', 'check_in', 0));
  // A separate `act`, so that `result.current` is read again after the render that took in the new
  // time.
  await act(async () => result.current.submit());
  // Checks only that some full date stands before the time, so the test doesn't depend on the day
  // it runs.
  expect(checkInOutUpdate).toHaveBeenCalledWith(
    expect.objectContaining({ time: expect.stringMatching(/^\d{4}-\d\d-\d\d 08:00:00$/) }),
  );
});
