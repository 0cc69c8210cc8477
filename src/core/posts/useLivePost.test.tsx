/*
 * Exercises the hook that ties a view to the shared post store: views of one id show one stored
 * post, a change in the store reaches them, and a view whose id changes moves to the new post. The
 * store outlives a single test, so it is emptied before each one.
 */
import { act, renderHook } from '@testing-library/react-native';
import { toPost, type Post } from '../records/post';
import { clearPosts, getPost, POST_MAX, seedPost, updatePost, useLivePost } from './livePosts';

const post = (id: string, raw: object = {}): Post => toPost({ id, created_at: '2026-01-01', ...raw });

beforeEach(clearPosts);

test('every view of a post shows a change made in one of them', async () => {
  const [card, viewer] = [post('a'), post('a', { content: 'newer' })];
  const first = await renderHook(() => useLivePost('a', card));
  const second = await renderHook(() => useLivePost('a', viewer));
  // The viewer's copy came in last and replaced the card's, so the first view shows it too.
  expect([first.result.current, second.result.current]).toEqual([viewer, viewer]);
  await act(async () => updatePost('a', (stored) => ({ ...stored, reroasted: true })));
  expect([first.result.current.reroasted, second.result.current.reroasted]).toEqual([true, true]);
  // Drawing again with the old card in hand must not put it back over the newer content.
  await first.rerender({});
  expect(first.result.current.content).toBe('newer');
  await act(async () => clearPosts());
  expect(first.result.current).toBe(card);
});

test('a post that scrolls in is drawn once, although the store learns of it only then', async () => {
  const drawn = jest.fn((shown: Post) => useLivePost(shown.id, shown));
  const { result, rerender } = await renderHook(drawn, { initialProps: post('a') });
  await rerender(post('b'));
  // Two draws, one for each post: storing b causes no third.
  expect([result.current.id, getPost('b')?.id, drawn.mock.calls.length]).toEqual(['b', 'b', 2]);
});

test('a recycled row follows its new post, and lets go of the old one', async () => {
  const { result, rerender } = await renderHook(({ id }: { id: string }) => useLivePost(id), { initialProps: { id: 'a' } });
  expect(result.current).toBeUndefined();
  await act(async () => ['a', 'b'].forEach((id) => seedPost(post(id))));
  await rerender({ id: 'b' });
  expect(result.current?.id).toBe('b');
  // This many new posts push out a, which no view shows any longer, while the mounted row keeps b.
  for (let n = 0; n < POST_MAX; n++) seedPost(post(`p${n}`));
  expect([getPost('a')?.id, getPost('b')?.id]).toEqual([undefined, 'b']);
});
