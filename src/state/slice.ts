import type { Action, Creator, Owner, RequestMark } from '../core/action';
import type { GraphQLResult, Listed } from '../core/types';

/** One member of the store: what it starts as, and what each type of action makes of it. */
export interface Slice<S = any> {
  initial: S;
  on: Record<string, (held: S, action: any) => S>;
  /** What the device keeps of it: all of it unless said, nothing when false. */
  stored?: false | ((held: S) => unknown);
  /** What belongs to the active child and goes when another one is chosen: everything, or the members named. */
  ofChild?: true | (keyof S)[];
}

type Case<S> = [type: string, change: (held: S, action: any) => S];

export const slice = <S>({ on = [], ...rest }: Omit<Slice<S>, 'on'> & { on?: Case<S>[] }): Slice<S> => ({
  ...rest,
  on: Object.fromEntries(on),
});

/** What a change may answer. TypeScript lets more members pass, so a misspelt one has to be forbidden. */
type Exactly<S, Answer> = Answer & { [Unknown in Exclude<keyof Answer, keyof S>]: never };

/** What an action makes of the slice; the creator says which fields it brings. */
export const on = <S, Fields, Answer extends S>(
  { type }: Creator<Fields>,
  change: (held: S, action: Action & Fields) => Exactly<S, Answer>,
): Case<S> => [type, change];

/** Whose data an action brings, for the record that keeps it. */
export const ownerOf = (request?: RequestMark) => request?.owner && { owner: request.owner };

export const firstOfEach = <T>(list: T[], id: (entry: T) => unknown): T[] => {
  const seen = new Set();
  return list.filter(entry => !seen.has(id(entry)) && seen.add(id(entry)));
};

export interface List<T> {
  data?: T[];
  /** Whose entries they are, and what else they were asked for with. */
  owner?: Owner;
}

interface Page<T> {
  entries?: T[];
  page?: number;
  request?: RequestMark;
}

const append = <T>(held: T[], more: T[]) => [...held, ...more];

/** A list with one more page. The first page starts it anew; so does a page that belongs to somebody else. */
export function withPage<T>(
  held: List<T> | undefined,
  { entries, page = 1, request }: Page<T>,
  join: (held: T[], more: T[]) => T[] = append,
): List<T> {
  const owner = ownerOf(request);
  const continues = page > 1 && (!owner || JSON.stringify(owner.owner) === JSON.stringify(held?.owner));
  return { data: continues ? join(held?.data ?? [], entries ?? []) : (entries ?? []), ...owner };
}

/** An action that brings the answer to one query; none when the request layer has sent the parent elsewhere. */
export interface Reply<Query extends string, Data> {
  value?: GraphQLResult<{ [Name in Query]?: Data }> | false;
}

/** A query's whole result, as the slices of many screens keep it. */
export type Kept<Query extends string, Data> = GraphQLResult<{ [Name in Query]?: Data }> & {
  owner?: Owner;
};

/** Lets each member of the answer replace the held one. */
export const merge = <S extends object>(
  held: S,
  { value, request }: { value?: Partial<S> | false; request?: RequestMark },
): S => ({ ...held, ...value, ...ownerOf(request) });

export interface KeptPages<Query extends string, Entry> {
  data?: GraphQLResult<{ [Name in Query]?: Listed<Entry> }>;
  owner?: Owner;
}

/** Keeps a query's whole result; a later page leaves only the lengthened list of it. */
export function withResultPage<Query extends string, Entry>(
  query: Query,
  held: KeptPages<Query, Entry>,
  { value, request }: Reply<Query, Listed<Entry>> & { request?: RequestMark },
  page = 1,
): KeptPages<Query, Entry> {
  const kept = value || {};
  if (page <= 1) return { data: kept, ...ownerOf(request) };
  const entriesOf = (result?: typeof kept) => result?.data?.[query]?.data;
  const { data, ...owner } = withPage(
    { data: entriesOf(held.data), owner: held.owner },
    { entries: entriesOf(kept), page, request },
  );
  return { data: { data: { [query]: { data } } } as typeof kept, ...owner };
}
