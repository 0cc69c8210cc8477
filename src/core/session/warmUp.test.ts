/*
 * Checks which requests the warm-up sends and what it leaves in the response cache and among the
 * live posts. A fake fetch notes each path in asked and replies from answers, or with an empty
 * object. Cache, posts and bootstrap outlive a test, so they are cleared before each one;
 * otherwise an entry from an earlier test could hide a request.
 */
import { storage } from '@/platform/storage';
import { clearCache, isFreshCache, peekCache } from '../cache/responseCache';
import { clearPosts, getPost } from '../posts/livePosts';
import { resetBootstrap } from './bootstrapLoad';
import { nextSessionEpoch } from './epoch';
import { prefetchPost, prefetchProfile, warmAfterLogin, warmsAfterLogin } from './warmUp';

let asked: string[];
let answers: Record<string, object>;
/**
 * Moves the fake clock on by 10 ms and lets waiting promises run, so that the faked requests can
 * finish.
 */
const settled = () => jest.advanceTimersByTimeAsync(10);

beforeEach(() => {
  jest.useFakeTimers();
  clearCache();
  clearPosts();
  resetBootstrap();
  asked = [];
  answers = {};
  // expires_at counts seconds while Date.now() counts milliseconds, hence the division; the
  // session is good for another hour.
  const session = { access_token: 't', refresh_token: 'r', expires_at: Date.now() / 1000 + 3600, user: { id: 'me' } };
  storage.setItem('sb-localhost-auth-token', JSON.stringify(session));
  globalThis.fetch = (async (url: string) => {
    const { pathname } = new URL(url);
    asked.push(pathname);
    return Response.json(answers[pathname] ?? {});
  }) as typeof fetch;
});
afterAll(clearCache);

test('after sign-in only what the bootstrap lacked is fetched', async () => {
  // The bootstrap brings channels and streak but no league, so of the three start counts only the
  // league is asked for separately.
  answers['/v1/bootstrap'] = { channels: { channels: [] }, streak: { streak: 3 } };
  warmsAfterLogin('buzz:home:for_you', async () => 'buzz');
  warmAfterLogin('asha', 'me');
  await settled();
  expect(asked.toSorted()).toEqual(['/v1/bootstrap', '/v1/league', '/v1/users/asha', '/v1/users/asha/posts']);
  expect([peekCache('buzz:home:for_you'), isFreshCache('channels:all')]).toEqual(['buzz', true]);
});

test('without a user the start counts are fetched at once', () => {
  warmAfterLogin(null, null);
  return settled().then(() => expect(asked.toSorted()).toEqual(['/v1/channels', '/v1/league', '/v1/streak']));
});

test('a full first page of posts may have more behind it', async () => {
  // Twenty posts fill a page, so end is false. The other user gets 19, one short, and end is true.
  const posts = Array.from({ length: 20 }, (_, id) => ({ id: `${id}` }));
  answers = { '/v1/users/full/posts': { posts }, '/v1/users/few/posts': { posts: posts.slice(1) } };
  prefetchProfile('full');
  prefetchProfile('few');
  await settled();
  expect(['full', 'few'].map((name) => peekCache(`ptab:${name}:posts`))).toMatchObject([{ end: false }, { end: true, tiles: [], next: null }]);
});

test('a post is fetched once, with its comments, and every view of it follows', async () => {
  answers['/v1/posts/p'] = { post: { id: 'p' } };
  // An empty id is turned away before any request.
  prefetchPost('');
  prefetchPost('p');
  prefetchPost('p');
  await settled();
  expect(asked).toEqual(['/v1/posts/p', '/v1/posts/p/comments']);
  // The very same object, not a copy, is expected in both places.
  expect(getPost('p')).toBe(peekCache('post:p'));

  clearCache();
  clearPosts();
  prefetchPost('p');
  // The session changes while the request is still out, so its answer must reach neither the posts
  // nor the cache.
  nextSessionEpoch();
  await settled();
  expect([getPost('p'), peekCache('post:p')]).toEqual([undefined, undefined]);
});
