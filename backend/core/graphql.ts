/*
 * Builds a single GraphQL schema from what the domains contribute and serves it through Yoga. Root
 * resolvers are wrapped first, so a caller with a refusal gets that error before any domain code
 * runs; the finished schema then passes through `allowNulls`, which wraps the fields once more. At
 * request time a plugin checks the variables before execution begins.
 */
import { GraphQLError, type ExecutionArgs } from 'graphql';
import { createSchema, createYoga, type Plugin } from 'graphql-yoga';
import { domains } from './domains';
import { allowNulls } from './nulls';
import type { Caller, Resolver } from './types';

const scalars = `
  scalar Datetime
  scalar FilterOnField
  scalar NullString
  scalar NullTime
  scalar Upload
  input Pagination { page: Int, perPage: Int, sort: [String!] }
  type UploadInfo { Url: String!, Key: String!, Filename: String }
  type Query
  type Mutation
`;

/**
 * Holds bare field names, so a listed name is open under both `Query` and `Mutation`.
 */
const open = new Set(domains.flatMap(domain => domain.open ?? []));

const guarded = (name: string, resolve: Resolver): Resolver =>
  open.has(name)
    ? resolve
    : (parent, args, caller) => {
        // `me` is undefined for a refused caller; throwing here lets guarded resolvers use it
        // unchecked.
        if (caller.refused) throw caller.refused;
        return resolve(parent, args, caller);
      };

/**
 * Only root fields need the guard, since deeper fields are reached through a root field.
 */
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

const bare = createSchema<any>({
  typeDefs: [scalars, ...domains.flatMap(domain => domain.typeDefs ?? [])],
  resolvers: domains.map(domain => guardRoots(domain.resolvers)),
});

/** Who the parent is, and all that is asked before a sign-in, has an answer in every world. */
export const schema = allowNulls(bare, new Set([...open, 'me']));

/** A variable that its document doesn't declare would be dropped, and the change made without it. */
const refuseUndeclared: Plugin = {
  onExecute({ args, setResultAndStopExecution }) {
    const { document, variableValues } = args as ExecutionArgs;
    const declared = document.definitions.flatMap(part =>
      part.kind === 'OperationDefinition' ? (part.variableDefinitions ?? []) : [],
    );
    // With `query($id: Int!)` and the variables `{id: 1, extra: 2}`, this yields one error, for
    // `$extra`.
    const errors = Object.keys(variableValues ?? {})
      .filter(name => !declared.some(({ variable }) => variable.name.value === name))
      .map(name => new GraphQLError(`The document doesn't declare the variable "$${name}"`));
    // Setting the result skips execution altogether, so no resolver of a mutation has run.
    if (errors.length) setResultAndStopExecution({ errors });
  },
};

/** The answer to one request; who asks is known already. */
export const yoga = createYoga<Caller>({
  schema,
  plugins: [refuseUndeclared],
  graphqlEndpoint: '/api/common',
  maskedErrors: false,
  logging: false,
  cors: false,
  landingPage: false,
});
