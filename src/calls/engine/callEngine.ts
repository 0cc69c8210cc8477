/*
 * Runs one call: it opens the media, builds the peer link and then the signalling line, and turns
 * frames, ICE changes and timers into moves of the phase in the store. `link` and `line` stay null
 * until `start` has got that far, so the rest must work without them. Anything that waited has to
 * look at `alive` and the phase again, since the call may have ended meanwhile. `end` settles the
 * reason and tells the others, but the media and the connection are let go of in `close`, which is
 * needed after an ended call too.
 */
import { isRecord, type Raw, text } from '@/core/records/readers';
import { reportError } from '@/core/telemetry/crash';
import { startCallAudio, stopCallAudio } from '@/platform/callAudio';
import { forgetStream } from '@/platform/webRtc';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import { CallsApi, readCallStats, reportCallStats } from '../CallsApi';
import { isTurn } from '../iceServers';
import { type EndReason, reduceCall } from '../rules/callPhase';
import { iceAction, peerConnected, RECONNECT_GIVE_UP_MS, RING_TIMEOUT_MS, serialQueue } from '../rules/negotiation';
import { createCallCamera } from './callCamera';
import { newCallStore } from './callState';
import { openLocalMedia } from './localMedia';
import { createPeerLink, type PeerLink } from './peerLink';
import { type CallFrame, connectSignalling, type Signalling } from './signalling';

interface CallOptions {
  code: string;
  role: 'caller' | 'callee';
  video: boolean;
  ownId: string | null;
}

interface CallEvents {
  /** Once; the time since the two were first connected. */
  ended: (reason: EndReason, durationMs: number) => void;
  /** The other side tried to capture the call. */
  captured: () => void;
}

export type Call = ReturnType<typeof createCall>;

const CHECK_MS = 1000;
const QUALITY_MS = 2000;
/** A silent microphone still sends several times a second. */
const NOTHING_HEARD_MS = 2500;
const ICE_UP: readonly string[] = ['connected', 'completed'];

/**
 * Any other reason, or none, counts as the friend hanging up.
 */
const serverReason = (reason: unknown): EndReason => (reason === 'no-answer' || reason === 'declined' ? reason : 'remote-hangup');

