/*
 * Runs the guardian operations against the test backend with the GraphQL documents the app itself
 * uses. Replies show only part of the outcome, so the tests read the stored guardians through
 * /_control/data, and the first one also patches them there. Each test signs in before it asks for
 * anything.
 */
import { gqlUpdateChildGuardianV2 } from '../../../src/features/guardians/documents';
import * as older from '../../../src/outward/actions/documents';
import { testBackend } from '../../testing';

const { ask, signIn, send } = testBackend();
const guardians = async () => (await send('GET', '/_control/data')).body.guardians;

test("a change keeps other parents' children, and what is sent as null or without a key", async () => {
  await signIn();
  // This link is to a child of another parent, and the update below doesn't mention it, so it must
  // still be there afterwards.
  const links = { 4: { relation: 'aunt', otherRelation: '', from: '2020-01-01', to: null } };
  await send('PATCH', '/_control/data', { guardians: { 203: { links } } });
  // Null keeps the stored value. Empty text is stored for the phone but keeps the old picture for
  // an image key; only 'new.png' replaces one.
  const guardianInfo = {
    ...{ firstname: null, lastname: null, identificationNo: null, mobilePhone: '' },
    ...{ profilePhotoKey: null, icFrontImageKey: '', icBackImageKey: 'new.png' },
  };
  const childRelations = [{ childID: 2, relation: 'aunt', from: '2030-01-01' }];
  const reply = await ask(gqlUpdateChildGuardianV2, { ID: 203, guardianInfo, childRelations });
  expect(reply.data.updateChildGuardianV2.ID).toBe(203);
  const changed = (await guardians())[203];
  // Number-like keys are listed in ascending order, so the order of linking doesn't matter here.
  expect(Object.keys(changed.links)).toEqual(['2', '4']);
  expect(changed).toMatchObject({
    ...{ firstname: 'Bee', lastname: 'Ong', mobilePhone: '', profilePhotoKey: 'guardians/203.png' },
    ...{ icFrontImageKey: 'guardians/203-front.png', icBackImageKey: 'new.png' },
  });
});

test('the older operations work', async () => {
  await signIn();
  const person = { firstname: 'Nan', lastname: 'Lee', email: '', identificationNo: 'S1' };
  const phone = { mobilePhone: '', mobilePhoneCountryCode: '+65', access: 'all_access' };
  const added = await ask(older.gqlAddChildGuardian, { IDSchool: 1, childIDs: [1], ...person, ...phone });
  const { ID } = added.data.addChildGuardian;
  expect((await guardians())[ID].links).toHaveProperty('1');
  await ask(older.gqlRemoveChildGuardian, { IDGuardian: ID });
  // Removing takes away the links while the guardian's record stays.
  expect((await guardians())[ID].links).toEqual({});

  await ask(older.gqlAddAuthorisedPersonal, { childIDs: [1, 2], ...person, countryCode: '+65' });
  const all = async () => (await ask(older.gqlFindAllAuthorisedPersonal)).data.findAllAuthorisedPersonal.data;
  const [{ ID: IDAuthorisedPersonal }] = await all();
  const change = { IDAuthorisedPersonal, IDChild: [1, 2], AuthorisedPersonalUpdate: { active: false } };
  await ask(older.gqlUpdateAuthorisedPersonal, change);
  // Withdrawn from both children, the person is no longer tied to the caller and drops out of the
  // list.
  expect(await all()).toEqual([]);
});
