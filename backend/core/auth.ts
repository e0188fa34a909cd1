import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Data, Person } from './types';

/** An answer that the app acts upon: by its message, or by its `errorCode`. */
export const refusal = (message: string, errorCode?: string) =>
  new GraphQLError(message, { extensions: { code: errorCode ?? 'BAD_REQUEST', errorCode } });

export function issueToken(data: Data, person: Person): string {
  const token = randomUUID();
  data.tokens[token] = { person: person.ID };
  return token;
}

/** Who stands behind an Authorization header, or why nobody does. */
export function identify(data: Data, authorization?: string | null): Person | string {
  const token = authorization?.replace(/^Bearer /, '');
  if (!token) return 'unauthorized';
  const issued = Object.hasOwn(data.tokens, token) ? data.tokens[token] : undefined;
  const expired = issued?.expiresAt && new Date(issued.expiresAt) <= new Date();
  return (!expired && issued && data.people[issued.person]) || 'invalid or expired token';
}
