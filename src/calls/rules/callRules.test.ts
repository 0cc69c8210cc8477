/*
 * Pins down the rules of a call that work on plain values: link quality, phases, chat lines,
 * session descriptions, statistics, negotiation and layout. Most tests feed a small literal to a
 * function and compare the whole result, with many inputs placed right at a limit. Where a rule
 * depends on history, as with quality steps and phases, the test passes each result into the next
 * call.
 */
import { encodingsFor } from '../media/callMedia';
import { capBitrate, preferCodec, tuneOpus } from '../media/sdp';
import { callHistoryText, type CallPhaseState, reduceCall, statusLine } from './callPhase';
import { callPath, isCallCode, ringStartedAt } from './callPath';
import { type LinkSample, type QualityPolicy, setCeiling, stepPolicy, tooWeak } from './callQuality';
import { debugFromStats, sampleFromStats, summariseStats } from './callStats';
import { offerDecision, onSocketClose, peerConnected, serialQueue } from './negotiation';
import { snapCorner } from './snapCorner';
import { parseStatsReport, STATS_MAX_BYTES, STATS_MAX_DURATION_MS } from './statsReport';

/**
 * Nothing is measured by default, so a test names just the value that should decide. Unmeasured
 * values don't count against the link.
 */
const link = (sample: Partial<LinkSample> = {}): LinkSample => ({ health: 'ok', outKbps: null, rttMs: null, lossPct: null, ...sample });
const policy = (fields: Partial<QualityPolicy> = {}): QualityPolicy => ({ quality: '720p', ceiling: '720p', goodStreak: 0, badStreak: 0, ...fields });

// The limits differ in what they include: a loss of exactly 5 is already too much for 720p, while
// exactly 250 kbps still carries 360p and exactly 500 ms still carries 720p. Slow health by itself
// rules out 720p only.
test.each([
  ['audio', { health: 'offline' }, false],
  ['360p', { health: 'slow' }, false],
  ['720p', { health: 'slow' }, true],
  ['720p', { lossPct: 5 }, true],
  ['360p', { lossPct: 9 }, false],
  ['720p', { outKbps: 899 }, true],
  ['360p', { outKbps: 250 }, false],
  ['720p', { rttMs: 500 }, false],
  ['720p', { rttMs: 501 }, true],
] as const)('%s over %j is too weak: %s', (quality, sample, weak) => expect(tooWeak(quality, link(sample))).toBe(weak));

test('quality falls after two weak moments, rises after ten good ones, and never above what is allowed', () => {
  const weak = link({ outKbps: 100 });
  const once = stepPolicy(policy(), weak);
  // The first weak sample only raises badStreak to 1; the second takes the step to 360p and sets
  // both streaks back to 0.
  expect([once, stepPolicy(once, weak)]).toEqual([policy({ badStreak: 1 }), policy({ quality: '360p' })]);
  let rising = policy({ quality: '360p' });
  // Nine good samples stop one short of the ten that a step up needs.
  for (let i = 0; i < 9; i++) rising = stepPolicy(rising, link());
  // The tenth good sample brings 720p. A slow link in its place still carries 360p, so quality
  // stays, but it couldn't carry 720p and the streak of nine is lost.
  expect([rising.quality, stepPolicy(rising, link()).quality, stepPolicy(rising, link({ health: 'slow' })).goodStreak]).toEqual(['360p', '720p', 0]);
  // A lower ceiling takes the current quality down at once, without waiting for weak samples.
  expect(setCeiling(policy(), 'audio')).toEqual(policy({ quality: 'audio', ceiling: 'audio' }));
  // With nine good samples behind it the tenth would earn a step, but 360p lies above the ceiling,
  // so audio stays.
  expect(stepPolicy(policy({ quality: 'audio', ceiling: 'audio', goodStreak: 9 }), link()).quality).toBe('audio');
});

test('a call moves on through its phases, and nothing wakes it after its end', () => {
  // The first media-lost comes while the call is still outgoing and changes nothing, since only an
  // active call can start reconnecting.
  const events = [{ type: 'media-lost' }, { type: 'accepted' }, { type: 'media-connected', at: 5 }, { type: 'media-lost' }, { type: 'media-connected', at: 9 }] as const;
  let call: CallPhaseState = { phase: 'outgoing' };
  const phases = events.map((event) => (call = reduceCall(call, event)).phase);
  expect(phases).toEqual(['outgoing', 'connecting', 'active', 'reconnecting', 'active']);
  // The reconnect at 9 doesn't replace the first time, so the duration counts from when media
  // first flowed.
  expect(call.startedAt).toBe(5);
  const over = reduceCall(call, { type: 'end', reason: 'declined' });
  // toBe asks for the very same object: an ended call returns its state untouched, and the first
  // reason stands.
  expect(reduceCall(over, { type: 'end', reason: 'failed' })).toBe(over);
  expect([false, true].map((signaled) => statusLine({ phase: 'outgoing' }, { signaled, video: false }))).toEqual(['Calling…', 'Ringing…']);
});

