/*
 * Loads a tab's first page under a cache key of its own and gathers the cards of later pages apart
 * from it, in `moreCards`.
 */
import { useLoad } from '@/core/cache/useLoad';
import { useLaterPages } from '@/ui/usePages';
import { BuzzApi, type BuzzTab } from '../BuzzApi';

/** One tab's sections, and the pages that come as the reader scrolls on. */
export function useBoard(tab: BuzzTab) {
  const { data, error, refresh, refreshing, reload } = useLoad(`buzz:home:${tab}`, () => BuzzApi.home(tab));
  const { items, more, next } = useLaterPages({
    list: data,
    next: data?.next,
    load: async (cursor) => {
      const { sections, next: after } = await BuzzApi.home(tab, cursor);
      // Later sections lose their borders and become one run of cards; hashtag sections add
      // nothing to it.
      return { items: sections.flatMap((section) => (section.kind === 'trending_hashtags' ? [] : section.items)), next: after };
    },
  });
  return { data, error, refresh, refreshing, reload, moreCards: items, more, ended: next === null };
}
