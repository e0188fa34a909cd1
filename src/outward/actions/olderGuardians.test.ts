/*
 * Dispatches the older guardian operations against the store, with a `fetch` stub that records
 * each request body in `sent` and answers with `data`. The table compares the variables sent and
 * the parameters of the navigation that follows. The other tests cover a null answer, an empty
 * list and the mutation text generated for an update.
 */
import { register } from '../../core/registry';
import { setAuthToken } from '../../core/storage';
import { store } from '../../state/store';
import * as operations from './olderGuardians';

const navigate = jest.fn();
const sent: { query: string; variables: any }[] = [];
let data: object;

beforeEach(async () => {
  register({ navigate });
  navigate.mockClear();
  // Emptied in place, since the stub keeps pushing into this same array and the tests look at
  // `sent[0]`.
  sent.length = 0;
  await setAuthToken('token');
  globalThis.fetch = (async (_: string, { body }: { body: string }) => {
    sent.push(JSON.parse(body));
    return new Response(JSON.stringify({ data }));
  }) as typeof fetch;
});

const createData = { firstname: 'Nan', email: 'nan@example.com' };

// In the first row just one document has a `Key`, so no `documents` are expected. In the second
// the caller's `ID` and `email` must not get through. The third turns `ID: 4` into
// `IDAuthorisedPersonal: 4` and adds `active: false`. The last two have a banner in place of a
// toast, so they navigate with `{}`.
test.each([
  [
    operations.addGuardian({ IDSchool: 1, createData: { ...createData, documents: [{ Key: 'front' }, {}] } }),
    { addChildGuardian: { ID: 1 } },
    { IDSchool: 1, ...createData },
    { toastParam: { desc: 'A guardian has been added successfully', toastMode: 'success' } },
  ],
  [
    operations.addAuthorisedPersonal({ createData: { ...createData, ID: 7 } as object, IDChilds: [1] }),
    { addAuthorisedPersonal: { ID: 1 } },
    { firstname: 'Nan', email: '', childIDs: [1] },
    {},
  ],
  [
    operations.removeOTAGuardian({ ID: 4, IDChild: [1] }),
    { updateAuthorisedPersonal: { ID: 4 } },
    { IDAuthorisedPersonal: 4, IDChild: [1], AuthorisedPersonalUpdate: { active: false } },
    {},
  ],
])(
  'an older change is sent as the backend wants it, then shown in the list',
  async (run, answer, variables, params) => {
    data = answer;
    await store.dispatch(run);
    // The change is the first request; the refresh of the list starts after its answer.
    expect(sent[0].variables).toEqual(variables);
    expect(navigate).toHaveBeenCalledWith('Guardians', params);
  },
);

test('an answer that says nothing is no success', async () => {
  data = { removeChildGuardian: null };
  await store.dispatch(operations.removeGuardian({ IDGuardian: 4 }));
  expect(store.getState().error).toMatchObject({ isVisible: true, errorMessage: 'Server error occurred' });
  expect(navigate).not.toHaveBeenCalled();
});

test('an empty list of authorised persons is an answer', async () => {
  data = { findAllAuthorisedPersonal: { data: [{ ID: 4 }] } };
  await store.dispatch(operations.findAllAuthorisedPersonal());
  expect(store.getState().oneTimeAuth.AuthGuardians).toEqual([{ ID: 4 }]);
  // The second answer has to replace the entry stored by the first, which it wouldn't if an empty
  // list were taken for a failure.
  data = { findAllAuthorisedPersonal: { data: [] } };
  expect(await store.dispatch(operations.findAllAuthorisedPersonal())).toEqual([]);
  expect(store.getState().oneTimeAuth.AuthGuardians).toEqual([]);
});

test('an update takes lists and records, and its text holds nothing of anybody', async () => {
  data = { updateChildGuardian: { ID: 4 } };
  const guardianInfo = { firstname: 'Nan', email: null };
  await store.dispatch(operations.updateGuardian({ ID: 4, childIDs: [1, 2], guardianInfo }));
  // The values 1, 2 and 'Nan' stand in `variables` alone; the text has just their names and types.
  // The null email gets no variable and is written out.
  expect(sent[0]).toEqual({
    query:
      'mutation ($ID: Int!, $childIDs_0: Int!, $childIDs_1: Int!, $guardianInfo_firstname: String!) ' +
      '{ updateChildGuardian(ID: $ID, childIDs: [$childIDs_0, $childIDs_1], ' +
      'guardianInfo: { firstname: $guardianInfo_firstname, email: null }) { ID } }',
    variables: { ID: 4, childIDs_0: 1, childIDs_1: 2, guardianInfo_firstname: 'Nan' },
  });
});
