/** A list as every query answers it. */
export const listOf = <T>(data: T[]) => ({ totalCount: data.length, data });

export function paged<T>(all: T[], { page, perPage }: { page?: unknown; perPage?: unknown } = {}) {
  const size = Number(perPage) || all.length;
  const start = ((Number(page) || 1) - 1) * size;
  return { totalCount: all.length, data: all.slice(start, start + size) };
}

const comparisons: Record<string, (value: any, wanted: any) => boolean> = {
  eq: (value, wanted) => String(value) === String(wanted),
  gte: (value, wanted) => String(value) >= String(wanted),
  lte: (value, wanted) => String(value) <= String(wanted),
};

/**
 * The backend's filter on one field: a plain value, a list of values, or conditions such as
 * `[{gte: …}, {lte: …}]`, which must all hold. Nothing given lets everything through.
 */
export function passes(value: unknown, filter: unknown): boolean {
  if (filter === undefined || filter === null) return true;
  const wanted = Array.isArray(filter) ? filter : [filter];
  if (!wanted.some(entry => typeof entry === 'object' && entry))
    return wanted.length === 0 || wanted.some(entry => String(entry) === String(value));
  return wanted.every(entry =>
    Object.entries(entry ?? {}).every(([name, limit]) => comparisons[name]?.(value, limit) ?? false),
  );
}

/** The id of a new record. */
export const nextId = (records: Record<string, unknown>) =>
  Math.max(0, ...Object.keys(records).map(Number)) + 1;

const snake = (name: string) =>
  name
    .replace(/(URL|ID)$/, end => end.charAt(0) + end.slice(1).toLowerCase())
    .replace(/[A-Z]/g, '_$&')
    .toLowerCase()
    .replace(/^_/, '');

/** A record as the services write it: `imageKey` is `image_key`, `ID` is `id`. */
export const serviceForm = (record: object): Record<string, any> =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [snake(name), value]));

export const mapBy = <T extends string | number, V>(
  ids: T[] = [],
  valueOf: (id: T) => V,
): Record<string, V> => Object.fromEntries(ids.map(id => [id, valueOf(id)]));
