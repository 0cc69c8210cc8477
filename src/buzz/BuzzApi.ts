import { list, num, str } from '@/core/records/readers';
import { getWith, post, remove } from '@/core/rest/calls';
import { type BuzzCardData, toCards } from './buzzRecords';
import { buzzFollowPath, buzzInterestsPath } from './buzzRoutes';

export interface InterestGroup {
  label: string;
  items: BuzzCardData[];
}

/** The requests of Buzz. Each rejects with an `ApiError`. */
export const BuzzApi = {
  async follow(slug: string, on: boolean): Promise<{ following: boolean; followers: number }> {
    const path = buzzFollowPath(slug);
    const { following, followers } = await (on ? post(path) : remove(path));
    return { following: following === true, followers: Math.max(0, num(followers)) };
  },

  /** Pages for somebody who likes these topics. */
  async interestSuggest(topics: readonly string[], college?: string | null): Promise<InterestGroup[]> {
    const { groups } = await getWith(buzzInterestsPath(), { topics: topics.join(','), college });
    return list(groups, (raw) => ({ label: str(raw.label), items: toCards(raw.items) })).filter(({ items }) => items.length > 0);
  },
};
