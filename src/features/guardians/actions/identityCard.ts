import { askGraphQL } from '../../../core/ask';
import type { Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlFindAllDocumentTypeConfig, gqlGuardianDetailsByNRIC } from '../documents';
import { ofGuardians } from '../ofGuardians';
import { documentTypesLoaded, nricDetailsLoaded } from '../slices';
import type { DocumentTypeConfig, GuardianNricDetails } from '../types';

interface Answer {
  guardianDetailsByNRIC?: GuardianNricDetails;
}

/** Fetches the state of a parent's identity card into the store. */
export const getGuardianDetailsByNRIC =
  (nric: string): Thunk<Promise<GuardianNricDetails | undefined>> =>
  async dispatch => {
    const request = startRequest('guardianDetailsByNRIC');
    const data = await askGraphQL(dispatch, {
      ...ofGuardians,
      name: 'getGuardianDetailsByNRIC',
      query: gqlGuardianDetailsByNRIC,
      variables: { nric },
      read: (answer: Answer) => answer,
    });
    if (data) dispatch(nricDetailsLoaded({ payload: { data }, request }));
    return data?.guardianDetailsByNRIC ?? undefined;
  };

interface DocumentTypes {
  findAllDocumentTypeConfig?: Listed<DocumentTypeConfig>;
}

/** Fetches the kinds of pictures that an identity card consists of. */
export const findAllDocumentTypeConfig = (): Thunk<Promise<void>> => async dispatch => {
  const data = await askGraphQL(dispatch, {
    ...ofGuardians,
    name: 'findAllDocumentTypeConfig',
    query: gqlFindAllDocumentTypeConfig,
    read: (answer: DocumentTypes) => answer,
  });
  if (data) dispatch(documentTypesLoaded({ payload: { data } }));
};
