import type { MeetingEvent, MeetingMember } from '@/platform/meeting.types';

/**
 * `events` holds the handlers the engine gave to the line, so a test can play the other end by
 * calling `received`.
 */
const mockLine = { sent: [] as string[], events: null as any };
/**
 * One listener is kept per event, so those of the latest call replace those of the call before.
 */
const mockListeners = new Map<MeetingEvent, () => void>();
const mockMembers: MeetingMember[] = [];
/**
 * The mocked switches record calls but leave these flags as they are; a test that needs another
 * state sets the flag by hand.
 */
const mockSelf = { id: 'me', name: 'zoya', audioEnabled: true, videoEnabled: true, isSpeaking: false, disableVideo: jest.fn(), enableVideo: jest.fn(), disableAudio: jest.fn() };
let mockHealth = 'good';
const mockStats = jest.fn();
const mockLeave = jest.fn(async () => {});
const mockDefaults = jest.fn();
let mockBroken = false;

jest.mock('@/core/telemetry/crash', () => ({ reportError: jest.fn() }));
jest.mock('@/core/rest/netHealth', () => ({ getNetHealth: () => mockHealth }));
jest.mock('@/platform/callAudio', () => ({ startCallAudio: async () => {}, stopCallAudio: async () => {} }));
jest.mock('@/platform/webRtc', () => ({ streamOf: ([track]: object[]) => ({ track }), forgetStream() {} }));
jest.mock('@/platform/meeting', () => ({
  initMeeting: async ({ defaults }: { defaults: object }) => ({
    joinRoom: async () => mockDefaults({ ...defaults }),
    leaveRoom: mockLeave,
    self: mockSelf,
    // A getter, so that a meeting opened earlier sees a later change of the flag.
    get broken() {
      return mockBroken;
    },
    participants: { joined: { toArray: () => mockMembers, on: (event: MeetingEvent, listener: () => void) => mockListeners.set(event, listener), off() {} } },
  }),
}));
jest.mock('../callPermissions', () => ({}));
jest.mock('../CallsApi', () => ({
  CallsApi: { sfuToken: async () => ({ provider: 'realtimekit', authToken: 't' }) },
  reportCallStats: (...sent: unknown[]) => mockStats(...sent),
}));
jest.mock('../engine/signalling', () => ({
  // `opened` is not called here, so no "join" shows up among the sent types. Ending with null adds
  // nothing either.
  connectSignalling(_: string, events: object) {
    mockLine.events = events;
    return { send: ({ type }: { type: string }) => mockLine.sent.push(type), end: (last: { type: string } | null) => last && mockLine.sent.push(last.type), close() {} };
  },
}));

/**
 * A require runs where it stands, after the mock state above has been set up; an import would be
 * hoisted above it.
 */
const { createGroupCall, MOST_TILES } = require('./groupEngine') as typeof import('./groupEngine');

const member = (id: string): MeetingMember => ({ id, name: id, audioEnabled: true, videoEnabled: false, isSpeaking: false });
/**
 * The async form also lets pending promises settle, so `pass(0)` is enough to bring a call through
 * token, opening and joining.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

async function begin() {
  const call = createGroupCall('ABC234');
  const ended = jest.fn();
  call.begin({ ended, captured() {} });
  await pass(0);
  return { call, ended, state: call.store.getState };
}

beforeEach(() => {
  jest.useFakeTimers();
  mockSelf.disableVideo.mockClear();
  mockLine.sent = [];
  mockMembers.length = 0;
  mockStats.mockClear();
  mockHealth = 'good';
});
afterEach(() => jest.useRealTimers());

test('friends are rung until the first one comes; with them the time begins', async () => {
  const { call, ended, state } = await begin();
  expect(state()).toMatchObject({ status: 'Waiting for friends…', startedAt: null });
  await pass(8000);
  expect(mockLine.sent).toEqual(['ring', 'ring']);

  mockMembers.push(...Array.from({ length: 8 }, (_, i) => member(`friend ${i}`)));
  // Eight have come but seven tiles are shown. This moment becomes `startedAt`, which the duration
  // of 5000 below is counted from.
  mockListeners.get('participantJoined')!();
  expect([state().status, state().tiles.length]).toEqual(['', MOST_TILES]);
  await pass(5000);
  expect(mockLine.sent).toEqual(['ring', 'ring']);

  mockLine.events.received({ type: 'ended' });
  // The second message must change nothing: `ended` is expected to have been called once.
  mockLine.events.received({ type: 'ended' });
  expect(ended.mock.calls).toEqual([['remote-hangup', 5000]]);
  // The meeting is closed with the call.
  mockBroken = true;
  mockListeners.get('participantLeft')!();
  expect(state().status).toBe('');
  mockBroken = false;
  call.close();
  expect([mockLine.sent.length, mockStats.mock.calls]).toEqual([2, [['ABC234', expect.objectContaining({ durationMs: 5000, group: true, endReason: 'left' })]]]);
});

test('a call that broke off for good says so, with friends or still without', async () => {
  const { call, state } = await begin();
  mockBroken = true;
  // One round of the regular sync, with no event fired, is enough to notice the break.
  await pass(1500);
  expect(state().status).toBe('Call dropped');
  call.close();
  mockBroken = false;
});

test('whoever hangs up while the meeting still opens leaves no camera on', async () => {
  // The reset before each test leaves this mock alone, so earlier calls are cleared here.
  mockLeave.mockClear();
  const call = createGroupCall('ABC234');
  call.begin({ ended() {}, captured() {} });
  await Promise.resolve(); // The token is there, the meeting isn't.
  call.close();
  await pass(0);
  // `close` had no meeting to leave yet, so the one call comes from the opening itself, once it
  // finds the call closed.
  expect(mockLeave).toHaveBeenCalledTimes(1);
});

test('whoever is muted while the meeting still opens is muted in it, and when the call is taken up anew', async () => {
  const call = createGroupCall('MUT234');
  call.begin({ ended() {}, captured() {} });
  call.toggleMute();
  await call.toggleCamera();
  // Once joined, `muted` is read from the meeting's own member, so the flag has to agree with the
  // choice made before.
  mockSelf.audioEnabled = false;
  await pass(0);
  expect(mockDefaults).toHaveBeenLastCalledWith({ audio: false, video: false });
  expect(call.store.getState()).toMatchObject({ muted: true, cameraOn: false });
  call.close();
  mockSelf.audioEnabled = true;

  const again = createGroupCall('MUT234');
  expect(again.store.getState()).toMatchObject({ muted: true, cameraOn: false });
  again.begin({ ended() {}, captured() {} });
  await pass(0);
  expect(mockDefaults).toHaveBeenLastCalledWith({ audio: false, video: false });
  again.close();
  // Another code starts from the defaults again.
  expect(createGroupCall('NEW234').store.getState()).toMatchObject({ muted: false, cameraOn: true });
});

test('without a network one is heard only, and seen again once it holds', async () => {
  const { call, state } = await begin();
  mockHealth = 'offline';
  // Time for two judgements of the link, which come every 2000 ms.
  await pass(4000);
  expect([state().weak, mockSelf.disableVideo.mock.calls.length]).toEqual([true, 1]);
  mockHealth = 'good';
  await pass(20_000);
  expect([state().weak, mockSelf.enableVideo.mock.calls.length]).toEqual([false, 1]);
  call.close();
  // Nobody came, so there is no start time and no statistics are reported.
  expect([mockLine.sent.at(-1), mockStats.mock.calls.length]).toEqual(['hangup', 0]);
});
