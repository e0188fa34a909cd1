import { createSchema, createYoga } from 'graphql-yoga';
import { domains } from './domains';
import type { Caller, Resolver } from './types';

const scalars = `
  scalar Datetime
  scalar FilterOnField
  scalar NullString
  input Pagination { page: Int, perPage: Int, sort: [String!] }
  type Query
  type Mutation
`;

const open = new Set(domains.flatMap(domain => domain.open ?? []));

const guarded = (name: string, resolve: Resolver): Resolver =>
  open.has(name)
    ? resolve
    : (parent, args, caller) => {
        if (caller.refused) throw caller.refused;
        return resolve(parent, args, caller);
      };

const guardRoots = (resolvers: Record<string, any> = {}) =>
  Object.fromEntries(
    Object.entries(resolvers).map(([type, fields]) => [
      type,
      type === 'Query' || type === 'Mutation'
        ? Object.fromEntries(
            Object.entries(fields).map(([name, run]) => [name, guarded(name, run as Resolver)]),
          )
        : fields,
    ]),
  );

export const schema = createSchema<any>({
  typeDefs: [scalars, ...domains.flatMap(domain => domain.typeDefs ?? [])],
  resolvers: domains.map(domain => guardRoots(domain.resolvers)),
});

/** The answer to one request; who asks is known already. */
export const yoga = createYoga<Caller>({
  schema,
  graphqlEndpoint: '/api/common',
  maskedErrors: false,
  logging: false,
  cors: false,
  landingPage: false,
});
