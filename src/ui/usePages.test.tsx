/*
 * Drives the paging hook with a loader whose promises are settled by hand, so that a page can
 * fail, arrive or come too late in a chosen order. Each request is logged with its cursor and its
 * own `answer` and `fail`, and the tests compare that log with what the hook returns.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useLaterPages } from './usePages';

/**
 * Gives a new object on each call, which the hook takes for another list even when the cursor is
 * the same.
 */
const first = (next: string) => ({ next });

function setUp() {
  const asked: { next: string; answer: (items: string[], after: string | null) => Promise<void>; fail: () => Promise<void> }[] = [];
  const failed = jest.fn();
  const load = (next: string) =>
    new Promise<{ items: string[]; next: string | null }>((resolve, reject) =>
      asked.push({
        next,
        answer: (items, after) => act(async () => resolve({ items, next: after })),
        fail: () => act(async () => reject(new Error('no'))),
      }),
    );
  const show = (list: { next: string }) => renderHook((page: { next: string }) => useLaterPages({ list: page, next: page.next, load, failed }), { initialProps: list });
  return { asked, failed, show };
}

test('pages come one at a time until there are no more', async () => {
  const { asked, failed, show } = setUp();
  const { result } = await show(first('a'));
  const more = () => act(async () => void result.current.more());
  await more();
  // The first request for "a" is still open, so this one is turned away.
  await more();
  expect([asked.length, result.current.loading]).toEqual([1, true]);
  await asked[0]!.fail();
  expect([failed.mock.calls.length, result.current.loading, result.current.next]).toEqual([1, false, 'a']);
  await more();
  await asked[1]!.answer(['1', '2'], 'b');
  await more();
  await asked[2]!.answer(['3'], null);
  await more();
  expect(asked.map(({ next }) => next)).toEqual(['a', 'a', 'b']);
  expect(result.current).toMatchObject({ items: ['1', '2', '3'], next: null, loading: false, error: null });
});

test('a page that belongs to the list from before a refresh is dropped', async () => {
  const { asked, show } = setUp();
  const { result, rerender } = await show(first('a'));
  await act(async () => void result.current.more());
  await rerender(first('a'));
  expect(result.current.loading).toBe(false);
  await act(async () => void result.current.more());
  // The old page arrives while the new list waits for its own, and must not get into it.
  await asked[0]!.answer(['old'], 'b');
  await asked[1]!.answer(['new'], null);
  expect(result.current.items).toEqual(['new']);
});
