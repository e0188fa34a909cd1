import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Data, Person } from './types';
import { present } from './time';

/** An answer that the app acts upon: by its message, or by its `errorCode`. */
export const refusal = (message: string, errorCode?: string) =>
  new GraphQLError(message, { extensions: { code: errorCode ?? 'BAD_REQUEST', errorCode } });

/** The account behind an e-mail and its password. */
export function signIn(data: Data, { email, password }: { email: string; password: string }): Person {
  const person = Object.values(data.people).find(
    each => each.email.toLowerCase() === email.trim().toLowerCase(),
  );
  if (!person) throw refusal('This user does not exist.');
  if (person.password !== password) throw refusal('incorrect password');
  return person;
}

/** A token for this person. One that came by an Omnigate account ends with that tie. */
export function issueToken(data: Data, person: Person, omnigateUID?: string): string {
  const token = randomUUID();
  data.tokens[token] = { person: person.ID, omnigateUID };
  return token;
}

/** Who stands behind an Authorization header, or why nobody does. */
export function identify(data: Data, authorization?: string | null): Person | GraphQLError {
  const token = authorization?.replace(/^Bearer /, '');
  if (!token) return refusal('unauthorized');
  const issued = Object.hasOwn(data.tokens, token) ? data.tokens[token] : undefined;
  const expired = issued?.expiresAt && new Date(issued.expiresAt) <= present();
  const person = issued && data.people[issued.person];
  if (expired || !person) return refusal('invalid or expired token');
  if (issued.omnigateUID && issued.omnigateUID !== person.omnigateUID)
    return refusal('unauthorised', 'ERR_UNAUTHORISED_OMNIGATE_ASSOCIATION_DELETED');
  return person;
}
