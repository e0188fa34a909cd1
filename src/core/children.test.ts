/*
 * Checks how children are picked, ordered and compared by role, enrolment status, level and date.
 * The cases build their relations with `relation`, whose defaults describe an enrolled child with
 * a current level, so a case names only what differs. The date cases rely on a clock that stands
 * still, the last test on what it puts in storage.
 */
import * as children from './children';
import { AppConstants } from './constants/app';
import { setCurrentChildId, setUserData } from './storage';
import type { ChildRelation } from './types';

const { MAIN_APPLICANT, ALL_ACCESS, CHECK_IN_OUT_ACCESS } = AppConstants;
const level = { fkLevel: 3, fkCentre: 12 };

/**
 * `child` is spread last, so it can replace any default, even `currentLevel` with null.
 */
const relation = (ID: number, child: object = {}, role: string = ALL_ACCESS): ChildRelation => ({
  role: { name: role },
  child: {
    ID,
    firstname: `Child ${ID}`,
    enrolmentStatus: { status: 'enrolled' },
    currentLevel: level,
    ...child,
  },
});
const status = (name: string) => ({ enrolmentStatus: { status: name } });
const ids = (relations: ChildRelation[]) => relations.map(({ child }) => child.ID);

// Months count from 0, so this is 10 May 2024. The two functions left real would otherwise run
// only when a test moves the clock.
beforeAll(
  () => void jest.useFakeTimers({ now: new Date(2024, 4, 10, 9), doNotFake: ['nextTick', 'setImmediate'] }),
);
afterAll(() => void jest.useRealTimers());

test('orders active children by role, then by name with capitals first', () => {
  const list = [
    relation(1, { firstname: 'anna' }),
    relation(2, { firstname: 'Zoe' }),
    relation(3, {}, MAIN_APPLICANT),
    relation(4, { currentLevel: {}, upcomingLevel: null }, MAIN_APPLICANT),
    relation(5, {}, AppConstants.UPCOMING_ENROLLED_ACCESS),
    relation(6, { currentLevel: null, upcomingLevel: { fkLevel: 5 } }, CHECK_IN_OUT_ACCESS),
  ];
  // Child 4 drops out for want of a level and child 5 for its role. Child 6 has only an upcoming
  // level and still counts, but its role puts it last.
  expect(ids(children.getSortedActiveChilds(list))).toEqual([3, 2, 1, 6]);
  expect(ids(children.getActiveChilds(list, CHECK_IN_OUT_ACCESS))).toEqual([6]);
});

test('shows an enrolled child who attends a level first, never one who has left', async () => {
  const upcoming = { currentLevel: null, upcomingLevel: { fkLevel: 5 } };
  const first = async (...list: ChildRelation[]) => (await children.getFirstActiveChild(list))?.child.ID;
  expect(await first(relation(1, status('registered')), relation(2, upcoming), relation(3))).toBe(3);
  expect(await first(relation(1, { ...upcoming, ...status('registered') }), relation(2, upcoming))).toBe(2);
  expect(await first(relation(1, status('withdrawn')))).toBeUndefined();
  // A status that the backend has got since.
  expect(await first(relation(1, status('on_trial')))).toBe(1);
  expect(await first(relation(1, { ...status('waiting'), currentLevel: null }))).toBeUndefined();
});

// Against 10 May, the next day is in the future and the same day is not. Level 0 counts as no
// level, and a child outside the list gives undefined, not false.
test.each([
  ['2024-05-11', 5, true],
  ['2024-05-10', 5, false],
  ['2024-05-11', 0, false],
  [undefined, 5, false],
])('enrolled from %s for level %s is in the future: %s', (enrolmentDate, fkLevel, expected) => {
  const list = [relation(1, { enrolmentDate, upcomingLevel: { fkLevel } })];
  expect(children.checkIsFutureEnrolled(1, list)).toBe(expected);
  expect(children.checkIsFutureEnrolled(2, list)).toBeUndefined();
});

test('looks beyond enrolled children only while there are none', () => {
  const registered = relation(2, status('registered'));
  const find = (...list: ChildRelation[]) =>
    children.getFirstChildByEnrollmentDetails(list, ALL_ACCESS)?.child.ID;
  // Child 1 has another role than the one asked for, yet being enrolled it keeps the registered
  // child from being found.
  expect(find(relation(1, {}, MAIN_APPLICANT), registered)).toBeUndefined();
  expect(find(registered)).toBe(2);
  expect(find(relation(3, status('temporary_withdrawn')))).toBe(3);
  // Enrolment from 1 June is still to come, so child 4 doesn't block child 2.
  expect(find(relation(4, { enrolmentDate: '2024-06-01', upcomingLevel: { fkLevel: 5 } }), registered)).toBe(
    2,
  );
});

// A higher role wins, an equal one doesn't, and neither does the same child under another role.
test.each([
  [undefined, true],
  [relation(1, {}, CHECK_IN_OUT_ACCESS), true],
  [relation(1), false],
  [relation(2, {}, CHECK_IN_OUT_ACCESS), false],
])('case %#: may the second child become the current one', (current, allowed) =>
  expect(children.checkHigherRole(current, relation(2))).toBe(allowed),
);

test('lists centres once, in order', () => {
  const at = (ID: number, fkCentre?: number) =>
    relation(ID, { currentLevel: fkCentre ? { fkCentre } : null });
  // The order is that of first appearance, not of number.
  expect(children.getSortedChildrenCentreList([at(1, 12), at(2, 7), at(3, 12), at(4)])).toEqual([12, 7]);
});

test('finds the current child and its classes in storage', async () => {
  const list = [
    relation(1, { currentClass: { fkClass: '42' } }),
    relation(2, { currentClass: { fkClass: '' } }),
  ];
  await setUserData({ childRelations: { data: list } });
  await setCurrentChildId(2);
  expect((await children.getCurrentActiveChildData(list))?.child.ID).toBe(2);
  // Only the ID is passed, so the relations come from storage; the text "42" comes back as a
  // number.
  expect(await children.getChildClasses(1)).toEqual({ childClass: [42] });
  expect(await children.getChildClasses(2)).toEqual({ childClass: [] });
});
