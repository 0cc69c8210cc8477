/**
 * Plays whole calls through `createCall` with the sockets, the peer connection, the media and the
 * clock replaced by fakes. A test begins a call, lets pending work run with `soon`, and chooses
 * for itself when the microphone and the line open, which makes awkward orders repeatable. Lines
 * collect in `mockLines` as the engine asks for them, and each keeps the frames sent on it. The
 * connection is one object shared by the tests, and `beforeEach` puts back the parts that
 * negotiation reads.
 */
interface FakeLine {
  readyState: number;
  sent: { type: string; [field: string]: unknown }[];
  onopen?: () => void;
  onclose?: (event: { code: number }) => void;
  onmessage?: (event: { data: string }) => void;
  send: (text: string) => void;
  close: () => void;
}

/**
 * Jest lifts its mock factories to the top of the module and lets them use outer variables only if
 * their names start with `mock`.
 */
const mockLines: FakeLine[] = [];
const mockMicrophone = { kind: 'audio', enabled: true, stop: jest.fn() };
const mockPicture = { kind: 'video', stop: jest.fn() };
/**
 * Set anew by each `openMedia`; media stays pending until a test calls it.
 */
let mockMicrophoneOpens: () => void;
let offers = 0;

const mockConnection = {
  signalingState: 'stable',
  iceConnectionState: 'new',
  remoteDescription: null as object | null,
  localDescription: null as object | null,
  // Parameters without encodings make `applyQuality` return early.
  addTransceiver: () => ({ sender: { getParameters: () => ({}) }, setCodecPreferences() {} }),
  // Numbered, so that a test can tell an offer sent again from a new one.
  createOffer: async () => ({ type: 'offer', sdp: `offer ${(offers += 1)}` }),
  async setLocalDescription(description: { type: string }) {
    // Only these two states are needed: with 'have-local-offer' the link sends its last offer
    // again, with 'stable' it makes another.
    this.localDescription = description;
    this.signalingState = 'have-local-offer';
  },
  async setRemoteDescription(description: object) {
    this.remoteDescription = description;
    this.signalingState = 'stable';
  },
  getStats: async () => [{ type: 'transport', id: 'T', bytesReceived: bytesHeard }],
  oniceconnectionstatechange: () => {},
  close() {},
};
let bytesHeard = 0;

jest.mock('@/core/telemetry/crash', () => ({ reportError: jest.fn() }));
const mockSound: string[] = [];
jest.mock('@/platform/callAudio', () => ({ startCallAudio: async () => void mockSound.push('on'), stopCallAudio: async () => void mockSound.push('off') }));
jest.mock('@/platform/webRtc', () => ({
  newPeerConnection: () => mockConnection,
  openMedia: ({ video }: { video?: object }) =>
    new Promise((resolve) => {
      mockMicrophoneOpens = () => resolve({ getTracks: () => [mockMicrophone], getAudioTracks: () => [mockMicrophone], getVideoTracks: () => (video ? [mockPicture] : []) });
    }),
  streamOf: () => null,
  forgetStream() {},
  videoCodecs: () => [],
}));
jest.mock('../iceServers', () => ({ iceServersCached: async () => [], isTurn: () => false }));
jest.mock('@/core/rest/request', () => ({
  liveSocket: async () => {
    // Starts out unopened, as a real socket does, until a test calls `open`.
    const line: FakeLine = { readyState: 0, sent: [], send: (text) => void line.sent.push(JSON.parse(text)), close() {} };
    mockLines.push(line);
    return line;
  },
}));

/**
 * Required here because an import would be lifted above the constants that the mocks use.
 */
const { createCall } = require('./callEngine') as typeof import('./callEngine');

const open = (line: FakeLine) => {
  line.readyState = 1;
  line.onopen!();
};
/**
 * Runs what is already due, promises included, without moving the clock.
 */
const soon = () => jest.advanceTimersByTimeAsync(0);
function begin(role: 'caller' | 'callee', video = false) {
  const call = createCall({ code: 'ABC234', role, video, ownId: 'me' });
  const events = { ended: jest.fn(), captured: jest.fn() };
  call.begin(events);
  return { call, events };
}

beforeEach(() => {
  mockLines.length = 0;
  offers = 0;
  mockMicrophone.enabled = true;
  Object.assign(mockConnection, { signalingState: 'stable', remoteDescription: null });
  jest.useFakeTimers();
  Object.assign(globalThis, { WebSocket: { OPEN: 1 } });
});
afterEach(() => jest.useRealTimers());

