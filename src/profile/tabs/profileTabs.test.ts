/*
 * Runs the tab store against mocked Api calls and the response cache, and checks both the state it
 * ends in and the requests it made. The cache outlives a single test, so it is cleared before each
 * one; otherwise a page stored for 'joel' would make the next store start out loaded. Several
 * tests turn on a request that must not happen.
 */
import { clearCache, peekCache, putCache } from '@/core/cache/responseCache';
import { toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { prefetchProfile } from '@/core/session/warmUp';
import { createProfileTabs, pageKey } from './profileTabs';

/**
 * The posts loader sends the last post's `created_at` as its cursor, so 'at b' in a recorded call
 * means "after b".
 */
const posts = (...ids: string[]) => ids.map((id) => toPost({ id, created_at: `at ${id}` }));
const asked = jest.spyOn(Api, 'userPosts');
beforeEach(() => {
  // Also drops answers that were queued but not used, not just the recorded calls.
  asked.mockReset();
  clearCache();
});

const shown = ({ store }: ReturnType<typeof createProfileTabs>) => {
  const { posts: list, ...rest } = store.getState().posts;
  return { ids: list.map(({ id }) => id), ...rest };
};

test('posts come page by page, each once, until a page is empty', async () => {
  const tabs = createProfileTabs('joel');
  // 'b' is on both pages, to show that a repeated post is added only once.
  for (const page of [['c', 'b'], ['b', 'a'], []]) asked.mockResolvedValueOnce({ posts: posts(...page) });
  // The second call finds the tab under way and returns without a request.
  await Promise.all([tabs.load('posts', 'first'), tabs.load('posts', 'first')]);
  // Only the first two of these ask. The second gets the empty page that sets `end`, and the other
  // two stop there.
  for (let i = 0; i < 4; i += 1) await tabs.load('posts', 'more');
  expect(shown(tabs)).toMatchObject({ ids: ['c', 'b', 'a'], end: true, loading: false });
  expect(asked.mock.calls).toEqual([['joel', undefined], ['joel', 'at b'], ['joel', 'at a']]);
  // Two and not three, because later pages are never put into the cache.
  expect(peekCache<{ posts: unknown[] }>(pageKey('joel', 'posts'))?.posts).toHaveLength(2);
});

test('stored posts stay when they cannot be refreshed; a failed first page waits to be asked again', async () => {
  putCache(pageKey('joel', 'posts'), { posts: posts('a'), tiles: [], next: null, end: false });
  asked.mockRejectedValue(new Error('No signal'));
  const stored = createProfileTabs('joel');
  // Not awaited yet, so that the next line sees the state during the refresh: the stored posts
  // stay and `loading` remains false.
  const refresh = stored.load('posts', 'first');
  expect(shown(stored)).toMatchObject({ ids: ['a'], loading: false });
  await refresh;
  await stored.load('posts', 'first');
  expect(shown(stored)).toMatchObject({ ids: ['a'], error: null });

  const empty = createProfileTabs('meher');
  await empty.load('posts', 'first');
  // A tab that shows an error ignores `first`; only `reload` or a retry asks again.
  await empty.load('posts', 'first');
  expect(shown(empty)).toMatchObject({ error: 'No signal', loaded: false });
  // One request for joel's refresh and one for meher's first page; the repeated loads added none.
  expect(asked).toHaveBeenCalledTimes(2);
  asked.mockResolvedValue({ posts: posts('m') });
  await empty.load('posts', 'reload');
  expect(shown(empty)).toMatchObject({ ids: ['m'], error: null });
});

test('trying again also works on a list that was there to its end', async () => {
  const tabs = createProfileTabs('joel');
  asked.mockResolvedValueOnce({ posts: posts('a') }).mockResolvedValueOnce({ posts: [] });
  await tabs.load('posts', 'first');
  await tabs.load('posts', 'more');
  asked.mockRejectedValueOnce(new Error('No signal')).mockResolvedValueOnce({ posts: posts('b', 'a') });
  await tabs.load('posts', 'reload');
  // Left open on purpose. An unasked retry keeps the old error on show while its request runs.
  const again = tabs.retry('posts', true);
  expect(shown(tabs)).toMatchObject({ ids: ['a'], error: 'No signal', loading: false });
  // The press joins the retry under way: it switches the tab to loading but sends nothing, so the
  // one queued answer serves both.
  void tabs.retry('posts');
  expect(shown(tabs)).toMatchObject({ error: null, loading: true });
  await again;
  expect(shown(tabs)).toMatchObject({ ids: ['b', 'a'], error: null, loading: false });
});

test('a page that was warmed before it opened asks nothing itself', async () => {
  jest.spyOn(Api, 'user').mockRejectedValue(new Error());
  asked.mockResolvedValue({ posts: posts('a') });
  prefetchProfile('joel');
  // Nothing has been awaited since the warm-up began, so this load has to share its open request,
  // while `after` starts from the stored page.
  const during = createProfileTabs('joel');
  await during.load('posts', 'first');
  const after = createProfileTabs('joel');
  await after.load('posts', 'first');
  expect([shown(during).ids, shown(after).ids]).toEqual([['a'], ['a']]);
  expect(asked).toHaveBeenCalledTimes(1);
});

test('the same post stands for itself and for whoever reroasted it', async () => {
  const [post] = posts('a');
  const by = (username: string) => ({ ...post!, reroast_by: { username, at: '' } }) as never;
  // Four entries with one post id, of which three remain: the plain post, joel's reroast and
  // zoya's. Only joel's second is a repeat.
  jest.spyOn(Api, 'userReroasts').mockResolvedValue({ posts: [post!, by('joel'), by('joel'), by('zoya')], next: null });
  const tabs = createProfileTabs('joel');
  await tabs.load('reroasts', 'first');
  expect(tabs.store.getState().reroasts).toMatchObject({ posts: { length: 3 }, end: true });
});
