import { FEED_MAX_POSTS } from '@/core/posts/postCardRules';
import { feedTime } from '@/core/posts/reroastFeed';
import type { Post } from '@/core/records/post';
import { canLoadMore, finishLoadMore, newLoadMoreGate } from '@/media/loadMoreGate';

export interface FeedPage {
  posts: Post[];
}

export type PagingStatus = 'idle' | 'loading' | 'done' | 'failed';

const without = (posts: readonly Post[], known: readonly Post[]): Post[] => {
  const ids = new Set(known.map(({ id }) => id));
  return posts.filter(({ id }) => !ids.has(id));
};

/** The page with the posts that it doesn't have yet at its end. */
export const appendPosts = <Page extends FeedPage>(page: Page, posts: readonly Post[]): Page => ({
  ...page,
  posts: [...page.posts, ...without(posts, page.posts)],
});

/** A fresh first page, continued by what stood below it: whoever reads down there keeps their place. */
export function continuedBy<Page extends FeedPage>(fresh: Page, shown: FeedPage | undefined): Page {
  const last = fresh.posts.at(-1)?.id;
  const seam = shown?.posts.findIndex(({ id }) => id === last) ?? -1;
  return seam < 0 ? fresh : appendPosts(fresh, shown!.posts.slice(seam + 1));
}

/** Loads one further page at a time, and says how that goes. */
export function createFeedPaging(show: (status: PagingStatus) => void) {
  let gate = newLoadMoreGate();
  return {
    /** The first page came anew, or it is another feed: what is still on its way no longer fits. */
    restart(): void {
      gate = newLoadMoreGate();
      show('idle');
    },
    async more(
      posts: readonly Post[],
      request: (before: string) => Promise<FeedPage>,
      append: (posts: readonly Post[]) => void,
    ): Promise<void> {
      const last = posts.at(-1);
      if (!last || gate.done) return;
      if (posts.length >= FEED_MAX_POSTS) {
        gate = { ...gate, done: true };
        return show('done');
      }
      const cursor = feedTime(last);
      if (!canLoadMore(gate, cursor, Date.now())) return;

      const asked = (gate = { ...gate, busy: true });
      show('loading');
      const page = await request(cursor).catch(() => null);
      if (gate !== asked) return;
      if (page) append(page.posts);
      gate = finishLoadMore(gate, cursor, page && without(page.posts, posts).length, Date.now());
      if (page) show(gate.done ? 'done' : 'idle');
      else show('failed');
    },
  };
}
