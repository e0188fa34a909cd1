/*
 * Runs the check-in domain against a test backend through both of its doors: `ask` sends GraphQL
 * and `service` posts to the HTTP routes and returns the body. What one door writes is read back
 * through the other, so the tests hold the two to the same records. The expected counts and ids
 * rest on the seeded days and children, and each test signs in before it asks for anything.
 */
import { today } from '../../core/time';
import { testBackend } from '../../testing';

const { send, ask, signIn } = testBackend();
const service = async (path: string, body: unknown) =>
  (await send('POST', `/health-attendance/v1${path}`, body)).body;

const add = `mutation addChildCheckInCheckOut($idChildren: [Int!]!, $idCentre: Int!) {
  addChildCheckInCheckOut(idChildren: $idChildren, idCentre: $idCentre, checkInOutType: check_in, source: qr_code)
}`;
const children = `query findAllChildrenByParent($date: FilterOnField) { findAllChildrenByParent { data {
  ID checkInOuts(filter: { date: $date }) { data { type status } }
} } }`;

test('a check-in through either door is seen through both', async () => {
  await signIn();
  expect((await ask(add, { idChildren: [1], idCentre: 12 })).data.addChildCheckInCheckOut).toBe(true);
  // A record takes its status when it is written, so this changes only the check-outs that follow;
  // the check-in above stays "verified".
  await send('PATCH', '/_control/data', { newCheckInStatus: 'pending' });
  const body = { centre_id: 12, check_in_out_type: 'check_out', child_ids: [1, 2], source: 'qr_code' };
  expect(await service('/check-in-out/child/add-child-check-in-out', body)).toEqual({ value: true });

  const [ann, ben, cai] = (await ask(children, { date: today() })).data.findAllChildrenByParent.data;
  const checkOut = { type: 'check_out', status: 'pending' };
  expect(ann.checkInOuts.data).toEqual([{ type: 'check_in', status: 'verified' }, checkOut]);
  expect(ben.checkInOuts.data).toEqual([checkOut]);
  expect(cai.checkInOuts.data).toEqual([]);

  const lists = await service('/check-in-out/get-by-children-id', { child_ids: [1, 2] });
  // The lists are keyed by child id, not by position, so `lists[1]` belongs to child 1.
  expect(lists[1].data).toMatchObject([
    { type_string: 'check_in', status_string: 'verified', source_string: 'qr_code', created_by: 101 },
    { type_string: 'check_out', status_string: 'pending' },
  ]);
  expect(lists[2].totalCount).toBe(1);
});

// In the first two rows child 1 alone would be accepted. They show that one unfit id refuses the
// whole list.
test.each([
  ["somebody else's child", [1, 4], 12],
  ['a child of another centre', [1, 3], 12],
  ['nobody', [], 12],
])('a check-in of %s writes nothing at all', async (_, idChildren, idCentre) => {
  await signIn();
  expect((await ask(add, { idChildren, idCentre })).errors).toHaveLength(1);
  // Three children are asked for but two states come back, because child 4 is not the caller's.
  // Child 1's null time shows that the valid half of a refused list was not written either.
  const states =
    '{ getChildrenStates(childIds: [1, 3, 4], date: "' + today() + '") { childStates { checkInTime } } }';
  expect((await ask(states)).data.getChildrenStates.childStates).toEqual([
    { checkInTime: null },
    { checkInTime: null },
  ]);
});

test("last month's attendance counts twenty days, whatever status is listed", async () => {
  await signIn();
  const now = new Date();
  // Date 0 of a month is the last day of the month before, so `day(-1, 1)` to `day(0, 0)` spans
  // last month. Building the date in UTC keeps `toISOString` from shifting the day.
  const day = (month: number, date: number) =>
    new Date(Date.UTC(now.getFullYear(), now.getMonth() + month, date)).toISOString().slice(0, 10);
  const date = [{ gte: day(-1, 1), lte: day(0, 0) }];
  const absent = { filter: { fkChild: [{ eq: 1 }], date, status: [{ eq: 'absent' }] }, idClasses: [] };
  // The seed marks child 1 absent where the day's index leaves 1 when divided by 4: indexes 1, 5,
  // 9, 13 and 17 of the twenty.
  expect((await service('/attendance/get-class-attendance', absent)).totalCount).toBe(5);
  const all = { filter: { fkChild: [{ eq: 1 }], date }, idClasses: [] };
  expect(await service('/attendance/get-count-class-attendance', all)).toMatchObject({
    total: 20,
    present: 15,
    absent: 5,
  });
});