// Hanging up opens a line just for the 'hangup' frame. When the microphone opens afterwards,
// `start` finds the call ended, stops the tracks and makes no second line.
test.each(['caller', 'callee'] as const)('a %s who hangs up before the microphone is open still tells the other', async (role) => {
  const { call } = begin(role);
  await soon();
  call.hangup();
  await soon();
  open(mockLines[0]!);
  mockMicrophoneOpens();
  await soon();
  call.close();
  expect([mockLines.length, mockLines[0]!.sent, mockMicrophone.stop.mock.calls.length > 0]).toEqual([1, [{ type: 'hangup' }], true]);
});

test('a call that is closed at once leaves the phone’s sound as it was', async () => {
  mockSound.length = 0;
  begin('caller').call.close();
  await soon();
  expect(mockSound).toEqual(['on', 'off']);
});

// The ring timer fires without a remote description, which is 'failed' for a callee; the duration
// is 0 because the two never connected.
test('who accepts and never hears from the caller does not wait for ever', async () => {
  const { call, events } = begin('callee');
  await soon();
  mockMicrophoneOpens();
  await soon();
  open(mockLines[0]!);
  await jest.advanceTimersByTimeAsync(47_000);
  expect(events.ended).toHaveBeenCalledWith('failed', 0);
  call.close();
});

test('muted before the microphone opens is muted; and one offer waits for its answer, however often the friend comes back', async () => {
  const { call } = begin('caller');
  await soon();
  call.toggleMute();
  mockMicrophoneOpens();
  await soon();
  expect(mockMicrophone.enabled).toBe(false);

  const [line] = mockLines;
  open(line!);
  const hear = async (frame: object) => {
    line!.onmessage!({ data: JSON.stringify(frame) });
    await soon();
  };
  const sent = () => line!.sent.filter(({ type }) => type === 'offer').map(({ sdp }) => sdp);
  await hear({ type: 'state', state: { members: [{ id: 'asha', connected: true }] } });
  await hear({ type: 'accept' });
  // Both the state frame and the accept ask for an offer. The second finds the first unanswered
  // and repeats it; after the answer, the next accept makes offer 2.
  expect(sent()).toEqual(['offer 1', 'offer 1']);
  await hear({ type: 'answer', sdp: 'yes' });
  await hear({ type: 'accept' });
  expect(sent().at(-1)).toBe('offer 2');
  call.close();
});

test('a connection that has been closed makes no more offers', async () => {
  const { call } = begin('caller');
  await soon();
  mockMicrophoneOpens();
  await soon();
  open(mockLines[0]!);
  // The frame is queued but the call closes before its turn comes, so no offer may be made.
  mockLines[0]!.onmessage!({ data: '{"type":"accept"}' });
  call.close();
  await soon();
  expect(offers).toBe(0);
});

test('a camera that is turned off while it still opens stays off', async () => {
  const { call } = begin('caller', true);
  await soon();
  await call.camera.toggle();
  mockMicrophoneOpens();
  await soon();
  // The picture was opened along with the microphone, so it arrives after all and has to be
  // stopped once.
  expect([call.camera.track(), mockPicture.stop.mock.calls.length]).toEqual([null, 1]);
  call.close();
});

test('a friend whose phone has died is not talked to for long, and is back when heard again', async () => {
  const { call } = begin('caller');
  await soon();
  mockMicrophoneOpens();
  await soon();
  mockConnection.iceConnectionState = 'connected';
  mockConnection.oniceconnectionstatechange();
  const phase = () => call.store.getState().phase.phase;
  const after = async (seconds: number, bytes: number) => {
    for (let i = 0; i < seconds; i += 1) {
      // Added before the clock moves, so that the check in that second sees the new total.
      bytesHeard += bytes;
      await jest.advanceTimersByTimeAsync(1000);
    }
    return phase();
  };
  // Bytes last change at second 5. At second 7 the silence is 2000 ms, under the limit of 2500; at
  // second 8 it is 3000 and the phase becomes 'reconnecting', until bytes come again.
  expect([await after(5, 100), await after(2, 0), await after(2, 0), await after(1, 100)]).toEqual(['active', 'active', 'reconnecting', 'active']);
  call.close();
});
