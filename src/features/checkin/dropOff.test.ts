/*
 * Checks who is offered as having brought a child, and that nobody is offered while the store
 * holds another child or none. The dates are counted from today, so the cases don't age.
 */
import { now } from '../../core/dates';
import { mergeGuardianAndParents } from './dropOff';

const day = (from: number) => now().add(from, 'day').format('YYYY-MM-DD');
const guardian = (ID: number, to?: string) => ({ to, guardian: { ID, firstname: null, lastname: 'Goh' } });
/**
 * Guardian 1 ended yesterday and drops out, 2 ends today and still counts, 3 has no end.
 */
const childByID = {
  ID: 1,
  childRelations: { data: [{ user: { email: 'm@x', parent: { ID: 7, firstname: 'Mei', lastname: null } } }] },
  guardianChildRelations: { data: [guardian(1, day(-1)), guardian(2, `${day(0)} 00:00:00`), guardian(3)] },
};

test('parents come first, then the guardians of today; none while the store holds another child', () => {
  expect(mergeGuardianAndParents({ data: { childByID } }, 1)).toEqual([
    { id: 7, name: 'Mei - (Parent)', value: 'm@x', isGuardian: false },
    { id: 2, name: '- Goh (Guardian)', value: undefined, isGuardian: true },
    { id: 3, name: '- Goh (Guardian)', value: undefined, isGuardian: true },
  ]);
  expect(mergeGuardianAndParents({ data: { childByID } }, 2)).toEqual([]);
  expect(mergeGuardianAndParents({}, 2)).toEqual([]);
});
