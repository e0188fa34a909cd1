/*
 * Checks the helpers of childCard on small relations built by hand, without a store or rendering.
 * The relation helper fills in just the fields that a case needs, and names joins first names into
 * one string, so that an order can be compared at a glance.
 */
import type { ChildRelation } from '../core/types';
import { activeFirst, childCard, childrenAtCentreOf, levelOf } from './childCard';

/**
 * Fields of the child go in the second argument; those beside it, such as role and fkRelation, go
 * in the third.
 */
const relation = (
  ID: number,
  child: Partial<ChildRelation['child']> = {},
  rest: object = {},
): ChildRelation => ({
  child: { ID, ...child },
  ...rest,
});

const names = (list: ChildRelation[]) => list.map(({ child }) => child.firstname).join('');
const four = ['A', 'B', 'C', 'D'].map((firstname, index) => relation(index + 1, { firstname }));

// The first two swap rather than rotate, which would give CABD, and a string id works like a
// number. An unknown or missing id leaves the order alone.
test.each([
  [3, 'CBAD'],
  ['3', 'CBAD'],
  [1, 'ABCD'],
  [9, 'ABCD'],
  [undefined, 'ABCD'],
])('with %p active the header shows %s', (active, order) => {
  expect(names(activeFirst(four, active))).toBe(order);
});

test("a card shows the current class and centre, else the coming ones, and the parent's relation", () => {
  // Has an upcoming class as well, to prove that the current one wins.
  const attending = relation(
    1,
    {
      firstname: 'Ann',
      lastname: 'Tan',
      currentClass: { class: { label: 'K1 Sun', centre: { label: 'East' } } },
      upcomingClass: { class: { label: 'K2' } },
      enrolmentStatus: { label: 'Enrolled' },
      imageKey: 'ann.png',
    },
    { fkRelation: 2, role: { name: 'guardian_check_in_out_access' } },
  );
  expect(childCard(attending, [{ ID: 2, description: 'Aunt' }])).toMatchObject({
    childName: 'Ann Tan',
    childClass: 'K1 Sun',
    centreLabel: 'East',
    enrollmentStatus: 'Enrolled',
    accessLabel: 'Aunt',
    isCompanionOnly: true,
    childImageAvatar: expect.stringMatching(/\/ann\.png$/),
  });
  // Without a current class, the centre comes from the upcoming level, not from the upcoming
  // class.
  const coming = relation(2, {
    lastname: 'Tan',
    upcomingClass: { class: { label: 'N1' } },
    upcomingLevel: { fkLevel: 7, centre: { label: 'West' } },
  });
  expect(childCard(coming)).toMatchObject({
    childName: 'Tan',
    childClass: 'N1',
    centreLabel: 'West',
    accessLabel: '',
  });
  expect([levelOf(coming), levelOf(relation(3))]).toEqual([7, 0]);
});

test('check-in states are asked for the children of one centre', () => {
  // Child 4 has no centre, and so must get an empty list rather than itself.
  const at = (ID: number, fkCentre?: number) => relation(ID, { currentLevel: { fkCentre } });
  const list = [at(1, 12), at(2, 15), at(3, 12), at(4)];
  expect(childrenAtCentreOf(list, 3)).toEqual([1, 3]);
  expect(childrenAtCentreOf(list, 4)).toEqual([]);
});
