import type { AppPhase } from '@/platform/appState';
import { nextPollDelay } from './liveTiming';
import type { SocketSlot } from './roomSocket';

let phase: AppPhase = 'active';
const watchers: ((state: AppPhase) => void)[] = [];
jest.mock('@/platform/appState', () => ({
  appState: () => phase,
  onAppState: (watcher: (state: AppPhase) => void) => watchers.push(watcher),
}));

const become = (state: AppPhase) => {
  phase = state;
  watchers.forEach((watcher) => watcher(state));
};

class FakeSocket {
  readyState = 0;
  sent: string[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: () => void;
  send = (text: string) => this.sent.push(text);
  open() {
    this.readyState = 1;
    this.onopen?.();
  }
  close = () => {
    this.readyState = 3;
    this.onclose?.();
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
beforeAll(async () => {
  ({ connectRoomSocket } = await import('./roomSocket'));
});

const slot: SocketSlot = { current: null };
const heard: unknown[] = [];
let release: () => void;
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  [phase, refused] = ['active', false];
  sockets.length = heard.length = 0;
  release = connectRoomSocket('/live/inbox', slot, {
    onEvent: (frame) => heard.push(frame),
    onConnected: (up) => heard.push(up),
    onOpen: (again) => heard.push(again ? 'again' : 'first'),
  });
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
  sockets[0]!.onmessage!({ data: '{"type":"pong"}' });
  await pass(25_000);
  expect([sockets[0]!.sent.length, sockets.length]).toEqual([2, 1]);
  await pass(6050);
  expect(sockets).toHaveLength(2);
  expect(slot.current).toBe(sockets[1]);
});

test('a minute in the background lets go of it, the return brings it back', async () => {
  become('background');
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

test('once released it stays silent', async () => {
  release();
  sockets[0]!.close();
  become('background');
  become('active');
  await pass(600_000);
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
