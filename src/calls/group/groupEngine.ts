/*
 * Runs one person's end of a group call and publishes it through a store. `begin` opens the
 * meeting and the signalling line side by side; from then on meeting events and a timer drive
 * `sync`, which turns the meeting's members into tiles, while a second timer judges the link and
 * switches one's own picture. Ending and closing are separate steps: `end` freezes the state and
 * tells the listener, `close` stops the timers and leaves the meeting. Opening takes several
 * awaits, so `enter` looks after them whether the call was closed meanwhile. The user's choice of
 * sound and camera is kept at module level, by the code of the latest call.
 */
import { createStore } from 'zustand/vanilla';
import { failureText } from '@/core/failureText';
import { getNetHealth } from '@/core/rest/netHealth';
import { reportError } from '@/core/telemetry/crash';
import { startCallAudio, stopCallAudio } from '@/platform/callAudio';
import { initMeeting } from '@/platform/meeting';
import { type Meeting, MEETING_EVENTS, type MeetingMember } from '@/platform/meeting.types';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import { ensureCameraPermission } from '../callPermissions';
import { CallsApi, reportCallStats } from '../CallsApi';
import { connectSignalling } from '../engine/signalling';
import type { EndReason } from '../rules/callPhase';
import { type QualityPolicy, stepPolicy } from '../rules/callQuality';
import { RING_EVERY_MS } from '../rules/negotiation';
import { createPictures } from './pictures';

/**
 * `picture` is null while the camera is off or its track isn't there yet.
 */
export interface GroupTile {
  id: string;
  name: string;
  picture: MediaStream | null;
  muted: boolean;
  speaking: boolean;
}

interface GroupCallState {
  /** Empty while somebody else is there. */
  status: string;
  /** The others. */
  tiles: readonly GroupTile[];
  preview: MediaStream | null;
  /**
   * Before joining this follows the user's choice, afterwards the state of the meeting's own
   * member.
   */
  muted: boolean;
  /** One wants to be seen. */
  cameraOn: boolean;
  /**
   * Set while the camera is being switched in a joined meeting; further toggles are ignored until
   * then.
   */
  cameraBusy: boolean;
  /** The link is too weak for one's own picture. */
  weak: boolean;
  /** When the first of the others was there. */
  startedAt: number | null;
}

interface GroupCallEvents {
  /**
   * Called at most once, and not by `close`. The duration is 0 if nobody ever came.
   */
  ended: (reason: EndReason, durationMs: number) => void;
  captured: () => void;
}

export const MOST_TILES = 7;
const WAITING = 'Waiting for friends…';
const BROKEN = 'Call dropped';
/**
 * Polling goes on beside the events, so a broken connection is noticed even if no member event
 * comes.
 */
const SYNC_MS = 1500;
const QUALITY_MS = 2000;

/**
 * Sums up what is drawn of a member: id "a" with camera on, muted, silent and track "t1" gives
 * "a:1:0:0:t1".
 */
const flags = ({ id, videoEnabled, audioEnabled, isSpeaking, videoTrack }: MeetingMember) =>
  [id, +videoEnabled, +audioEnabled, +isSpeaking, videoTrack?.id].join(':');

/** What the user wants to be on in the latest call: taken up anew, it goes on as it was left. */
let latest = { code: '', defaults: { audio: true, video: true } };

export type GroupCall = ReturnType<typeof createGroupCall>;

