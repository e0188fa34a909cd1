import type { ServiceClient } from '../../../core/service';
import { retrieveListOrObject } from '../../../core/utils';

interface ServicePage<Entry> {
  totalCount: number;
  data: Entry[];
}

export async function askPage<Entry>(client: ServiceClient, path: string): Promise<ServicePage<Entry>> {
  const reply = await client.get(path);
  return { totalCount: reply.data?.totalCount ?? 0, data: retrieveListOrObject(reply) };
}

/** Page after page until it is enough, or the whole list. */
export async function askPagesUntil<Entry>(
  client: ServiceClient,
  pathOf: (page: number) => string,
  isEnough: (entries: Entry[]) => boolean,
  from = 1,
) {
  const entries: Entry[] = [];
  for (let page = from; ; page++) {
    const { totalCount, data } = await askPage<Entry>(client, pathOf(page));
    entries.push(...data);
    const isWhole = entries.length >= totalCount;
    if (isWhole || !data.length || isEnough(entries)) return { entries, isWhole };
  }
}

/** The whole list, however many pages it takes: the first one says how many entries there are. */
export async function askAllPages<Entry>(
  client: ServiceClient,
  pathOf: (page: number) => string,
): Promise<Entry[]> {
  const first = await askPage<Entry>(client, pathOf(1));
  const perPage = first.data.length;
  const pages = perPage ? Math.ceil(first.totalCount / perPage) : 1;
  const others = await Promise.all(
    Array.from({ length: Math.max(pages - 1, 0) }, (_, index) => askPage<Entry>(client, pathOf(index + 2))),
  );
  return [first, ...others].flatMap(({ data }) => data);
}
