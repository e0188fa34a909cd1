/*
 * Checks which health checks of a day are listed, and with which labels: "others" needs remarks,
 * an unknown key gives no label, and remarks alone suffice.
 */
import { describeChecks } from './dayChecks';

const types = [
  { key: 'rash', value: 'Rash' },
  { key: 'others', value: 'Others' },
];

test.each([
  [{ healthTypes: 'rash,others' }, [['Rash', 'Others']]],
  [{ healthTypes: 'others' }, []],
  [{ healthTypes: 'others', remarks: 'Sleepy' }, [['Others']]],
  [{ healthTypes: 'cough' }, []],
  [{ healthTypes: null, remarks: 'Sleepy' }, [[]]],
])('a day with the check %j lists %j', (check, listed) => {
  expect(describeChecks([{ ID: 1, ...check }], types).map(({ labels }) => labels)).toEqual(listed);
});