// Any talk time outweighs the reason, so 'gone' after 3,725 seconds still reads 1:02:05. With no
// time at all the reason decides, and 'failed' leaves no line.
test.each([
  [true, 'hangup', 65_400, '🎥 Video call · 1:05'],
  [false, 'gone', 3_725_000, '📞 Voice call · 1:02:05'],
  [false, 'declined', 0, '📞 Voice call · declined'],
  [true, 'no-answer', 0, '🎥 Missed video call'],
  [false, 'failed', 0, null],
] as const)('a finished call leaves its line: %s %s %d', (video, reason, durationMs, line) => {
  expect(callHistoryText({ video, reason, durationMs })).toBe(line);
});

test('session descriptions are edited where they should be, and else left alone', () => {
  // Payload 99 belongs to 98 through apt=98, so the two have to move to the front together. The
  // two old b=AS lines are there to be replaced.
  const video = ['m=video 9 UDP/TLS/RTP/SAVPF 96 97 98 99', 'c=IN IP4 0.0.0.0', 'b=AS:1', 'b=AS:2', 'a=rtpmap:98 VP8/90000', 'a=fmtp:99 apt=98'];
  expect(preferCodec(video.join('\n'), 'video', 'vp8')).toBe(`${video.with(0, 'm=video 9 UDP/TLS/RTP/SAVPF 98 99 96 97').join('\r\n')}\r\n`);
  // 0.4 kbps rounds to 0 in the AS line, while TIAS counts in bits per second and keeps the 400.
  // Both stand right after the c= line.
  expect(capBitrate(video.join('\r\n'), 'video', 0.4).split('\r\n').slice(1, 5)).toEqual(['c=IN IP4 0.0.0.0', 'b=AS:0', 'b=TIAS:400', 'a=rtpmap:98 VP8/90000']);
  // Without a video section the text comes back unchanged, down to its line ending.
  expect(capBitrate('v=0\n', 'video', 9)).toBe('v=0\n');
  const tuned = 'useinbandfec=1;stereo=0;sprop-stereo=0;usedtx=1;maxplaybackrate=48000;maxaveragebitrate=32000';
  // A setting that is already there is overwritten, here useinbandfec from 0 to 1, while the
  // unrelated minptime is kept.
  expect(tuneOpus('m=audio 9 X 111\na=rtpmap:111 opus/48000/2\na=fmtp:111 minptime=10;useinbandfec=0', 32)).toMatch(new RegExp(`minptime=10;${tuned}$`));
  // With no fmtp line to edit, one is put in directly after the rtpmap line.
  expect(tuneOpus('m=audio 9 X 1\na=rtpmap:1 opus/48000\na=x\n', 32).split('\n')[2]).toMatch(/^a=fmtp:1 stereo=0;.*=32000$/);
  expect(encodingsFor('360p', true).map(({ maxBitrate }) => maxBitrate)).toEqual([100_000, 240_000, 600_000]);
});

test('statistics tell the way that media takes', () => {
  // Q claims to be selected, but the transport names P, and the expected byte counts are those of
  // P.
  const entries = [
    { id: 'T', type: 'transport', selectedCandidatePairId: 'P' },
    { id: 'Q', type: 'candidate-pair', selected: true },
    { id: 'P', type: 'candidate-pair', state: 'succeeded', nominated: true, localCandidateId: 'L', remoteCandidateId: 'R', bytesSent: 1200, bytesReceived: 3400, currentRoundTripTime: 0.05, availableOutgoingBitrate: 400_400 },
    { id: 'L', type: 'local-candidate', candidateType: 'relay', relayProtocol: 'udp', protocol: 'udp' },
    { id: 'R', type: 'remote-candidate', candidateType: 'srflx' },
    { id: 'C', type: 'codec', mimeType: 'Audio/opus' },
    { id: 'I', type: 'inbound-rtp', kind: 'audio', codecId: 'C', bytesReceived: 250_000 },
    { id: 'X', type: 'remote-inbound-rtp', kind: 'video', fractionLost: 0.02 },
    { id: 'Y', type: 'remote-inbound-rtp', kind: 'video', fractionLost: 0.04 },
  ];
  expect(summariseStats(entries)).toEqual({
    bytesSent: 1200, bytesReceived: 3400, localType: 'relay', remoteType: 'srflx', relayProtocol: 'udp', audioCodec: 'opus', videoCodec: null, path: 'relay',
  }); // prettier-ignore
  expect(sampleFromStats(entries, 'ok')).toEqual({ health: 'ok', outKbps: 400, rttMs: 50, lossPct: 3 });
  // The rate comes from the inbound entry: 250,000 bytes are 2,000,000 bits, over 2 seconds 1000
  // kbps. There is no outbound entry, and outKbps is null instead of a negative rate against the
  // earlier 5 bytes.
  expect(debugFromStats(entries, { at: 0, bytesIn: 0, bytesOut: 5 }, 2000)).toMatchObject({ localType: 'relay', inKbps: 1000, outKbps: null });
  expect(summariseStats([]).path).toBe('unknown');
});

