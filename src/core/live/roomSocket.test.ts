/*
 * Drives connectRoomSocket through losses, silence, trips to the background and network changes,
 * on fake timers, sockets and platform events. beforeEach connects and opens sockets[0], so a test
 * starts with true and 'first' in heard. The tests steer through the shared phase, refused and
 * networkIs, and read the outcome from slot, sockets and heard.
 */
import type { AppPhase } from '@/platform/appState';
import { nextPollDelay } from './liveTiming';
import type { SocketSlot } from './roomSocket';

let phase: AppPhase = 'active';
/**
 * appHub subscribes once per loaded module, so this list has to outlive a single test: emptied, it
 * would cut later tests off from app-state changes.
 */
const watchers: ((state: AppPhase) => void)[] = [];
jest.mock('@/platform/appState', () => ({
  appState: () => phase,
  onAppState: (watcher: (state: AppPhase) => void) => watchers.push(watcher),
}));

let networkIs: (kind: 'none' | 'wifi') => void;
jest.mock('@/platform/network', () => ({
  onNetworkKind(listener: typeof networkIs) {
    networkIs = listener;
    return () => {};
  },
}));

const become = (state: AppPhase) => {
  // The phase changes first, because listeners ask appState() again while they run.
  phase = state;
  watchers.forEach((watcher) => watcher(state));
};

class FakeSocket {
  readyState = 0;
  sent: string[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: (event: { code: number }) => void;
  send = (text: string) => this.sent.push(text);
  open() {
    this.readyState = 1;
    this.onopen?.();
  }
  close = (code = 1006) => {
    // drop() takes the handlers off before it closes, so a socket let go on purpose reports no
    // loss here.
    this.readyState = 3;
    this.onclose?.({ code });
  };
}

const sockets: FakeSocket[] = [];
let refused = false;
jest.mock('../rest/request', () => ({
  liveSocket: async () => {
    if (refused) throw new Error('offline');
    sockets.push(new FakeSocket());
    return sockets.at(-1);
  },
}));

let connectRoomSocket: typeof import('./roomSocket').connectRoomSocket;
// Loaded late, because appHub calls appState() while it loads and phase must have its value by
// then.
beforeAll(async () => {
  ({ connectRoomSocket } = await import('./roomSocket'));
});

const slot: SocketSlot = { current: null };
const heard: unknown[] = [];
let release: () => void;
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(async () => {
  jest.useFakeTimers();
  // 0.5 makes the spread 0.8 + 0.4 * 0.5 = 1, so the pauses are exactly 1, 2, 4 s and so on.
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  [phase, refused] = ['active', false];
  sockets.length = heard.length = 0;
  release = connectRoomSocket('/live/inbox', slot, {
    onEvent: (frame) => heard.push(frame),
    onConnected: (up) => heard.push(up),
    onOpen: (again) => heard.push(again ? 'again' : 'first'),
    onShut: () => heard.push('shut'),
  });
  // Lets the awaited liveSocket() finish, so that the handlers are in place before open().
  await pass(0);
  sockets[0]!.open();
});
afterEach(() => {
  release();
  jest.useRealTimers();
});

test('after a loss it tries again, less and less often', async () => {
  sockets[0]!.onmessage!({ data: '{"type":"dm"}' });
  sockets[0]!.onmessage!({ data: 'nonsense' });
  refused = true;
  sockets[0]!.close();
  // The tries at 1 s and 3 s are refused; the next is due 4 s later.
  await pass(1000 + 2000);
  refused = false;
  await pass(3999);
  expect(sockets).toHaveLength(1);
  await pass(1);
  sockets[1]!.open();
  expect(heard).toEqual([true, 'first', { type: 'dm' }, false, true, 'again']);
});

test('a silent line is replaced at once, one that answers is kept', async () => {
  await pass(25_000);
  // This comes in the same millisecond as the ping and still counts, since probeFailed wants
  // lastSeen < sentAt.
  sockets[0]!.onmessage!({ data: '{"type":"pong"}' });
  await pass(25_000);
  expect([sockets[0]!.sent.length, sockets.length]).toEqual([2, 1]);
  await pass(6050);
  expect(sockets).toHaveLength(2);
  expect(slot.current).toBe(sockets[1]);
});

test('a minute in the background lets go of it, the return brings it back', async () => {
  become('background');
  // Pings go unanswered meanwhile, but a probe replaces nothing while the app isn't in front.
  await pass(59_999);
  expect(slot.current).toBe(sockets[0]);
  await pass(1);
  expect([slot.current, heard.at(-1)]).toEqual([null, false]);
  await pass(600_000);
  expect(sockets).toHaveLength(1);
  become('active');
  await pass(0);
  expect(slot.current).toBe(sockets[1]);

  sockets[1]!.open();
  become('background');
  await pass(5000);
  become('active');
  expect([sockets[1]!.sent, sockets.length]).toEqual([['{"type":"ping"}'], 2]);
});

// Without a message or 5 s of life the attempts aren't reset: sockets come at 0, 1, 3, 7, 15 and
// 31 s, and the next is due at 61 s.
test('a door that opens only to close is knocked at less and less', async () => {
  for (let i = 0; i < 120; i++) {
    const socket = sockets.at(-1)!;
    if (socket.readyState === 0) socket.open();
    if (socket.readyState === 1) socket.close();
    await pass(500);
  }
  expect(sockets.length).toBeLessThan(8);
});

test('a door that is shut for good is left alone until the app comes back', async () => {
  sockets[0]!.close(4403);
  await pass(600_000);
  expect([sockets.length, heard.at(-1)]).toEqual([1, 'shut']);
  become('background');
  become('active');
  await pass(0);
  expect(sockets).toHaveLength(2);
});

test('the network is back: so are we, at once', async () => {
  refused = true;
  networkIs('none');
  sockets[0]!.close();
  // Refused at 1, 3, 7 and 15 s; without the network event the next try would wait until 31 s.
  await pass(30_000);
  refused = false;
  networkIs('wifi');
  await pass(0);
  expect(slot.current).toBe(sockets[1]);
});

test('once released it stays silent', async () => {
  release();
  sockets[0]!.close();
  become('background');
  become('active');
  await pass(600_000);
  // No false at the end: the release drops the socket without calling onConnected.
  expect([sockets.length, slot.current, heard]).toEqual([1, null, [true, 'first']]);
});

test.each([
  [{ connected: true, foreground: true, misses: 9 }, 60_000],
  [{ connected: false, foreground: true, misses: 1 }, 8000],
  [{ connected: false, foreground: true, misses: 99 }, 30_000],
  [{ connected: false, foreground: false, misses: 0 }, null],
])('with %j the next reload comes after %j ms', (state, delay) => {
  expect(nextPollDelay({ liveMs: 60_000, offlineMs: 4000, maxOfflineMs: 30_000 }, state)).toBe(delay);
});