/** One's own end of a call with several friends. The meeting carries sound and pictures; the call's line says who is called, and when it is over. */
export function createGroupCall(code: string) {
  if (latest.code !== code) latest = { code, defaults: { audio: true, video: true } };
  // The same object as in `latest`, changed in place by the toggles; that is how a later call with
  // the same code finds them.
  const { defaults } = latest;
  const store = createStore<GroupCallState>(() => ({
    status: 'Connecting…',
    tiles: [],
    preview: null,
    muted: !defaults.audio,
    cameraOn: defaults.video,
    cameraBusy: false,
    weak: false,
    startedAt: null,
  }));
  const { getState: state, setState: set } = store;
  const pictures = createPictures();
  const timers: ReturnType<typeof setInterval>[] = [];
  let events: GroupCallEvents | null = null;
  let line: ReturnType<typeof connectSignalling> | null = null;
  // Set before the room is joined, so having a meeting doesn't yet mean being in it; `joined`
  // tells that.
  let meeting: Meeting | null = null;
  let joined = false;
  // Turns false in `close`. `ended` may come earlier, while the meeting is still open.
  let alive = true;
  let ended = false;
  let signature = '';
  let policy: QualityPolicy = { quality: '360p', ceiling: '360p', goodStreak: 0, badStreak: 0 };

  // Copies the meeting into the store, unless nothing in the signature has changed. After the end
  // it does nothing, so a meeting that breaks then can't change the last status. The start time is
  // set once and survives everybody leaving.
  function sync(): void {
    if (!alive || ended || !meeting) return;
    const { self } = meeting;
    const broken = joined && meeting.broken;
    const others = meeting.participants.joined.toArray();
    // The broken flag is part of the signature, as it changes the status without any member
    // changing.
    const now = [broken, ...[self, ...others].map(flags)].join();
    if (now === signature) return;
    signature = now;
    const shown = others.slice(0, MOST_TILES);
    const pictureOf = ({ id, videoEnabled, videoTrack }: MeetingMember) => pictures.of(id, (videoEnabled && videoTrack) || null);
    set({
      tiles: shown.map((member) => ({
        id: member.id,
        name: member.name,
        picture: pictureOf(member),
        muted: !member.audioEnabled,
        speaking: member.isSpeaking,
      })),
      preview: pictureOf({ ...self, id: 'me' }),
      muted: joined ? !self.audioEnabled : !defaults.audio,
      status: broken ? BROKEN : others.length ? '' : WAITING,
      startedAt: state().startedAt ?? (others.length ? Date.now() : null),
    });
    // Comes after the new tiles are set, so the streams of those who left are let go when no tile
    // shows them any more.
    pictures.keepOnly(['me', ...shown.map(({ id }) => id)]);
  }

  // Token, meeting, room: a failure at any of them ends in a status text, and is not thrown to the
  // caller. Once the call is closed, failures are dropped silently.
  async function enter(): Promise<void> {
    void startCallAudio(true).catch(() => {});
    try {
      const { provider, authToken } = await CallsApi.sfuToken(code);
      if (!alive) return;
      if (provider !== 'realtimekit') return set({ status: 'Group video needs RealtimeKit' });
      meeting = await initMeeting({ authToken, defaults });
    } catch (error) {
      if (!alive) return;
      reportError(error, { source: 'call.group-token' });
      set({ status: failureText(error, 'Could not connect') });
      return;
    }
    // Camera and microphone may be on already.
    if (!alive) return void meeting.leaveRoom().catch(() => {});
    const { self, participants } = meeting;
    // Listening starts before joining, so members that appear during the join are not missed.
    for (const event of MEETING_EVENTS) participants.joined.on(event, sync);
    try {
      await meeting.joinRoom();
    } catch (error) {
      if (!alive) return;
      reportError(error, { source: 'call.group-join' });
      set({ status: 'Could not join' });
      return;
    }
    joined = true;
    // Turned off while they were being turned on.
    await Promise.allSettled([!defaults.audio && self.disableAudio(), !defaults.video && self.disableVideo()]);
    // The call may have been closed during the join or the switching off. From here to the timers
    // nothing is awaited, so `close` can't slip in between and miss them.
    if (!alive) return void meeting.leaveRoom().catch(() => {});
    haptic.success();
    // The user's choice stays on, though the store shows the camera off; taking the call up anew
    // tries it again.
    if (defaults.video && !meeting.self.videoEnabled) {
      set({ cameraOn: false });
      toast.info('Camera unavailable. Joining with audio only.');
    }
    sync();
    timers.push(setInterval(sync, SYNC_MS), setInterval(judge, QUALITY_MS));
  }

  /** On a weak link one is heard rather than seen. */
  function judge(): void {
    // With the camera turned off by the user there is nothing to hold back. On a weak link
    // `cameraOn` stays true, which keeps the judging going and lets the picture return.
    if (!meeting || !state().cameraOn) return;
    const { quality } = policy;
    // Only the health of the network is known here; the link's own figures are passed as null.
    policy = stepPolicy(policy, { health: getNetHealth(), outKbps: null, rttMs: null, lossPct: null });
    if (policy.quality === quality) return;
    const weak = policy.quality === 'audio';
    set({ weak });
    void showMyself(!weak).catch(() => {});
  }

  async function showMyself(on: boolean): Promise<void> {
    await (on ? meeting?.self.enableVideo() : meeting?.self.disableVideo());
    sync();
  }

  // The flag is set before anyone is told, so a second ending, from either side, returns at once.
  // "hangup" goes out on the line only if the user ended the call; a call ended by the others
  // sends nothing.
  function end(reason: EndReason): void {
    if (ended) return;
    ended = true;
    const { startedAt } = state();
    line?.end(reason === 'hangup' ? { type: 'hangup' } : null);
    events?.ended(reason, startedAt ? Date.now() - startedAt : 0);
  }

  return {
    store,

    begin(heard: GroupCallEvents): void {
      events = heard;
      void enter();
      line = connectSignalling(
        code,
        {
          opened: () => line?.send({ type: 'join' }),
          received({ type }) {
            if (type === 'ended') end('remote-hangup');
            else if (type === 'screenshot') events?.captured();
          },
          // The meeting goes on without it.
          over() {},
        },
        { once: true },
      );
      // Rings until the first of the others has come. It doesn't start again if they all leave,
      // since the start time stays.
      timers.push(setInterval(() => !ended && state().startedAt === null && line?.send({ type: 'ring' }), RING_EVERY_MS));
    },

    hangup: () => end('hangup'),
    tellScreenshot: () => line?.send({ type: 'screenshot' }),

    toggleMute(): void {
      // Not in the room yet: just the choice is turned over, and `enter` applies it on joining.
      if (!meeting || !joined) {
        defaults.audio = !defaults.audio;
        return set({ muted: !defaults.audio });
      }
      const { self } = meeting;
      defaults.audio = !self.audioEnabled;
      // Being async, it turns a direct throw into a rejection too, which ends in the toast. The
      // store isn't set here; `sync` reads the outcome from the meeting.
      const turned = async () => (defaults.audio ? self.enableAudio() : self.disableAudio());
      turned().then(sync, () => toast.err("Couldn't start the microphone."));
    },

    async toggleCamera(): Promise<void> {
      if (state().cameraBusy) return;
      const cameraOn = !state().cameraOn;
      if (!joined) {
        defaults.video = cameraOn;
        return set({ cameraOn });
      }
      // Permission is asked for only when turning on within the meeting; if it is refused, nothing
      // has changed yet.
      if (cameraOn && !(await ensureCameraPermission())) return;
      defaults.video = cameraOn;
      // A fresh start for the judging, so a link found weak before doesn't count against a camera
      // just switched.
      policy = { ...policy, quality: '360p', goodStreak: 0, badStreak: 0 };
      set({ cameraOn, cameraBusy: true, weak: false });
      await showMyself(cameraOn).catch(() => {
        set({ cameraOn: false });
        toast.err("Couldn't start the camera.");
      });
      set({ cameraBusy: false });
    },

    close(): void {
      // A second call does nothing, so the statistics go out once at most.
      if (!alive) return;
      alive = false;
      timers.forEach(clearInterval);
      for (const event of MEETING_EVENTS) meeting?.participants.joined.off(event, sync);
      // Closing a call that hasn't ended counts as hanging up, but `ended` isn't reported to the
      // listener.
      if (!ended) {
        ended = true;
        line?.end({ type: 'hangup' });
      }
      line?.close();
      const { startedAt, cameraOn: video } = state();
      // Without a start time nobody ever came, and there is nothing to report. The duration runs
      // until now, not until the end of the call.
      if (startedAt) {
        void reportCallStats(code, { durationMs: Date.now() - startedAt, endReason: 'left', group: true, video, sampledAt30s: false });
      }
      meeting?.leaveRoom().catch(() => {});
      pictures.keepOnly([]);
      void stopCallAudio().catch(() => {});
    },
  };
}
