/*
 * Loads three lists of roasts as one cached entry; only the general feed goes on with later pages,
 * as its cursor is the only one kept.
 */
import { useLoad } from '@/core/cache/useLoad';
import { useWanted } from '@/feed/controls/usePostGate';
import { useLaterPages } from '@/ui/usePages';
import { BuzzApi } from '../BuzzApi';

async function firstRoasts() {
  // If one of the three requests fails, the whole load does, so no entry is ever half filled.
  const [day, friends, feed] = await Promise.all([BuzzApi.roasts('day'), BuzzApi.roasts('friends'), BuzzApi.roasts()]);
  return { rotd: day.items[0] ?? null, friends: friends.items, feed: feed.items, next: feed.next };
}

/** The roasts about Buzz pages: that of the day, those of friends, and all of them. */
export function useRoasts() {
  const { data, refresh, loading } = useLoad('buzz:roasts', firstRoasts);
  const { items, more, next } = useLaterPages({ list: data, next: data?.next, load: (cursor) => BuzzApi.roasts(null, cursor) });
  const friends = useWanted(data?.friends ?? []);
  return { rotd: data?.rotd, friends, feed: [...(data?.feed ?? []), ...items], refresh, loading, more, ended: next === null };
}
