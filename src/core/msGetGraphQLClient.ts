import { Failure, raised, request } from './graphql';
import { retrieveAsyncStorage } from './storage';
import type { GraphQLResult } from './types';

type Variables = Record<string, unknown>;

/** Fields that a REST service is to answer. Its address would have to come from the build, and none has one. */
const isForRest = (document: string) => /@rest\b/.test(document);

async function ask<D>(document: string, variables?: Variables): Promise<GraphQLResult<D>> {
  if (isForRest(document)) throw new Error('No REST service is set up (MS_API_URL): nothing was sent');
  const token = await retrieveAsyncStorage('authToken');
  // Whoever uses this client counts on its repeating everything, changes too.
  const answer = await request({ params: { query: document, variables }, isRepeatable: true }, token, {});
  if (answer instanceof Failure) throw answer;
  return answer;
}

/**
 * A client of the backend for code outside this app, which itself asks through `ask.ts`. It keeps no answer, and
 * raises only what nobody answered; a mutation also raises the backend's errors.
 */
export const msGetGraphQLClient = () => ({
  query: <D = any>({ query, variables }: { query: string; variables?: Variables }) =>
    ask<D>(query, variables),

  async mutate<D = any>({ mutation, variables }: { mutation: string; variables?: Variables }) {
    const result = await ask<D>(mutation, variables);
    if (result.errors?.length) throw raised(result);
    return result;
  },

  /** Asks for each one who subscribes, and tells them the data alone. */
  watchQuery: <D = any>({ query, variables }: { query: string; variables?: Variables }) => ({
    subscribe(tell: (result: { data?: D }) => void, fail: (error: Error) => void = () => {}) {
      let isWatched = true;
      ask<D>(query, variables).then(
        ({ data }) => isWatched && tell({ data }),
        error => isWatched && fail(error),
      );
      return { unsubscribe: () => void (isWatched = false) };
    },
  }),
});
