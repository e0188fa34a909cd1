import type { ServiceClient } from '../../../core/service';

interface ServicePage<Entry> {
  totalCount: number;
  data: Entry[];
}

/** One page of a list. An answer without a list is an empty one, or where `isSure` only if it says so itself. */
export async function askPage<Entry>(
  client: ServiceClient,
  path: string,
  isSure = false,
): Promise<ServicePage<Entry>> {
  const { totalCount, data } = (await client.get(path)).data ?? {};
  if (isSure && !data && totalCount !== 0) throw new Error('defaultError');
  return { totalCount: totalCount ?? 0, data: data ?? [] };
}

const MOST_AT_ONCE = 8;

/**
 * The first page, and then several at once until it is enough, or the whole list: a parent waits for each round, not for
 * each page.
 */
export async function askPages<Entry>(
  ask: (page: number) => Promise<ServicePage<Entry>>,
  isEnough: (entries: Entry[]) => boolean = () => false,
  from = 1,
) {
  const entries: Entry[] = [];
  for (let page = from, count = 1; ;) {
    const pages = await Promise.all(Array.from({ length: count }, (_, index) => ask(page + index)));
    entries.push(...pages.flatMap(({ data }) => data));
    const [{ totalCount, data }] = pages;
    const isWhole = entries.length >= totalCount;
    if (isWhole || pages.some(each => !each.data.length) || isEnough(entries)) return { entries, isWhole };
    page += count;
    count = Math.min(Math.ceil((totalCount - entries.length) / data.length), count * 4, MOST_AT_ONCE);
  }
}
