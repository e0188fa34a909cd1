import { at } from './at';
import type { HttpReply } from './http';

/**
 * The REST services answer in snake case, the screens read the shapes of the GraphQL backend. Entries say how one
 * becomes the other: "ID:id" names the member and the path of its value, "created_at" alone makes `createdAt`.
 */
export type MappingEntries = readonly string[];

type Mapped = Record<string, any>;

const wordsOf = (name: string) => name.match(/[A-Z]+(?![a-z])|[A-Z]?[a-z]+|\d+/g) ?? [];

const camelCase = (name: string) =>
  wordsOf(name)
    .map(word => word.toLowerCase())
    .map((word, i) => (i ? word[0].toUpperCase() + word.slice(1) : word))
    .join('');

const build = (entries: MappingEntries, read: (path: string) => unknown, nameOf = camelCase): Mapped =>
  Object.fromEntries(
    entries.map(entry => {
      const [target, source] = entry.split(':');
      return source === undefined ? [nameOf(entry), read(entry)] : [target, read(source)];
    }),
  );

export function retrieveObjectMapper(source: any, entries: MappingEntries): Mapped;
export function retrieveObjectMapper(source?: any, entries?: MappingEntries | null): Mapped | undefined;
export function retrieveObjectMapper(source: any = {}, entries: MappingEntries | null = []) {
  return entries ? build(entries, path => at(source, path)) : undefined;
}

/** Maps the element of a list, or of a record keyed by id, that has the id; null when none has. */
export function retrieveDataMapper(
  collection: any,
  id: unknown,
  entries: MappingEntries = [],
  idKey = 'id',
): Mapped | null {
  const element = Array.isArray(collection)
    ? collection.find(one => one?.[idKey] === id)
    : collection?.[id as string];
  if (!element) return null;
  return build(
    entries,
    name => element[name],
    name => (name === 'id' ? 'ID' : camelCase(name)),
  );
}

export const getTotalCountPath = (prefix = 'data') => `${prefix}.totalCount`;
export const getConstantPath = (path: string) => path;
export const fetchData = (key: string, reply: any) => reply?.data?.[key]?.data;

const CHILD = ['ID:id', 'firstname', 'lastname', 'image_key', 'birth_certificate'];
const PARENT = ['ID:id', 'firstname', 'lastname', 'identification_no'];
const CHECK_IN_OUT = [
  'ID:id',
  'type:type_string',
  'date',
  'time',
  'remarks',
  'status:status_string',
  'source:source_string',
  'created_by',
];

type Reply = Pick<HttpReply, 'data'> | null | undefined;
const payload = (reply: Reply) => reply?.data?.data;

/** The children of a parent, put together from the answers of three services. What is missing is empty. */
export function transformFindChildrenByParent(
  children: Reply,
  levels?: Reply,
  levelAt?: Reply,
  classAt?: Reply,
  relations?: Reply,
  checkInOuts?: Reply,
) {
  const labelled = (reply: Reply, id: number, name: string) => {
    const found = retrieveDataMapper(payload(reply), id, ['id', 'label']);
    return found ? { [name]: found } : {};
  };
  const data = (payload(children) ?? []).map((child: any) => {
    const { id } = child;
    const checks = checkInOuts?.data?.[id];
    return {
      ...retrieveObjectMapper(child, CHILD),
      imageKeyPresignedURL: child.image_key_presigned_url ?? '',
      currentLevel: retrieveDataMapper(payload(levels), id, ['id', 'fk_centre'], 'fk_child') ?? {},
      childClassAt: labelled(classAt, id, 'class'),
      childLevelAt: labelled(levelAt, id, 'level'),
      childRelations: { data: relationsOf(payload(relations)?.[id]) },
      checkInOuts: {
        totalCount: checks?.totalCount ?? 0,
        data: (checks?.data ?? []).map((check: any) => retrieveObjectMapper(check, CHECK_IN_OUT)),
      },
    };
  });
  return { data: { findAllChildrenByParent: { data } } };
}

const relationsOf = (entry: any) =>
  (entry?.child_relation?.data ?? []).flatMap((relation: any) => {
    const parent = entry.parent?.data?.find((one: any) => one.id === relation.fk_parent);
    return parent ? [{ ID: relation.id, parent: retrieveObjectMapper(parent, PARENT) }] : [];
  });