/** A call between two people: from `begin`, which opens the microphone, to `close`. */
export function createCall({ code, role, video, ownId }: CallOptions) {
  const caller = role === 'caller';
  const store = newCallStore(caller ? 'outgoing' : 'incoming', video);
  const { getState: state, setState: set } = store;
  const move = (event: Parameters<typeof reduceCall>[1]) => set(({ phase }) => ({ phase: reduceCall(phase, event) }));

  let alive = true;
  let events: CallEvents | null = null;
  let stream: MediaStream | null = null;
  let link: PeerLink | null = null;
  let line: Signalling | null = null;
  let relays = false;
  // When ICE was lost, null while it is up. The time to give up counts from here.
  let lostAt: number | null = null;
  let lastRestartAt = 0;
  // The last byte total, and when it last changed.
  let heard = { bytes: 0, at: 0 };

  const ended = () => state().phase.phase === 'ended';
  const iceUp = () => ICE_UP.includes(link?.connection.iceConnectionState ?? '');
  /** Whoever leaves breaks off what is still under way; that is no fault. */
  const report = (error: unknown, tag: string) => alive && !ended() && reportError(error, { source: `call.${tag}` });
  const queue = serialQueue((error) => report(error, 'signal'));
  /** On Android an offer made or taken by a connection that has been closed ends the app. */
  const inTurn = (task: () => unknown) => queue(() => alive && task());
  // Without a line the frame is dropped, not kept. That is why the camera and mute states are told
  // again once the line opens.
  const send = (frame: CallFrame) => line?.send(frame);
  const camera = createCallCamera({ store, send, link: () => link, alive: () => alive });
  const tellDevices = () => {
    send({ type: 'camera-toggle', on: state().cameraOn && !state().weak });
    send({ type: 'mute-toggle', muted: state().muted });
  };

  async function tellStatistics(endReason: EndReason, durationMs: number): Promise<void> {
    const summary = await readCallStats(link?.connection ?? null);
    if (summary) await reportCallStats(code, { ...summary, durationMs, endReason, video });
  }

  /** Also before there is a line: the other phone would ring on, or wait for nobody. */
  function leave(tellServer: boolean): void {
    // With the microphone still opening there is no line yet, so one is made to carry the hangup.
    // `start` later finds the call ended and makes no other.
    if (tellServer) line ??= connectSignalling(code, { opened() {}, received() {}, over() {} });
    line?.end(tellServer ? { type: 'hangup' } : null);
  }

  function end(reason: EndReason, tellServer: boolean): void {
    // The first reason stands: a hangup, a timer and a server frame may all arrive for the same
    // call.
    if (ended()) return;
    const { startedAt } = state().phase;
    // Connected at 10 000 and ended at 73 000 gives 63 000 ms; a call that never connected gives 0
    // and reports no statistics.
    const durationMs = startedAt ? Date.now() - startedAt : 0;
    move({ type: 'end', reason });
    leave(tellServer);
    if (durationMs > 0) void tellStatistics(reason, durationMs);
    events?.ended(reason, durationMs);
  }

  // May run several times in a call, as when the friend comes back. The link then decides whether
  // to repeat its offer or make a new one.
  function accepted(): void {
    move({ type: 'accepted' });
    tellDevices();
    if (caller) inTurn(() => link?.offer());
  }

  // A handler returns the link's promise, so that the queue can follow it. The fields come from
  // outside and are read strictly: `on` counts only when it is exactly true, and an offer without
  // text is passed over.
  const handlers: Readonly<Record<string, (frame: Raw) => unknown>> = {
    state({ state: sent }) {
      // The others know already, so no hangup is sent back.
      if (isRecord(sent) && sent.state === 'ended') return end('gone', false);
      if (caller && peerConnected(sent, ownId)) accepted();
    },
    accept: accepted,
    join: accepted,
    offer: ({ sdp }) => text(sdp) && link?.takeOffer(text(sdp)),
    answer: ({ sdp }) => text(sdp) && link?.takeAnswer(text(sdp)),
    ice: ({ candidate }) => (isRecord(candidate) ? link?.takeCandidate(candidate) : undefined),
    'camera-toggle': ({ on }) => set({ peerCameraOn: on === true }),
    'upgrade-to-video': () => set({ peerCameraOn: true }),
    'downgrade-to-audio': () => set({ peerCameraOn: false }),
    'mute-toggle': ({ muted }) => set({ peerMuted: muted === true }),
    screenshot: () => events?.captured(),
    decline: () => end('declined', false),
    hangup: () => end('remote-hangup', false),
    ended: ({ reason }) => end(serverReason(reason), false),
    away() {
      // While ICE is up the two phones still reach each other, whatever the server says.
      if (!iceUp()) move({ type: 'media-lost' });
    },
  };

  function maybeRestart(): void {
    const connection = link?.connection;
    // Before the friend has answered or offered there is nothing to restart.
    if (!connection?.remoteDescription || ended()) return;
    const now = Date.now();
    const { iceConnectionState: ice } = connection;
    // Lost at 10 000 and now 14 000 gives `lostForMs` 4000. `lastRestartAt` begins at 0, so before
    // the first restart the other time is enormous.
    const times = { lostForMs: lostAt === null ? 0 : now - lostAt, sinceLastRestartMs: now - lastRestartAt };
    if (iceAction({ ice, ...times, signaled: line?.isOpen() ?? false }) !== 'restart') return;
    // Set before the offer takes its turn, so that the next check, a second later, already counts
    // from this restart.
    lastRestartAt = now;
    connection.restartIce();
    inTurn(() => link?.offer(true));
  }

  function followIce(ice: RTCIceConnectionState): void {
    if (!alive || ended()) return;
    if (ICE_UP.includes(ice)) {
      lostAt = null;
      // Only for the first connection, not after each reconnection.
      if (!state().phase.startedAt) haptic.success();
      move({ type: 'media-connected', at: Date.now() });
    } else if (ice === 'disconnected' || ice === 'failed') {
      // Keeps the first moment of a loss: 'disconnected' at second 5 and 'failed' at second 12
      // still count from second 5.
      lostAt ??= Date.now();
      move({ type: 'media-lost' });
      // This state can mend by itself; `checkMedia` looks at it again every second.
      if (ice === 'disconnected') return;
      report(new Error(`ice failed (turn=${relays})`), 'ice-failed');
      maybeRestart();
    }
  }

  /** A connection takes many seconds to notice that the other phone has died; its silence tells sooner. */
  async function listen(): Promise<void> {
    if (!state().phase.startedAt || !iceUp()) return;
    const bytes = (await readCallStats(link?.connection ?? null))?.bytesReceived ?? 0;
    // Reading the statistics takes time, in which the call may have ended or ICE gone down.
    if (!alive || ended() || !iceUp()) return;
    const now = Date.now();
    if (bytes !== heard.bytes) {
      heard = { bytes, at: now };
      // A connection whose ICE never went down fires no event on its return, so fresh bytes have
      // to bring the phase back.
      if (state().phase.phase === 'reconnecting') move({ type: 'media-connected', at: now });
    } else if (bytes > 0 && now - heard.at >= NOTHING_HEARD_MS) move({ type: 'media-lost' });
  }

  async function start(): Promise<void> {
    // A call goes on even if the phone's sound can't be set up.
    await startCallAudio(video, caller).catch(() => {});
    set({ audible: true });
    // Asked for before the media opens, so that both waits run side by side.
    const asked = CallsApi.ice();
    const opened = await openLocalMedia(video, (error) => {
      if (!alive || ended()) return;
      report(error, 'camera');
      toast.info('Camera unavailable. Joining with audio only.');
      camera.allow('audio');
      set({ cameraOn: false });
    });
    const servers = await asked;
    // These tracks aren't in `stream` yet, so `close` couldn't have stopped them.
    if (!alive || ended()) return opened.getTracks().forEach((track) => track.stop());
    relays = servers.some(isTurn);
    stream = opened;
    // A mute tapped earlier found no tracks to silence, so it is applied now.
    silence(state().muted);
    const [picture] = opened.getVideoTracks();
    // The camera may have been turned off, or on, while this one opened.
    if (state().cameraOn && !camera.track()) camera.show(picture ?? null);
    else picture?.stop();
    // Made before the line, because frames that arrive on the line need it.
    link = createPeerLink({
      servers,
      caller,
      stream,
      // Asked anew at each use, so the link sees a camera that was changed since.
      tracks: () => ({ audio: opened.getAudioTracks()[0] ?? null, video: camera.track() }),
      quality: camera.quality,
      send,
      onRemote(remote) {
        forgetStream(state().remote);
        set({ remote });
      },
      onIce: followIce,
    });
    line = connectSignalling(code, {
      opened() {
        set({ signaled: true });
        send({ type: caller ? 'join' : 'accept' });
        tellDevices();
        if (!caller) move({ type: 'accepted' });
      },
      received: (frame) => inTurn(() => handlers[text(frame.type)]?.(frame)),
      // The line is over by itself, so the server isn't told.
      over: (reason) => end(reason, false),
    });
  }

  function silence(muted: boolean): void {
    // A disabled track goes on sending silence, so muting needs no new offer.
    for (const track of stream?.getAudioTracks() ?? []) track.enabled = !muted;
  }

  function fail(error: unknown): void {
    // A camera that fails at the start doesn't come here; the call then goes on with the
    // microphone alone.
    if (!alive || ended()) return;
    report(error, 'media');
    // Browsers name a refusal 'NotAllowedError', others may say it only in the message, so both
    // are searched.
    const refused = error instanceof Error && /permission|notallowed/i.test(`${error.name} ${error.message}`);
    toast.err(refused ? 'Allow the microphone to make calls.' : "Couldn't start the microphone.");
    end('failed', true);
  }

  let ringing: ReturnType<typeof setTimeout> | undefined;
  const timers: ReturnType<typeof setInterval>[] = [];
  const ringOut = () => {
    // The timer isn't cleared when the call is accepted; the remote description is what spares a
    // call under way.
    if (!link?.connection.remoteDescription) end(caller ? 'no-answer' : 'failed', true);
  };
  const checkMedia = () => {
    void listen();
    if (lostAt === null || ended()) return;
    if (Date.now() - lostAt > RECONNECT_GIVE_UP_MS) end('failed', true);
    else maybeRestart();
  };

  return {
    store,
    camera,
    // `heard` is the listener here and hides the byte counter of the same name.
    begin(heard: CallEvents): void {
      events = heard;
      start().catch(fail);
      ringing = setTimeout(ringOut, RING_TIMEOUT_MS + 2000);
      timers.push(setInterval(checkMedia, CHECK_MS), setInterval(() => void camera.judge().catch(() => {}), QUALITY_MS));
    },
    hangup: () => end('hangup', true),
    toggleMute(): void {
      const muted = !state().muted;
      // Before the microphone is open this does nothing, and `start` applies the stored choice.
      silence(muted);
      set({ muted });
      send({ type: 'mute-toggle', muted });
    },
    tellScreenshot: () => send({ type: 'screenshot' }),
    connection: () => link?.connection ?? null,
    /** Whether a server could pass media on, where the phones can't reach each other. */
    relays: () => relays,

    close(): void {
      if (!alive) return;
      // First of all, so that queued tasks and the ICE events of closing no longer do anything.
      alive = false;
      clearTimeout(ringing);
      timers.forEach(clearInterval);
      // Closing a running call tells the server, but doesn't call `events.ended`: whoever closes
      // it knows.
      if (!ended()) {
        move({ type: 'end', reason: 'gone' });
        leave(true);
      }
      line?.close();
      forgetStream(state().remote);
      camera.show(null);
      stream?.getTracks().forEach((track) => track.stop());
      link?.connection.close();
      void stopCallAudio().catch(() => {});
    },
  };
}
