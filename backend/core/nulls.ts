import {
  defaultFieldResolver,
  getNamedType,
  type GraphQLOutputType,
  type GraphQLSchema,
  isLeafType,
  isListType,
  isNonNullType,
  isObjectType,
} from 'graphql';
import type { MiddlewareHandler } from 'hono';
import type { Caller, Data } from './types';

/**
 * What `data.nulls` takes away. "records": each record lacks what it may, the first of a list its texts and numbers, the
 * second what it refers to, the third its lists, and so on in turn. "answers": whole answers are missing.
 */
export type Nulls = 'records' | 'answers';

const kinds = ['value', 'reference', 'list'] as const;
type Kind = (typeof kinds)[number];

const isMissing = (kind: Kind, index = 0) => kinds[index % kinds.length] === kind;

const kindOf = (type: GraphQLOutputType): Kind => {
  const named = getNamedType(type);
  if (isListType(type) || (isObjectType(named) && named.getFields().data)) return 'list';
  return isLeafType(named) ? 'value' : 'reference';
};

interface Path {
  key: string | number;
  prev?: Path;
}
const placeInList = (path?: Path): number | undefined =>
  typeof path?.key === 'number' ? path.key : path && placeInList(path.prev);

/** Lets every field be null that the schema doesn't promise; the root fields in `kept` have an answer always. */
export function allowNulls(schema: GraphQLSchema, kept: Set<string>) {
  for (const type of Object.values(schema.getTypeMap())) {
    if (!isObjectType(type) || type.name.startsWith('__') || type === schema.getMutationType()) continue;
    const isRoot = type === schema.getQueryType();
    for (const [name, field] of Object.entries(type.getFields())) {
      if (isNonNullType(field.type) || (isRoot && kept.has(name))) continue;
      const resolve = field.resolve ?? defaultFieldResolver;
      const kind = kindOf(field.type);
      field.resolve = async (parent, args, caller: Caller, info) => {
        const answer = await (resolve as (...all: unknown[]) => unknown)(parent, args, caller, info);
        const { nulls } = caller.data;
        const isGone = isRoot
          ? nulls === 'answers'
          : nulls === 'records' && isMissing(kind, placeInList(info.path));
        return isGone ? null : answer;
      };
    }
  }
  return schema;
}

/** Whether a write went well is no part of a record. */
const always = ['id', 'value', 'is_valid'];

function withoutRecords(value: any, index?: number): any {
  if (typeof value !== 'object' || !value) return value;
  if (Array.isArray(value)) return value.map(withoutRecords);
  const entries = Object.entries<any>(value);
  // Records by id are a list, too.
  if (entries.length && entries.every(([name]) => /^\d+$/.test(name)))
    return Object.fromEntries(entries.map(([name, each], place) => [name, withoutRecords(each, place)]));
  return Object.fromEntries(
    entries.map(([name, each]) => {
      const isRecord = typeof each === 'object' && each;
      const kind = !isRecord ? 'value' : Array.isArray(each.data ?? each) ? 'list' : 'reference';
      return [name, !always.includes(name) && isMissing(kind, index) ? null : withoutRecords(each, index)];
    }),
  );
}

/** The same for the services, which have no schema. */
export const serviceNulls =
  (dataOf: () => Data): MiddlewareHandler =>
  async (c, next) => {
    await next();
    const { nulls } = dataOf();
    if (!nulls || !c.res.ok || !c.res.headers.get('content-type')?.includes('json')) return;
    const body = await c.res.json();
    const emptied =
      nulls === 'records'
        ? withoutRecords(body)
        : Object.fromEntries(
            Object.entries(body).map(([name, each]) => [name, always.includes(name) ? each : null]),
          );
    c.res = c.json(emptied);
  };
