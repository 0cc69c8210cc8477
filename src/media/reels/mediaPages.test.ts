/*
 * Checks the media pager against scripted answers. The helper hands out the answers in the given
 * order and notes down each query, so a test can compare both the posts that come out and the
 * requests that went in. In the notes a cursor that is missing or null reads as a dash.
 */
import type { Post } from '@/core/records/post';
import type { MediaFeedQuery, PostPage } from '@/core/rest/apiPosts';
import { createMediaPages, type WantedKind } from './mediaPages';

const post = (id: string, type: 'image' | 'video') => ({ id, media: [{ type, url: id }] }) as Post;
const page = (next: string | null, ...posts: Post[]): PostPage => ({ posts, next });

/** Answers in turn; a text is a failure. */
function feed(kind: WantedKind, ...answers: (PostPage | string)[]) {
  const asked: MediaFeedQuery[] = [];
  const pages = createMediaPages({
    start: 's',
    kind,
    ask: async (query) => {
      asked.push(query);
      // A request beyond the script gets undefined, and the pager then throws when it reads its
      // posts.
      const answer = answers.shift()!;
      if (typeof answer === 'string') throw new Error(answer);
      return answer;
    },
  });
  const load = async () => (await pages.load())?.map(({ id }) => id) ?? null;
  return { pages, load, types: () => asked.map(({ type, cursor }) => `${type} ${cursor ?? '-'}`) };
}

test('keeps posts of the wanted kind and leaves out the one it was opened on', async () => {
  const { load, types } = feed('video', page('2', post('s', 'video'), post('a', 'image'), post('b', 'video')), page(null, post('c', 'video')));
  expect([await load(), await load(), await load()]).toEqual([['b'], ['c'], null]);
  // The third load asks nothing: the null cursor of the second page had ended the feed.
  expect(types()).toEqual(['video -', 'video 2']);
});

test('a first page that fails or brings nothing is asked for once more, with any kind', async () => {
  const failed = feed('video', 'down', page('2', post('b', 'video')), page(null, post('c', 'video')));
  expect([await failed.load(), await failed.load()]).toEqual([['b'], ['c']]);
  // Widening drops the cursor, and later pages stay with 'any'.
  expect(failed.types()).toEqual(['video -', 'any -', 'any 2']);
  const empty = feed('image', page(null), page('2', post('a', 'image')));
  expect([await empty.load(), empty.types()]).toEqual([['a'], ['image -', 'any -']]);
});

test('skips pages with nothing to show, three at most in one load', async () => {
  const other = post('x', 'image');
  const { load, types, pages } = feed('video', page('2', post('a', 'video')), page('3', other), page('4', other), page('5', other));
  await load();
  // An empty list, unlike null, means that the feed may still go on.
  expect(await load()).toEqual([]);
  expect(types()).toHaveLength(4);
  expect(pages.hasMore).toBe(true);
});

test('a failure later on ends it until it is resumed, and only one load runs at a time', async () => {
  const { load, pages } = feed('any', page('2', post('a', 'video')), 'down', page(null, post('b', 'video')));
  // The first call marks itself as running before it waits, so the second one returns null.
  expect(await Promise.all([load(), load()])).toEqual([['a'], null]);
  await expect(load()).rejects.toThrow('down');
  expect([pages.hasMore, await load()]).toEqual([false, null]);
  // The cursor outlives the failure: '2' is asked for again.
  pages.resume();
  expect(await load()).toEqual(['b']);
});
