import { useLoad } from '@/core/cache/useLoad';
import { BuzzApi, type BuzzTab } from '../BuzzApi';
import { useMorePages } from './useMorePages';

/** One tab's sections, and the pages that come as the reader scrolls on. */
export function useBoard(tab: BuzzTab) {
  const { data, error, refresh, refreshing, reload } = useLoad(`buzz:home:${tab}`, () => BuzzApi.home(tab));
  const { items, more, ended } = useMorePages(data, async (cursor) => {
    const { sections, next } = await BuzzApi.home(tab, cursor);
    return { items: sections.flatMap((section) => (section.kind === 'trending_hashtags' ? [] : section.items)), next };
  });
  return { data, error, refresh, refreshing, reload, moreCards: items, more, ended };
}
