/*
 * Pins how entries are read by both mappers and where the two differ: a lone "ID" becomes id when
 * an object is mapped, while a lone "id" becomes ID when an element is looked up.
 */
import { retrieveDataMapper, retrieveObjectMapper } from './mapping';

test.each([
  ['created_at', { created_at: 1 }, { createdAt: 1 }],
  ['ID', { ID: 1 }, { id: 1 }],
  ['image_key_presigned_url', { image_key_presigned_url: 'u' }, { imageKeyPresignedUrl: 'u' }],
  ['childLevelID', { childLevelID: 1 }, { childLevelId: 1 }],
  ['ID:id', { id: 1 }, { ID: 1 }],
  ['status:event_rsvp[0].status_string', { event_rsvp: [{ status_string: 'going' }] }, { status: 'going' }],
  ['status:event_rsvp.status_string', {}, { status: undefined }],
])('the entry %s', (entry, source, result) => {
  // The strict form tells a member set to undefined from one that is absent.
  expect(retrieveObjectMapper(source, [entry])).toStrictEqual(result);
});

test('an element is found by the same id in a list, or by its key in a record', () => {
  const list = [{ id: 1, fk_child: 5 }];
  expect(retrieveDataMapper(list, 1, ['id', 'fk_child'])).toEqual({ ID: 1, fkChild: 5 });
  // Lists compare ids strictly, so '1' doesn't find 1.
  expect(retrieveDataMapper(list, '1', ['id'])).toBeNull();
  expect(retrieveDataMapper({ 5: { id: 1 } }, 5, ['key:id'])).toEqual({ key: 1 });
});
