/*
 * Looks after the camera of one call: it opens and stops the track, shows it as the preview, hands
 * it to the peer link and tells the friend. Turning the camera on, off or around passes through
 * one busy flag, so two such changes don't overlap. Meanwhile `judge` measures the link and may
 * lower the quality or hold the pictures back. On a weak link the track stays open for its owner,
 * and only what is sent becomes null.
 */
import { getNetHealth } from '@/core/rest/netHealth';
import { reportError } from '@/core/telemetry/crash';
import { forgetStream, streamOf } from '@/platform/webRtc';
import { toast } from '@/ui/layers/toast';
import { ensureCameraPermission } from '../callPermissions';
import { statsEntries } from '../CallsApi';
import type { Facing } from '../media/callMedia';
import { type CallQuality, type LinkSample, type QualityPolicy, setCeiling, stepPolicy, tooWeak, type VideoQuality } from '../rules/callQuality';
import { sampleFromStats } from '../rules/callStats';
import type { CallStore } from './callState';
import { openCamera } from './localMedia';
import type { PeerLink } from './peerLink';
import type { CallFrame } from './signalling';

interface CallCameraOptions {
  store: CallStore;
  link: () => PeerLink | null;
  send: (frame: CallFrame) => void;
  /** Results that come after the call has gone are let go of. */
  alive: () => boolean;
}

export type CallCamera = ReturnType<typeof createCallCamera>;

/** This phone's picture in a call: its camera, and how finely it is sent. */
export function createCallCamera({ store, link, send, alive }: CallCameraOptions) {
  const { getState: state, setState: set } = store;
  const first: CallQuality = state().cameraOn ? '360p' : 'audio';
  // The quality 'audio' stands for no pictures at all.
  let policy: QualityPolicy = { quality: first, ceiling: first, goodStreak: 0, badStreak: 0 };
  let track: MediaStreamTrack | null = null;
  let facing: Facing = 'user';
  let sample: LinkSample | null = null;

  /** Shows it to its owner, in place of the one before. */
  function show(next: MediaStreamTrack | null): void {
    // Stopping the old track frees the camera, so null turns it off. Passing the track that is
    // already held would stop that one too.
    track?.stop();
    track = next;
    forgetStream(state().preview);
    set({ preview: next && streamOf([next]) });
  }

  /** What the friend gets of it. */
  const sent = () => (state().weak ? null : track);

  function allow(quality: CallQuality): void {
    policy = setCeiling({ ...policy, quality }, quality);
  }

  // The new track is put in place first, because `sent` reads it. Before there is a link the other
  // two steps do nothing; a link made later asks for the track itself.
  async function switchTo(next: MediaStreamTrack | null): Promise<void> {
    show(next);
    await link()?.sendVideo(sent());
    await link()?.applyQuality();
  }

  async function turn(on: boolean): Promise<void> {
    if (on && !(await ensureCameraPermission())) return;
    // Without a sample yet, the camera starts at 360p.
    const fine: VideoQuality = sample && !tooWeak('720p', sample) ? '720p' : '360p';
    // Set before the camera opens, so that the engine, still opening its first media, already sees
    // the choice.
    set({ cameraOn: on, weak: false });
    allow(on ? fine : 'audio');
    const next = on ? await openCamera(fine, facing).catch(() => null) : null;
    // A track that arrives after the call has closed is held by nobody else, so it has to be
    // stopped here.
    if (!alive()) return next?.stop();
    await switchTo(next);
    if (on && !next) {
      set({ cameraOn: false });
      allow('audio');
      toast.err("Couldn't start the camera.");
    } else send({ type: on ? 'upgrade-to-video' : 'downgrade-to-audio' });
  }

  async function turnAround(): Promise<void> {
    if (!track) return;
    // While the link is weak the quality is 'audio', which no camera can be opened with.
    const quality = policy.quality === 'audio' ? '360p' : policy.quality;
    // The side in use comes second: if the other one can't be opened, the old picture comes back.
    const choices: Facing[] = facing === 'user' ? ['environment', 'user'] : ['user', 'environment'];
    show(null); // Most phones open one camera at a time.
    for (const wanted of choices) {
      const next = await openCamera(quality, wanted).catch(() => null);
      if (!alive()) return next?.stop();
      if (!next) continue;
      facing = wanted;
      return switchTo(next);
    }
    // Otherwise the friend would go on looking at the last picture.
    set({ cameraOn: false, weak: false });
    allow('audio');
    await link()?.sendVideo(null);
    send({ type: 'downgrade-to-audio' });
    toast.err("Couldn't switch the camera.");
  }

  // A tap while another change runs is dropped, not queued. Errors end here, so the busy flag is
  // cleared after a failure too.
  async function alone(change: () => Promise<void>): Promise<void> {
    if (state().cameraBusy || state().phase.phase === 'ended') return;
    set({ cameraBusy: true });
    await change().catch((error: unknown) => alive() && reportError(error, { source: 'call.camera' }));
    set({ cameraBusy: false });
  }

  return {
    show,
    allow,
    track: sent,
    quality: () => policy.quality,
    /** As in a mirror. */
    facesUser: () => facing === 'user',
    toggle: () => alone(() => turn(!state().cameraOn)),
    flip: () => alone(turnAround),

    /** Follows the link: less fine pictures, or none, while it is weak. */
    async judge(): Promise<void> {
      if (!track || state().phase.phase !== 'active') return;
      sample = sampleFromStats(await statsEntries(link()?.connection ?? null), getNetHealth());
      // Kept from before the step, so that the link is touched only when the level has changed.
      const { quality } = policy;
      policy = stepPolicy(policy, sample);
      if (policy.quality === quality || !alive()) return;
      const weak = policy.quality === 'audio';
      // From 360p to 'audio' the friend is told the camera is off and the sender gets null; back
      // at 360p the same open track is sent again. Between 720p and 360p only the encoding
      // changes.
      if (weak !== state().weak) {
        set({ weak });
        send({ type: 'camera-toggle', on: !weak });
        await link()?.sendVideo(sent());
      }
      await link()?.applyQuality();
    },
  };
}
