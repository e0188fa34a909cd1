import { at } from './at';

/**
 * The REST services answer in snake case, the screens read the shapes of the GraphQL backend. Entries say how one
 * becomes the other: "ID:id" names the member and the path of its value, "created_at" alone makes `createdAt`.
 */
type MappingEntries = readonly string[];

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
