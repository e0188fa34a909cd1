import { Failure, request } from '../core/graphql';
import { makeClient } from './graphqlClient';
import { retrieveAsyncStorage } from '../core/storage';
import type { GraphQLResult } from '../core/types';

type Variables = Record<string, unknown>;

/** Fields that a REST service is to answer. Its address would have to come from the build, and none has one. */
const isForRest = (document: string) => /@rest\b/.test(document);

async function ask(document: string, variables?: Variables): Promise<GraphQLResult> {
  if (isForRest(document)) throw new Error('No REST service is set up (MS_API_URL): nothing was sent');
  const token = await retrieveAsyncStorage('authToken');
  // Whoever uses this client counts on its repeating everything, changes too.
  const answer = await request({ params: { query: document, variables }, isRepeatable: true }, token, {});
  if (answer instanceof Failure) throw answer;
  return answer;
}

/** A client for the services: it sends the token alone, and repeats whatever nobody answered. */
export const msGetGraphQLClient = () => makeClient(ask);
