import { readDate } from '../../core/dates';
import type { ClassActivity, HomeFeedList } from './types';

interface Held {
  homeFeedsV2?: HomeFeedList;
  migratedHomeFeedsV2?: HomeFeedList;
}

const times = new WeakMap<ClassActivity, number>();

/** Reading a date costs more than all the sorting, and a long feed is merged anew with each page. */
function timeOf(post: ClassActivity): number {
  const time = times.get(post) ?? (readDate(post.publishedAt).valueOf() || 0);
  times.set(post, time);
  return time;
}

/**
 * The posts to show: pinned ones first, then the newest, each once. Those of the former system count only when they
 * were asked for with the same child and filter.
 */
export function mergeHomeFeedData({ homeFeedsV2 = {}, migratedHomeFeedsV2 = {} }: Held): HomeFeedList {
  const isSameQuestion = JSON.stringify(homeFeedsV2.owner) === JSON.stringify(migratedHomeFeedsV2.owner);
  const posts = [...(homeFeedsV2.data ?? []), ...((isSameQuestion && migratedHomeFeedsV2.data) || [])];
  posts.sort((a, b) => Number(!!b.pinned) - Number(!!a.pinned) || timeOf(b) - timeOf(a));
  const seen = new Set<number>();
  return {
    data: posts.filter(({ ID }) => !seen.has(ID) && seen.add(ID)),
    lastUpdated: homeFeedsV2.lastUpdated ?? '',
  };
}
