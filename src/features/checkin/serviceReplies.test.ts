/*
 * Checks that the answers of the services are joined by child and don't mix. Ann appears in all of
 * them and Ben only in the list of children, so one call covers both the full and the empty
 * result.
 */
import { transformFindChildrenByParent } from './serviceReplies';

test('children are put together from the services, each with its own', () => {
  const ann = { id: 1, firstname: 'Ann', lastname: 'Tan', image_key: 'a.jpg', birth_certificate: 'T1' };
  const ben = { id: 2, firstname: 'Ben', lastname: 'Tan', image_key_presigned_url: 'https://b' };
  // Wrapped twice, as the transform reads data.data; the check-ins below come without this helper
  // because their map lies directly under data.
  const reply = (data: unknown) => ({ data: { data } });
  const result = transformFindChildrenByParent(
    reply([ann, ben]),
    reply([
      { id: 10, fk_child: 1, fk_centre: 12 },
      { id: 11, fk_child: 1, fk_centre: 15 },
    ]),
    reply({ 1: { id: 3, label: 'Nursery' } }),
    reply({ 1: { id: 4, label: 'Owls' } }),
    reply({
      1: {
        child_relation: {
          data: [
            { id: 7, fk_parent: 70 },
            { id: 8, fk_parent: 80 },
          ],
        },
        parent: { data: [{ id: 70, firstname: 'Mei', lastname: 'Tan', identification_no: 'S1' }] },
      },
    }),
    {
      data: {
        1: {
          totalCount: 1,
          data: [{ id: 9, type_string: 'check_in', status_string: 'verified', created_by: 70 }],
        },
      },
    },
  );
  // Ann has two levels, and the first one, 10 at centre 12, is kept. Her relation 8 points to
  // parent 80, who isn't in the answer, so only relation 7 remains. toEqual passes over undefined
  // values, so Ben's missing image key needs no entry.
  expect(result.data.findAllChildrenByParent.data).toEqual([
    {
      ID: 1,
      firstname: 'Ann',
      lastname: 'Tan',
      imageKey: 'a.jpg',
      imageKeyPresignedURL: '',
      birthCertificate: 'T1',
      currentLevel: { ID: 10, fkCentre: 12 },
      childClassAt: { class: { ID: 4, label: 'Owls' } },
      childLevelAt: { level: { ID: 3, label: 'Nursery' } },
      childRelations: {
        data: [{ ID: 7, parent: { ID: 70, firstname: 'Mei', lastname: 'Tan', identificationNo: 'S1' } }],
      },
      checkInOuts: { totalCount: 1, data: [{ ID: 9, type: 'check_in', status: 'verified', createdBy: 70 }] },
    },
    {
      ID: 2,
      firstname: 'Ben',
      lastname: 'Tan',
      imageKeyPresignedURL: 'https://b',
      currentLevel: {},
      childClassAt: {},
      childLevelAt: {},
      childRelations: { data: [] },
      checkInOuts: { totalCount: 0, data: [] },
    },
  ]);
  // Without any answer the result keeps its shape, with an empty list.
  expect(transformFindChildrenByParent(undefined).data.findAllChildrenByParent.data).toEqual([]);
});
