/*
 * Runs the thread cache against a fake clock and a mocked `Api.dm`, so that write delays, prefetch
 * ages and the gaps between warm loads can be stepped through exactly. The cache keeps its state
 * at module level, which is why it is emptied before each test. The order of calls to the mock
 * shows which threads were really loaded.
 */
import { memoryStorage } from '@/platform/memoryStorage';
import { storage } from '@/platform/storage';
import { toMessage, type Message } from '../records/message';
import { Api } from '../rest/Api';
import type { DmThreadPage } from '../rest/apiChats';
import { setNetHealth } from '../rest/netHealth';
import {
  cachedThread,
  clearThreadCache,
  dmKey,
  MAX_THREADS,
  prefetchThread,
  readThread,
  saveThread,
  takePrefetch,
  warmThreads,
  writeThread,
} from './threadCache';

/**
 * `raw` is spread last, so its fields stand as given, whatever `toMessage` makes of its input.
 */
const message = (id: string, raw: object = {}): Message => ({ ...toMessage({ id, content: id, created_at: '2026-01-01' }), ...raw });
const page = (...ids: string[]) => ({ messages: ids.map((id) => message(id)), peer: null, canMessage: true }) as DmThreadPage;
const idsOf = (record: { messages: Message[] } | null) => record?.messages.map(({ id }) => id);

const dm = jest.spyOn(Api, 'dm');

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-01-01') });
  clearThreadCache();
  dm.mockReset().mockResolvedValue(page('warm'));
});
afterEach(() => void jest.useRealTimers());

test('a thread is there at once, and in storage a moment later, for its owner alone', () => {
  // One message for each reason `keepable` has to leave something out.
  const sending = [message('local', { delivery: 'pending' }), message('gone', { expires_at: '2026-02-02' }), message('seen', { disappear_mode: 'view' })];
  saveThread('me', 'dm:a', [message('old')], null);
  saveThread('me', 'dm:a', [message('1'), ...sending], { canMessage: true });
  expect(cachedThread('me', 'dm:a')).toMatchObject({ messages: [{ id: '1' }], extra: { canMessage: true } });
  // The owner's own read from storage is null too, because the write waits 800 ms.
  expect([cachedThread('you', 'dm:a'), readThread(storage, 'me', 'dm:a')]).toEqual([null, null]);
  jest.advanceTimersByTime(800);
  expect(idsOf(readThread(storage, 'me', 'dm:a'))).toEqual(['1']);
  expect(readThread(storage, 'you', 'dm:a')).toBeNull();
});

test('storage keeps the newest forty threads, and the end of a long one', () => {
  const store = memoryStorage();
  // Writes 41 threads, one too many. `dm:5` gets time 0, so it goes as the oldest although `dm:0`
  // was written first.
  for (let n = 0; n <= MAX_THREADS; n++) writeThread(store, 'me', `dm:${n}`, [message('1')], null, n === 5 ? 0 : n + 1);
  expect(readThread(store, 'me', 'dm:5')).toBeNull();
  // The extra entry is the index.
  expect([readThread(store, 'me', 'dm:0')?.t, store.length]).toEqual([1, MAX_THREADS + 1]);

  const long = (length: number) => Array.from({ length: 60 }, (_, n) => message(`${n}`, { content: 'x'.repeat(length) }));
  expect(writeThread(store, 'me', 'dm:0', long(100), null)).toBe(true);
  expect(idsOf(readThread(store, 'me', 'dm:0'))).toHaveLength(50);
  expect(writeThread(store, 'me', 'dm:0', long(3000), null)).toBe(true);
  // Fifty messages of 3,000 units pass the limit of 120,000, so only the newest 25 of the 60 are
  // stored, from number 35 on.
  expect(idsOf(readThread(store, 'me', 'dm:0'))?.[0]).toBe('35');
  // Even 25 messages come to 150,000 units here, so nothing is written.
  expect(writeThread(store, 'me', 'dm:0', long(6000), null)).toBe(false);
});

test('a load that has just begun is handed over once', async () => {
  prefetchThread('Asha');
  // Keys are in lower case, so this finds the first load and starts no other.
  prefetchThread('asha');
  expect(dm.mock.calls).toEqual([['asha']]);
  await expect(takePrefetch('dm:asha')).resolves.toMatchObject({ canMessage: true });
  expect(takePrefetch('dm:asha')).toBeNull();

  dm.mockRejectedValue(new Error('offline'));
  prefetchThread('asha');
  // A failed load still hands over a promise, which resolves to null; without a load there is no
  // promise at all.
  await expect(takePrefetch('dm:asha')).resolves.toBeNull();
  prefetchThread('asha');
  // An age of exactly 5,000 ms already counts as stale.
  jest.advanceTimersByTime(5000);
  expect(takePrefetch('dm:asha')).toBeNull();
});

test('up to four threads are warmed, one after another, on a healthy network', async () => {
  setNetHealth('slow');
  // Turned away before `a` is marked as warmed, so the later run can still load it.
  warmThreads('me', ['a']);
  setNetHealth('ok');
  saveThread('me', 'dm:b', [message('own')], null);
  dm.mockRejectedValueOnce(new Error('offline'));
  // `b` is cached, the second `a` is a duplicate, and `f` comes after the limit of four.
  warmThreads('me', ['A', 'b', 'c', 'a', 'd', 'e', 'f']);
  // Ignored, since a run is already going on.
  warmThreads('me', ['g']);
  expect(dm.mock.calls).toEqual([['a']]);
  // One millisecond short of the gap. The async form also lets the awaits between timers finish.
  await jest.advanceTimersByTimeAsync(149);
  expect(dm).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1000);
  expect(dm.mock.calls.flat()).toEqual(['a', 'c', 'd', 'e']);
  expect(['a', 'b', 'c'].map((peer) => idsOf(cachedThread('me', dmKey(peer))))).toEqual([undefined, ['own'], ['warm']]);
});

test('sign-out empties everything, stops what is under way and lets the next user warm', async () => {
  const slow = Promise.withResolvers<DmThreadPage>();
  // Holds the first load open, so that sign-out comes in the middle of it.
  dm.mockReturnValueOnce(slow.promise);
  warmThreads('me', ['a', 'b']);
  prefetchThread('c');
  saveThread('me', 'dm:d', [message('1')], null);
  storage.setItem('ct1:dm:lost', '{}'); // The index doesn't know it.
  clearThreadCache();
  warmThreads('you', ['a']);
  // The old run finds that it has been replaced, drops its page and never gets to `b`.
  slow.resolve(page('mine'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(dm.mock.calls.flat()).toEqual(['a', 'c', 'a']);
  expect([takePrefetch('dm:c'), cachedThread('me', 'dm:d'), cachedThread('me', 'dm:a'), storage.getItem('ct1:dm:lost')]).toEqual([null, null, null, null]);
  expect(idsOf(cachedThread('you', 'dm:a'))).toEqual(['warm']);
});
