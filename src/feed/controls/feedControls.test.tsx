/*
 * Checks the optimistic feed controls against a fake server whose answers the tests hold back, so
 * they choose the order in which requests end. Unless a test queues an answer of its own, a hide
 * or mute call lands in `requests` in call order and is failed by index. What the user would see
 * is read as a row of gates for three posts, two by one author and one by another. Fake timers
 * drive the undo window, and the sign-out resets empty the shared store before each test.
 */
import { peekCache, seed } from '@/core/cache/responseCache';
import { toPost } from '@/core/records/post';
import { ApiError } from '@/core/rest/ApiError';
import { nextSessionEpoch } from '@/core/session/epoch';
import { runSignOutResets } from '@/core/session/signOutResets';
import { useToasts } from '@/ui/layers/toastStore';
import { gateFor, visiblePosts } from './feedControlRules';
import { getControls, hidePost, muteUser, undo, UNDO_MS, unhidePost, unmuteUser } from './feedControls';
import { FeedControlsApi } from './FeedControlsApi';

const post = (id: string, user_id = 'u') => toPost({ id, user_id, username: 'asha' });
const [a, b, other] = [post('a'), post('b'), post('c', 'someone')];
const gates = (surface = 'feed') => [a, b, other].map((each) => gateFor(getControls(), each, surface));

const requests: { on: boolean; fail: () => void }[] = [];
/**
 * The promise stays pending until fail() is called and has no way to succeed, so a test that needs
 * a success queues a resolved value instead.
 */
const asked = (_id: string, on: boolean) =>
  new Promise<void>((_resolve, reject) => requests.push({ on, fail: () => reject(new Error('Offline.')) }));
const hide = jest.spyOn(FeedControlsApi, 'hide').mockImplementation(asked);
const mute = jest.spyOn(FeedControlsApi, 'mute').mockImplementation(asked);
/**
 * Advancing by zero lets promise callbacks run without using up any of the undo window.
 */
const settled = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  runSignOutResets();
  requests.length = 0;
  hide.mockClear();
});
afterEach(() => jest.useRealTimers());

test('a hidden post can be had back for a while, then it is gone', async () => {
  void hidePost(a);
  void hidePost(b);
  expect(gates()).toEqual(['placeholder:hide', 'placeholder:hide', 'show']);
  void undo('hide', b);
  await jest.advanceTimersByTimeAsync(UNDO_MS);
  // The undo stopped the timer of b, so only a folds, from its "Undo" line to nothing.
  expect(gates()).toEqual(['gone', 'show', 'show']);
  expect(gates('archive')).toEqual(['show', 'show', 'show']);
  expect(visiblePosts([a, b], getControls(), 'feed')).toEqual([b]);
  expect(hide.mock.calls).toEqual([['a', true], ['b', true], ['b', false]]);
});

test('a feed that is stored for the next start has nothing of what was hidden or muted, unless the server refused', async () => {
  seed('feed:all', { posts: [a, b, other] });
  hide.mockResolvedValueOnce();
  void hidePost(other);
  await jest.advanceTimersByTimeAsync(UNDO_MS);
  expect(peekCache('feed:all')).toEqual({ posts: [a, b] });
  void muteUser(b);
  await jest.advanceTimersByTimeAsync(UNDO_MS);
  // The fold came while this request was still under way, so the stored feed was left alone and
  // the refusal finds it whole.
  requests[0]!.fail();
  await settled();
  expect(peekCache('feed:all')).toEqual({ posts: [a, b] });
  mute.mockResolvedValueOnce();
  void muteUser(b);
  // The server has agreed by now, but with one millisecond left to undo, the author's posts must
  // still be stored.
  await jest.advanceTimersByTimeAsync(UNDO_MS - 1);
  expect(peekCache('feed:all')).toEqual({ posts: [a, b] });
  await jest.advanceTimersByTimeAsync(1);
  expect(peekCache('feed:all')).toEqual({ posts: [] });
});

test('muting takes away all of the author, in feeds only', async () => {
  void muteUser(b);
  expect(gates()).toEqual(['gone', 'placeholder:mute', 'show']);
  expect(gates('profile')).toEqual(['show', 'show', 'show']);
  requests[0]!.fail();
  await settled();
  expect(gates()).toEqual(['show', 'show', 'show']);
});

test('a failure puts back its own post, unless something newer was done with it', async () => {
  void hidePost(a);
  void hidePost(b);
  requests[0]!.fail();
  await settled();
  expect(gates()).toEqual(['show', 'placeholder:hide', 'show']);

  void undo('hide', b);
  requests[2]!.fail();
  await settled();
  expect(gates()).toEqual(['show', 'placeholder:hide', 'show']);
  expect(useToasts.getState().list.at(-1)?.text).toBe('Offline.');

  void undo('hide', b);
  // Index 1 is the first hide of b, and 2 and 3 are its undos. This failure belongs to an older
  // step, so it must not bring the placeholder back.
  requests[1]!.fail();
  await settled();
  expect(gates()).toEqual(['show', 'show', 'show']);
});

test('somebody whom the server still mutes stays muted', async () => {
  void muteUser(b);
  const unmuting = unmuteUser('u');
  requests[1]!.fail();
  await expect(unmuting).rejects.toThrow('Offline.');
  expect(gates()).toEqual(['gone', 'placeholder:mute', 'show']);
});

test('a post is back once the server shows it again, however it was put aside', async () => {
  hide.mockResolvedValue();
  const notInterested = jest.spyOn(FeedControlsApi, 'notInterested');
  notInterested.mockRejectedValueOnce(new ApiError(404, 'Not there.')).mockRejectedValueOnce(new ApiError(0, 'Offline.'));
  await expect(unhidePost('a')).resolves.toBeUndefined();
  await expect(unhidePost('a')).rejects.toThrow('Offline.');
  // mockClear empties the recorded calls but keeps the implementation, so the pending one has to
  // be put back for later tests.
  hide.mockImplementation(asked);
});

test('nothing of it reaches the next user', async () => {
  void hidePost(a);
  void undo('hide', a);
  // The epoch moves on before the requests fail, so their failures belong to a session that has
  // ended.
  nextSessionEpoch();
  runSignOutResets();
  requests.forEach(({ fail }) => fail());
  await jest.advanceTimersByTimeAsync(UNDO_MS);
  expect(getControls().posts.size).toBe(0);
});
