import { bearer, Failure, raised, request } from '../core/graphql';
import { getAuthToken } from '../core/storage';
import type { GraphQLResult } from '../core/types';

export { ExtraHeaderStore } from '../core/graphql';

type Variables = Record<string, unknown>;

/** Asks once. It raises what nobody answered, and leaves the backend's errors in the result. */
type Ask = (document: string, variables?: Variables) => Promise<GraphQLResult>;

function refuseErrors(result: GraphQLResult) {
  if (result.errors?.length) throw raised(result);
  return result;
}

/**
 * A client for code outside this app, which itself asks through `ask.ts`. It keeps no answer. A mutation raises the
 * backend's errors, a strict client's query too.
 */
export const makeClient = (ask: Ask, isStrict = false) => ({
  async query<D = any>({ query, variables }: { query: string; variables?: Variables }) {
    const result: GraphQLResult<D> = await ask(query, variables);
    return isStrict ? (refuseErrors(result) as typeof result) : result;
  },

  mutate: async <D = any>({ mutation, variables }: { mutation: string; variables?: Variables }) =>
    refuseErrors(await ask(mutation, variables)) as GraphQLResult<D>,

  /** Asks for each one who subscribes, and tells them the data alone. */
  watchQuery: <D = any>({ query, variables }: { query: string; variables?: Variables }) => ({
    subscribe(tell: (result: { data?: D }) => void, fail: (error: Error) => void = () => {}) {
      let isWatched = true;
      ask(query, variables).then(
        ({ data }) => isWatched && tell({ data }),
        error => isWatched && fail(error),
      );
      return { unsubscribe: () => void (isWatched = false) };
    },
  }),
});

/** The step that adds the signed-in parent's token, when there is one, to a request's headers. */
export const authLink =
  () =>
  async (headers: Record<string, string> = {}): Promise<Record<string, string>> => ({
    ...headers,
    ...bearer(await getAuthToken()),
  });

/** A client of the backend, with the token or without. No build has an endpoint of mocks. */
export function getGraphQLClient(auth = true, mock = false, _plain = false) {
  return makeClient(async (query, variables) => {
    if (mock && !auth) throw new Error('No endpoint of mocks is set up: nothing was sent');
    const answer = await request({ params: { query, variables } }, auth ? await getAuthToken() : null);
    if (answer instanceof Failure) throw answer;
    return answer;
  }, !auth);
}
