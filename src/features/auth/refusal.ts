import type { GraphQLError, GraphQLFailure } from '../../core/types';

/** What the backend itself objected to; nothing when it was never reached. */
export const refusalOf = (failure: unknown): GraphQLError | undefined =>
  (failure as GraphQLFailure | undefined)?.graphQLErrors?.[0];
