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

/** Page after page until it is enough, or the whole list; more of them at once the longer it takes. */
export async function askPages<Entry>(
  ask: (page: number) => Promise<ServicePage<Entry>>,
  isEnough: (entries: Entry[]) => boolean = () => false,
  from = 1,
) {
  const entries: Entry[] = [];
  for (let page = from, count = 1; ; page += count, count = Math.min(page - from, MOST_AT_ONCE)) {
    const pages = await Promise.all(Array.from({ length: count }, (_, index) => ask(page + index)));
    entries.push(...pages.flatMap(({ data }) => data));
    const isWhole = entries.length >= pages[0].totalCount;
    if (isWhole || pages.some(({ data }) => !data.length) || isEnough(entries)) return { entries, isWhole };
  }
}
