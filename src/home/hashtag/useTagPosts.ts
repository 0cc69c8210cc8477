import { useLoad } from '@/core/cache/useLoad';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { tagKey } from '@/nav/prepare';
import { useKeyedState } from '@/ui/useKeyedState';

const FULL_PAGE = 20;
const isFull = (page: readonly Post[]) => page.length >= FULL_PAGE;

/** What came below the first page. */
interface Below {
  posts: readonly Post[];
  /** Null as long as the first page tells. */
  more: boolean | null;
  loading: boolean;
}
const NOTHING: Below = { posts: [], more: null, loading: false };

/** The posts of a hashtag, newest first. The first page comes through the cache, the others are for this visit only. */
export function useTagPosts(hashtag: string) {
  const [below, setBelow] = useKeyedState(hashtag, NOTHING);
  const first = useLoad(tagKey(hashtag), async () => {
    const page = await Api.feed({ hashtag });
    setBelow(NOTHING);
    return page;
  });
  const top = first.data?.posts;
  const posts = top && [...top, ...below.posts];
  const more = below.more ?? (top !== undefined && isFull(top));

  const loadMore = async () => {
    const last = posts?.at(-1);
    if (!last || !more || below.loading) return;
    const asking: Below = { posts: below.posts, more, loading: true };
    setBelow(asking);
    const page = await Api.feed({ hashtag, before: last.created_at }).catch(() => null); // The end of the list asks again.
    const known = new Set(posts!.map(({ id }) => id));
    const found: Below = page
      ? { posts: [...below.posts, ...page.posts.filter(({ id }) => !known.has(id))], more: isFull(page.posts), loading: false }
      : { ...asking, loading: false };
    // Unless the first page has come anew.
    setBelow((now) => (now === asking ? found : now));
  };

  return { first, posts, more, loadMore, loadingMore: below.loading };
}
