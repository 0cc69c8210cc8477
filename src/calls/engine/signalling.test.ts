/**
 * Stands in for the socket so that connectSignalling runs without a network. Each dial pushes a
 * line into the shared list, and a test plays the server by calling that line's handlers itself.
 * Timers are faked, so waits between tries pass only when a test advances them. The tests cover a
 * repaired drop, a goodbye held back until a line opens, and giving up.
 */
interface FakeLine {
  readyState: number;
  sent: string[];
  closed: number | null;
  onopen?: () => void;
  onclose?: (event: { code: number }) => void;
  onmessage?: (event: { data: string }) => void;
}

const lines: FakeLine[] = [];
let unreachable = false;
jest.mock('@/core/telemetry/crash', () => ({ reportError: jest.fn() }));
jest.mock('@/core/rest/request', () => ({
  liveSocket: async () => {
    if (unreachable) throw new Error('offline');
    const line: FakeLine & { send: (text: string) => void; close: (code: number) => void } = {
      readyState: 0,
      sent: [],
      closed: null,
      // Only the type of a frame is kept, which is why the tests compare with ['hangup'].
      send: (text) => void line.sent.push(JSON.parse(text).type),
      close: (code) => void (line.closed = code),
    };
    lines.push(line);
    return line;
  },
}));

const { connectSignalling } = require('./signalling') as typeof import('./signalling');

const open = (line: FakeLine) => {
  line.readyState = 1;
  line.onopen!();
};
const dial = () => {
  const events = { opened: jest.fn(), received: jest.fn(), over: jest.fn() };
  return { events, line: connectSignalling('ABC234', events) };
};
/**
 * The async form also lets pending promises settle, so passed(0) is enough for an awaited
 * liveSocket to deliver its line.
 */
const passed = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  lines.length = 0;
  unreachable = false;
  jest.useFakeTimers();
  Object.assign(globalThis, { WebSocket: { OPEN: 1 } });
});
afterEach(() => jest.useRealTimers());

test('a drop is repaired, and a call that the server has ended stays ended', async () => {
  const { events } = dial();
  await passed(0);
  open(lines[0]!);
  lines[0]!.onclose!({ code: 1006 });
  await passed(500);
  open(lines[1]!);
  expect(events.opened).toHaveBeenCalledTimes(2);
  lines[1]!.onmessage!({ data: 'half a {' });
  lines[1]!.onclose!({ code: 4403 });
  await passed(10_000);
  expect([events.received.mock.calls, events.over.mock.calls, lines.length]).toEqual([[], [['gone']], 2]);
});

test('whoever hangs up before the line stands, or while it is down, still says so', async () => {
  const early = dial();
  await passed(0);
  early.line.end({ type: 'hangup' });
  early.line.close();
  open(lines[0]!);
  expect([lines[0]!.sent, lines[0]!.closed, early.events.opened.mock.calls.length]).toEqual([['hangup'], 1000, 0]);

  const { line } = dial();
  await passed(0);
  open(lines[1]!);
  lines[1]!.onclose!({ code: 1006 });
  line.end({ type: 'hangup' });
  await passed(0);
  open(lines[2]!);
  expect(lines[2]!.sent).toEqual(['hangup']);
});

test('after nine tries the call is given up', async () => {
  unreachable = true;
  const { events } = dial();
  // The waits after the nine failures are 500, 1000, 2000 and six times 4000 ms, 27,500 in all:
  // 27,400 falls just short and 200 more goes past it.
  await passed(27_400);
  expect(events.over).not.toHaveBeenCalled();
  await passed(200);
  expect(events.over).toHaveBeenCalledWith('failed');
});
