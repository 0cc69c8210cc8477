/*
 * Checks how further pages of a feed are asked for, joined and refused. Ids and times are made
 * from numbers, so a cursor such as `t19` names the last post held. `setUp` plays the caller: it
 * keeps the page, stores what is appended, and records each request and status.
 */
import { type Post, toPost } from '@/core/records/post';
import { appendPosts, continuedBy, createFeedPaging, type FeedPage } from './feedPaging';

/**
 * `to` is left out: 18 to 38 gives twenty posts, the last being 37.
 */
const posts = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, i) => toPost({ id: String(from + i), created_at: `t${from + i}` }));
const idsOf = (page: FeedPage) => page.posts.map(({ id }) => id).join(' ');

function setUp(count: number) {
  let page: FeedPage = { posts: posts(0, count) };
  const asked: string[] = [];
  const statuses: string[] = [];
  const paging = createFeedPaging((status) => statuses.push(status));
  const more = (answer: () => Post[] | Promise<Post[]>) =>
    paging.more(
      page.posts,
      async (before) => {
        asked.push(before);
        return { posts: await answer() };
      },
      (added) => (page = appendPosts(page, added)),
    );
  return { paging, more, asked, statuses, length: () => page.posts.length, refresh: (next: FeedPage) => (page = next) };
}

beforeEach(() => jest.useFakeTimers({ now: 1_000_000, doNotFake: ['nextTick'] }));
afterEach(() => jest.useRealTimers());

test('pages load one at a time, without repeats, until one brings nothing new', async () => {
  const { more, asked, statuses, length } = setUp(20);
  // The second call comes while the first is under way and asks nothing. Posts 18 and 19 are
  // already held, so 18 are added, which makes 38.
  await Promise.all([more(() => posts(18, 38)), more(() => posts(18, 38))]);
  // All eight are known, so this answer ends the paging and the next call makes no request.
  await more(() => posts(30, 38));
  await more(() => posts(38, 58));
  expect(asked).toEqual(['t19', 't37']);
  expect(length()).toBe(38);
  expect(statuses).toEqual(['loading', 'idle', 'loading', 'done']);
});

test('299 posts ask once more, 300 never', async () => {
  const { more, asked, length } = setUp(299);
  // The limit is checked before asking, not after: 299 may still grow to 319, and the next call
  // stops without a request.
  await more(() => posts(299, 319));
  await more(() => posts(319, 339));
  expect([asked.length, length()]).toEqual([1, 319]);
});

test('a failure blocks the same page for two and a half seconds', async () => {
  const { more, asked, statuses } = setUp(20);
  const fail = () => Promise.reject(new Error('offline'));
  await more(fail);
  // One millisecond short of the wait, the call is refused without a status; after one more, the
  // same cursor is asked again.
  jest.advanceTimersByTime(2499);
  await more(fail);
  jest.advanceTimersByTime(1);
  await more(() => posts(20, 40));
  expect(asked).toEqual(['t19', 't19']);
  expect(statuses).toEqual(['loading', 'failed', 'loading', 'idle']);
});

test('after a refresh paging starts afresh, and an old answer leaves no gap', async () => {
  const { paging, more, asked, refresh, length } = setUp(20);
  await more(() => posts(20, 40));
  let late: (posts: Post[]) => void = () => {};
  // `more` runs without a pause up to its request, so `late` is already set when this line is
  // done.
  const open = more(() => new Promise((resolve) => (late = resolve)));
  refresh({ posts: posts(0, 20) });
  paging.restart();
  // Appended to the refreshed page, posts 40 to 59 would leave 20 to 39 missing; after the restart
  // they are dropped.
  late(posts(40, 60));
  await open;
  expect(length()).toBe(20);
  await more(() => posts(20, 40));
  expect(asked).toEqual(['t19', 't39', 't19']);
});

test('a fresh first page goes on with what stood below it', () => {
  const shown = { posts: posts(2, 9) };
  // Post 4 ends the fresh page and is found among those shown, so 5 to 8 follow it. In the next
  // case 22 isn't found, and the fresh page stands alone.
  expect(idsOf(continuedBy({ posts: posts(0, 5) }, shown))).toBe('0 1 2 3 4 5 6 7 8');
  expect(idsOf(continuedBy({ posts: posts(20, 23) }, shown))).toBe('20 21 22');
});
