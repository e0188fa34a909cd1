/*
 * Two fetches that work alike: ask by GraphQL, put the answer into the store and hand the same
 * answer to the caller. When nothing comes back, the store keeps what it had and the caller gets
 * undefined.
 */
import { askGraphQL } from '../../../core/ask';
import type { GraphQLResult, Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlFindAllDocumentTypeConfig, gqlGuardianDetailsByNRIC } from '../documents';
import { ofGuardians } from '../ofGuardians';
import { documentTypesLoaded, nricDetailsLoaded } from '../slices';
import type { DocumentTypeConfig, GuardianNricDetails } from '../types';

type Details = GraphQLResult<{ guardianDetailsByNRIC?: GuardianNricDetails }>;

/** Fetches the state of a parent's identity card into the store. */
export const getGuardianDetailsByNRIC =
  ({ nric }: { nric: string }, shouldShowLoader = true): Thunk<Promise<Details | undefined>> =>
  async dispatch => {
    // Taken before the question is sent, so that the loaded action carries the mark of the request
    // it answers, however long the reply takes.
    const request = startRequest('guardianDetailsByNRIC');
    const payload = await askGraphQL(dispatch, {
      ...ofGuardians,
      name: 'getGuardianDetailsByNRIC',
      query: gqlGuardianDetailsByNRIC,
      variables: { nric },
      shouldShowLoader,
      // Puts the data back into the envelope of a GraphQL result, the shape that both the store
      // and the callers are typed for.
      read: (data: Details['data']) => ({ data }),
    });
    if (payload) dispatch(nricDetailsLoaded({ payload, request }));
    return payload;
  };

type DocumentTypes = GraphQLResult<{ findAllDocumentTypeConfig?: Listed<DocumentTypeConfig> }>;

/** Fetches the kinds of pictures that an identity card consists of. */
export const findAllDocumentTypeConfig =
  (shouldShowLoader = true): Thunk<Promise<DocumentTypes | undefined>> =>
  async dispatch => {
    const payload = await askGraphQL(dispatch, {
      ...ofGuardians,
      name: 'findAllDocumentTypeConfig',
      query: gqlFindAllDocumentTypeConfig,
      shouldShowLoader,
      read: (data: DocumentTypes['data']) => ({ data }),
    });
    // An answer with an empty list is still an object, so it passes this check and is stored.
    if (payload) dispatch(documentTypesLoaded({ payload }));
    return payload;
  };
