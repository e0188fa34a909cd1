/*
 * Checks whom `findCollector` names for a check-out record, and that the details shown belong to
 * that person. The fixtures share IDs on purpose: child 7 is related to parent 5 as relation 1 and
 * to the guardian as relation 2, so a mix-up would show in the relationship.
 */
import { findCollector, type IdentityDocument } from './collector';

const relations = [
  { ID: 1, description: 'Mother' },
  { ID: 2, description: 'Aunt' },
];
const child = { ID: 7, childRelations: { data: [{ parent: { ID: 5 }, fkRelation: 1 }] } };
/**
 * The first relation is to another child, 8. Taking it without comparing IDs would give "Mother"
 * instead of "Aunt".
 */
const guardian = {
  firstname: 'Joanne',
  lastname: 'Lim',
  identificationNo: 'S1234567D',
  profilePhotoKeyPreSignedUrl: 'joanne.png',
  guardianChildRelations: {
    data: [
      { fkChild: 8, fkRelation: 1 },
      { fkChild: 7, fkRelation: 2 },
    ],
  },
};
const document = (preSignedUrl: string, ...codes: string[]): IdentityDocument => ({
  preSignedUrl,
  documentTags: { data: codes.map(code => ({ documentType: { documentTypeConfig: { code } } })) },
});
const front = 'guardian_nric_front';
const back = 'guardian_nric_back';

// `toEqual` passes over keys that are undefined, so a photo or number taken from the guardian
// would fail here, while an undefined one doesn't.
test("a parent never has the guardian's photo or number", () => {
  const parent = { ID: 5, firstname: 'Mei', lastname: 'Lim' };
  expect(findCollector({ parent, guardian, child }, relations)).toEqual({
    name: 'Mei Lim',
    relationship: 'Mother',
  });
});

// Both sides of the comparison are undefined here. If they counted as equal, relation 1 would make
// the two a "Mother".
test('without IDs there is no telling how somebody is related', () => {
  const relation = { parent: null, fkChild: undefined, fkRelation: 1 };
  const unknown = { childRelations: { data: [relation] } };
  const aunt = { firstname: 'Joanne', guardianChildRelations: { data: [relation] } };
  expect(
    findCollector({ parent: { firstname: 'Mei' }, child: unknown }, relations).relationship,
  ).toBeUndefined();
  expect(findCollector({ guardian: aunt }, relations).relationship).toBeUndefined();
});

// An empty parent object counts as no parent, just as a null guardian does.
test('without a parent it is the guardian, then the bus attendant, then nobody', () => {
  expect(findCollector({ parent: {}, guardian, child }, relations)).toEqual({
    name: 'Joanne Lim',
    photo: 'joanne.png',
    identityNumber: 'S1234567D',
    relationship: 'Aunt',
    cards: {},
  });
  expect(findCollector({ guardian: null, busUser: { firstname: 'Raj' }, child })).toEqual({
    name: 'Raj',
    relationship: 'Bus Attendant',
  });
  expect(findCollector(undefined)).toEqual({ name: '' });
});

// In the second case "a" and "c" both hold the front, and the later one, "c", wins.
test.each([
  ['one side only', [document('a', front)], undefined],
  [
    'the later of two',
    [document('a', front), document('b', back), document('c', front)],
    { front: 'c', back: 'b' },
  ],
  ['both sides on one', [document('a', front, back)], { front: 'a', back: 'a' }],
])("a parent's identity card: %s", (_, nricDocuments, cards) => {
  expect(findCollector({ parent: { ID: 5, guardianData: { nricDocuments } } }).cards).toEqual(cards);
});
