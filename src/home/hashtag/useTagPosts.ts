import { useLoad } from '@/core/cache/useLoad';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { tagKey } from '@/nav/prepare';
import { useLaterPages } from '@/ui/usePages';

const FULL_PAGE = 20;
/** A page that isn't full is the last one. */
const after = (page: readonly Post[]): string | null => (page.length >= FULL_PAGE ? page.at(-1)!.created_at : null);

/** The posts of a hashtag, newest first. The first page comes through the cache, the others are for this visit only. */
export function useTagPosts(hashtag: string) {
  const first = useLoad(tagKey(hashtag), () => Api.feed({ hashtag }));
  const top = first.data?.posts;
  const { items, next, more, loading, change } = useLaterPages({
    // They go on from its last post; what changes above that leaves them as they are.
    list: `${hashtag}:${top?.at(-1)?.id}`,
    next: top && after(top),
    load: async (before) => {
      const { posts } = await Api.feed({ hashtag, before });
      return { items: posts, next: after(posts) };
    },
  });
  const known = new Set(top?.map(({ id }) => id));
  const posts = top && [...top, ...items.filter(({ id }) => !known.has(id) && known.add(id))];
  const refresh = async () => {
    if (await first.refresh()) change(null);
  };
  return { first: { ...first, refresh }, posts, more: next !== null, loadMore: more, loadingMore: loading };
}
