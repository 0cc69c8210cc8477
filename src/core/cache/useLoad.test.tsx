import { act, renderHook } from '@testing-library/react-native';
import { ApiError } from '../rest/ApiError';
import { setNetHealth } from '../rest/netHealth';
import { clearCache, flushCacheWrites, invalidate, peekCache, seed, type Fetcher } from './responseCache';
import { useLoad } from './useLoad';

interface Props {
  name: string;
  fetcher: Fetcher<unknown>;
  reloadOn?: unknown[];
}

const show = (props: Props) =>
  renderHook(({ name, fetcher, reloadOn }: Props) => useLoad<any>(name, fetcher, reloadOn), { initialProps: props });

/** A fetcher whose answers the test gives one by one. */
function asked() {
  const waiting: { resolve: (value: unknown) => void; reject: (error: unknown) => void }[] = [];
  const fetcher = jest.fn(() => new Promise<unknown>((resolve, reject) => waiting.push({ resolve, reject })));
  return {
    fetcher,
    waiting,
    answer: (value: unknown) => act(async () => waiting.shift()!.resolve(value)),
    fail: (error: unknown) => act(async () => waiting.shift()!.reject(error)),
  };
}

beforeEach(() => clearCache());

test('nothing cached: loading, then the data', async () => {
  const server = asked();
  const { result } = await show({ name: 'shop', fetcher: server.fetcher });
  expect(result.current).toMatchObject({ data: undefined, loading: true, error: null });
  await server.answer({ n: 1 });
  expect(result.current).toMatchObject({ data: { n: 1 }, loading: false });
});

test('cached data shows at once; the same answer again changes nothing on screen', async () => {
  seed('shop', { n: 1 });
  const server = asked();
  const { result, rerender } = await show({ name: 'shop', fetcher: server.fetcher });
  expect(result.current.data).toEqual({ n: 1 });
  expect(server.fetcher).not.toHaveBeenCalled();

  await act(async () => void result.current.silent());
  const before = result.current;
  await server.answer({ n: 1 });
  expect(result.current).toBe(before);

  await rerender({ name: 'shop', fetcher: server.fetcher, reloadOn: ['Pune'] });
  expect(server.fetcher).toHaveBeenCalledTimes(1);
});

test('a failure stands beside the data until the next success', async () => {
  seed('shop', { n: 1 });
  const server = asked();
  const { result } = await show({ name: 'shop', fetcher: server.fetcher });
  await act(async () => void result.current.refresh());
  expect(result.current.refreshing).toBe(true);
  await server.fail(new Error('You look offline.'));
  expect(result.current).toMatchObject({ data: { n: 1 }, error: 'You look offline.', refreshing: false });
  await act(async () => void result.current.reload());
  expect(result.current.loading).toBe(false);
  await server.fail('odd');
  expect(result.current.error).toBe('Something went wrong');
  await act(async () => void result.current.silent());
  await server.answer({ n: 2 });
  expect(result.current).toMatchObject({ data: { n: 2 }, error: null });
});

test('another key shows its own data, and late answers of the old one stay away', async () => {
  const server = asked();
  const { result, rerender } = await show({ name: 'post:a', fetcher: server.fetcher });
  await rerender({ name: 'post:b', fetcher: server.fetcher });
  await server.answer('a');
  expect(result.current).toMatchObject({ data: undefined, loading: true });
  await server.answer('b');
  expect(result.current.data).toBe('b');
  expect(peekCache('post:a')).toBe('a');
  await rerender({ name: 'post:a', fetcher: server.fetcher });
  expect(result.current).toMatchObject({ data: 'a', loading: false });
});

