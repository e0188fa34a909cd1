/*
 * Checks how replies of the service become broadcast records, and which records of the backend are
 * kept for parents.
 */
import { filterBroadcasts, mapBroadcastFromMS } from './serviceReplies';

// The same record is tried nested under `broadcast` and spread flat.
test("a list's entry and a single broadcast of the service read alike", () => {
  const record = { id: 'a1', subject: 'Hi', creatorFkUser: { firstname: 'Wei', role_label: 'Teacher' } };
  const around = { centre: { 5: 'Maple' }, class: {}, child: { 9: 'Ann Tan' } };
  for (const entry of [
    { ...around, broadcast: record },
    { ...around, ...record },
  ]) {
    // `toMatchObject` ignores further keys, such as those copied from the entry. IDs become
    // strings as object keys, and the empty `class` map adds no scope.
    expect(mapBroadcastFromMS(entry)).toMatchObject({
      ID: 'a1',
      subject: 'Hi',
      isRead: false,
      broadcastingAttachments: { data: [], totalCount: 0 },
      user: { firstname: 'Wei', lastname: '', userRoleRelations: { data: [{ role: { label: 'Teacher' } }] } },
      broadcastingScopes: {
        data: [
          { centre: { ID: '5', label: 'Maple' } },
          { child: { ID: '9', label: 'Ann Tan', firstname: 'Ann Tan' } },
        ],
      },
    });
  }
});

// Both a missing `user` and an empty one count as no sender.
test('a broadcast without a sender is not for parents', () => {
  const sent = { ID: 1, user: { ID: 2 } };
  expect(filterBroadcasts([{ ID: 3 }, { ID: 4, user: {} }, sent])).toEqual([sent]);
  expect(filterBroadcasts(undefined)).toEqual([]);
});
