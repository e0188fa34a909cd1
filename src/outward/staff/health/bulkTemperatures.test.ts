/*
 * Checks the rules of the bulk entry on one small class: whom a time ticks, what a reloaded list
 * keeps, and how a typed temperature ties in with the tick. Each test chains the pure functions
 * and compares the IDs ticked or the records made of them.
 */
import {
  isDisabled,
  noEntries,
  recordsOf,
  withAllToggled,
  withList,
  withTemperature,
  withTime,
  withToggled,
  type BulkEntries,
} from './bulkTemperatures';

/**
 * A child without `arrival` has no check-in at all; `currentChildInCentre` can still put it in
 * school, as with child 4.
 */
const child = (ID: number, arrival?: string, currentChildInCentre = false) => ({
  ID,
  currentChildInCentre,
  checkInOuts: { data: arrival ? [{ type: 'check_in', time: `2024-03-05 ${arrival}` }] : [] },
});
const [ann, ben, cai, dan] = [
  child(1, '08:15:30'),
  child(2, '09:00:00'),
  child(3),
  child(4, undefined, true),
];
const list = { date: '05 Mar 2024', children: [ann, ben, cai, dan] };

/**
 * Sets the time right after `noEntries`, so the clock at the moment of the run has no say in the
 * result.
 */
const at = (time: string, children = list.children): BulkEntries =>
  withTime(noEntries(list), { ...list, children }, time);
const valuesOf = (entries: BulkEntries) =>
  recordsOf(entries, list).map(({ ID, temperature }) => `${ID} ${temperature}`);

// At 08:20 children 1 and 4 are in. Child 2 comes at 09:00, so toggling it changes nothing; at
// 09:00 sharp it counts as there.
test('the time chooses who takes part, and who cannot', () => {
  expect(at('08:20 AM').selected).toEqual([1, 4]);
  expect(at('09:00 AM').selected).toEqual([1, 2, 4]);
  expect(isDisabled(list, '08:20 AM', ben)).toBe(true);
  expect(withToggled(at('08:20 AM'), list, 2).selected).toEqual([1, 4]);
});

// Child 1 stays unticked through the reload, while 2 and 4 arrive with the new list and are
// ticked. Child 3, without a check-in, joins only when ticked by hand, and then in list order.
test('a list that loads again leaves alone what was done by hand, and ticks nobody who is away', () => {
  const firstPage = { ...list, children: [ann, cai] };
  const untickedAnn = withToggled(at('09:10 AM', firstPage.children), firstPage, 1);
  expect(withList(untickedAnn, list).selected).toEqual([2, 4]);
  expect(withList(withToggled(untickedAnn, firstPage, 3), list).selected).toEqual([2, 3, 4]);
});

// Toggling all runs three times since child 3 is not ticked at first: all on, all off, all on. At
// 08:00 child 1 is not there yet and drops out; 09:20 brings it back with its value.
test("a child's temperature outlasts its tick, another time and a new list", () => {
  const typed = withTemperature(at('09:10 AM'), list, 1, '38.2');
  const again = [
    withToggled(withToggled(typed, list, 1), list, 1),
    withAllToggled(withAllToggled(withAllToggled(typed, list), list), list),
    withTime(withTime(typed, list, '08:00 AM'), list, '09:20 AM'),
    withList(typed, { ...list, children: [...list.children] }),
  ];
  for (const entries of again) expect(valuesOf(entries)).toContain('1 38.2');
  expect(valuesOf(typed)).toEqual(['1 38.2', '2 36.5', '4 36.5']);
});

// Child 3 is ticked last and so comes last in the records; "37" has no tenth and is not marked.
// Child 2 arrives later and stays unticked.
test('who gets a temperature takes part, unless not in school yet', () => {
  const typed = withTemperature(withTemperature(at('08:20 AM'), list, 3, '37'), list, 2, '39.0');
  expect(recordsOf(typed, list).at(-1)).toMatchObject({ ID: 3, temperature: '37', markedTemperature: false });
  expect(typed.selected).not.toContain(2);
});