test('seeding shows in that key only; invalidating reloads behind what is shown', async () => {
  const server = asked();
  const one = await show({ name: 'buzz:e:a', fetcher: server.fetcher });
  const other = await show({ name: 'buzz:e:ab', fetcher: server.fetcher });
  await act(async () => seed('buzz:e:a', 'seeded'));
  expect([one.result.current.data, other.result.current.data]).toEqual(['seeded', undefined]);
  await server.answer('first');
  await server.answer('second');
  await act(async () => invalidate('buzz:'));
  expect(one.result.current).toMatchObject({ data: 'seeded', loading: false });
  await server.answer('third');
  expect(one.result.current.data).toBe('third');
});

test('an answer that was asked for before something changed is not the last word', async () => {
  const server = asked();
  const { result } = await show({ name: 'gb:ludo', fetcher: server.fetcher });
  await act(async () => invalidate('gb:'));
  await server.answer('before');
  await server.answer('after');
  expect([result.current.data, peekCache('gb:ludo')]).toEqual(['after', 'after']);

  await act(async () => void result.current.silent());
  await act(async () => {
    result.current.mutate(() => 'mine');
    void result.current.silent();
  });
  await server.answer('before');
  expect(result.current.data).toBe('mine');
  await server.answer('mine, confirmed');
  expect(result.current.data).toBe('mine, confirmed');
});

test('a change outlives the answers under way, also where nobody asks after it; without end it holds none up', async () => {
  const server = asked();
  const { result } = await show({ name: 'friends', fetcher: server.fetcher });
  await server.answer(['a', 'b']);
  const putAway = () => result.current.mutate((friends: string[]) => friends.slice(1));

  await act(async () => void result.current.silent());
  await act(async () => {
    putAway();
    invalidate('friends');
  });
  await server.answer(['a', 'b']);
  expect(result.current.data).toEqual(['b']);
  await server.answer(['b', 'c']);
  expect(result.current.data).toEqual(['b', 'c']);

  await act(async () => void result.current.silent());
  await act(async () => putAway());
  await server.answer(['b', 'c']);
  expect(result.current.data).toEqual(['c']);
  await act(async () => putAway());
  await server.answer(['c', 'd']);
  expect(result.current.data).toEqual(['c', 'd']);
  expect(server.waiting).toEqual([]);
});

test('mutate changes the cache too, but not that of the next user', async () => {
  const server = asked();
  const { result } = await show({ name: 'friends', fetcher: server.fetcher });
  await act(async () => result.current.mutate(() => 'nothing to change'));
  expect(result.current.data).toBeUndefined();
  await server.answer([1]);
  await act(async () => result.current.mutate((friends: number[]) => [...friends, 2]));
  expect(peekCache('friends')).toEqual([1, 2]);
  clearCache();
  await act(async () => result.current.mutate(() => [3]));
  expect(result.current.data).toEqual([3]);
  flushCacheWrites();
  expect(peekCache('friends')).toBeUndefined();
});

test('two screens on one key never drift apart', async () => {
  const server = asked();
  const lists = [await show({ name: 'friends', fetcher: server.fetcher }), await show({ name: 'friends', fetcher: server.fetcher })];
  const shown = () => lists.map(({ result }) => result.current.data);
  await server.answer([1]);
  await act(async () => lists[0]!.result.current.mutate((friends: number[]) => [...friends, 2]));
  expect(shown()).toEqual([[1, 2], [1, 2]]);

  await act(async () => void lists[0]!.result.current.refresh());
  await act(async () => void lists[1]!.result.current.refresh());
  const [, later] = server.waiting;
  await act(async () => later!.resolve([3]));
  expect(shown()).toEqual([[3], [3]]);
  await server.answer('overtaken');
  expect(shown()).toEqual([[3], [3]]);
});

test('what the network cost a screen comes by itself once it is back', async () => {
  const server = asked();
  const { result } = await show({ name: 'shop', fetcher: server.fetcher });
  setNetHealth('offline');
  await server.fail(new ApiError(0, 'You look offline.'));
  expect(result.current.error).toBe('You look offline.');
  await act(async () => setNetHealth('ok'));
  await server.answer({ n: 1 });
  expect(result.current).toMatchObject({ data: { n: 1 }, error: null });
});