test('reports are checked before they count', () => {
  const report = (body: unknown) => {
    const checked = parseStatsReport(body);
    return checked.ok ? checked.report : checked.error;
  };
  // Each body breaks one rule, the upper limits by exactly one.
  expect([null, { bytesSent: -1 }, { bytesReceived: STATS_MAX_BYTES + 1 }, { durationMs: STATS_MAX_DURATION_MS + 1 }].map(report)).toEqual([
    'Bad stats body.', 'Byte counts out of range.', 'Byte counts out of range.', 'Duration out of range.',
  ]); // prettier-ignore
  expect(report({ group: true, path: 'p2p', relayProtocol: 'tcp!!tls-long', audioCodec: '§§' })).toMatchObject({ path: 'sfu', relayProtocol: 'tcptls-l', audioCodec: null });
  // Missing byte counts become 0, and the remote type alone isn't enough to tell the path.
  expect(report({ remoteType: 'host' })).toMatchObject({ path: 'unknown', bytesSent: 0 });
});

test('who gives way, who is there, and what a closed socket means', () => {
  // Both signs of a clash are set, an offer of its own pending and another being made, so
  // politeness alone decides the outcome.
  const collision = { signalingState: 'have-local-offer', makingOffer: true };
  expect([true, false].map((polite) => offerDecision({ ...collision, polite }))).toEqual(['rollback', 'ignore']);
  // The first list has only this side connected, which must not pass for the other one being
  // there.
  const members = [{ id: 'me', connected: true }, { id: 'you', connected: false }];
  expect([members, [{ id: 'you', connected: true }]].map((list) => peerConnected({ members: list }, 'me'))).toEqual([false, true]);
  // 1006 is the standard code for a connection lost without a closing handshake, so it is worth
  // another try; 4403 lies in the range left to applications and ends the call.
  expect([1006, 4403].map((code) => onSocketClose({ code, current: true, ended: false }))).toEqual(['reconnect', 'end']);
});

test('tasks run in their order, and a failure holds up nothing', async () => {
  const done: unknown[] = [];
  const run = serialQueue((error) => done.push(error));
  // Waiting a moment before its push would let the later tasks overtake this one if the queue
  // didn't hold them back.
  run(async () => {
    await Promise.resolve();
    done.push(1);
  });
  run(() => Promise.reject(2));
  // The promise resolves inside the last task, so the check runs after all three. The rejected 2
  // got into the list through the error handler.
  await new Promise<void>((resolve) => run(() => resolve(void done.push(3))));
  expect(done).toEqual([1, 2, 3]);
});

test('codes, paths and corners', () => {
  expect(['ABC234', 'abc234', 'ABC01I', 7].map(isCallCode)).toEqual([true, false, false, false]);
  expect(callPath('ABC234', { video: true, role: 'callee', name: 'a b' })).toMatch(/^\/call\/ABC234\?video=1&in=1&name=a(\+|%20)b$/);
  const now = 90_000;
  // An unreadable time, one 9 ms ahead and one a minute old all become now, while 2 seconds of
  // delay lie within the ten that are believed.
  expect(['soon', now + 9, now - 2000, now - 60_000].map((at) => ringStartedAt(at, now))).toEqual([now, now, now - 2000, now]);
  const room = { width: 360, height: 640, margin: 12, top: 80, bottom: 140 };
  // The box's middle is in the left half, so x becomes the margin. The lowest y is 640 less 140,
  // the height 150 and the margin 12, which is 338.
  expect(snapCorner({ x: 10, y: 600, w: 100, h: 150 }, room)).toEqual({ x: 12, y: 338 });
  // On the right x is 360 less 12 less 100, so 248, and the highest y is 80 plus 12, so 92.
  expect(snapCorner({ x: 900, y: -50, w: 100, h: 150 }, room)).toEqual({ x: 248, y: 92 });
});
