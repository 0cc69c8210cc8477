/*
 * Runs a call between two people and draws it. The outer component creates the call engine, begins
 * it on mount and closes it on unmount; the inner one follows the engine's store and picks between
 * the full screen and the small window. Minimising only changes what is drawn, so the engine lives
 * on as long as this component stays mounted. Mute, hangup and live status are also passed to the
 * call store, for use outside this screen.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { useMeLite } from '@/core/session/SessionProvider';
import { CallSound, CallVideo } from '@/platform/callVideo';
import { toast } from '@/ui/layers/toast';
import { haptic } from '@/ui/touch/haptic';
import { useAudioRoute } from '../audio/useAudioRoute';
import { callControls, callUi } from '../callStore';
import { AvatarStage } from '../chrome/AvatarStage';
import { CallBackdrop } from '../chrome/CallBackdrop';
import { ControlBar } from '../chrome/ControlBar';
import { SquadNudge, useSquadNudge } from '../chrome/SquadNudge';
import { TopInfo } from '../chrome/TopInfo';
import { useAutoHide } from '../chrome/useAutoHide';
import { WeakLink } from '../chrome/WeakLink';
import { type Call, createCall } from '../engine/callEngine';
import { DraggablePip } from '../floating/DraggablePip';
import { setProximity } from '../ongoingCall';
import { startRingback } from '../ringing/ringSounds';
import { type EndReason, statusLine } from '../rules/callPhase';
import { useCallCaptureGuard } from '../useCallCaptureGuard';
import { Diagnostics } from './Diagnostics';
import { MiniCall } from './MiniCall';

export interface CallPeer {
  /** Null until the server has told. */
  id: string | null;
  name: string;
  avatarUrl: string | null;
}

interface P2PCallProps {
  code: string;
  role: 'caller' | 'callee';
  video: boolean;
  peer: CallPeer;
  minimised: boolean;
  onEnd: (reason: EndReason, durationMs: number) => void;
  /** Gets what ends the call. */
  onMore: (endCall: () => void) => void;
  /** Gets it as well. */
  onSquad: (endCall: () => void) => void;
  onMinimise: () => void;
  onRestore: () => void;
}

const HIDE_MS = 4000;

/** A call between two people, on the whole screen or in a corner of it. */
export function P2PCall({ code, role, video, peer, minimised, onEnd, onMore, onSquad, onMinimise, onRestore }: P2PCallProps) {
  const ownId = useMeLite()?.id ?? null;
  // The initialiser runs on the first render only, so a later change of `code` or `role` doesn't
  // reach the engine. Another call needs a fresh mount.
  const [call] = useState(() => createCall({ code, role, video, ownId }));
  // An effect event sees the latest `onEnd` without being a dependency. As a dependency, a new
  // callback from the parent would rerun the effect below and close the running call.
  const ended = useEffectEvent(onEnd);
  // Tells of the other side's attempt; our own goes out through `call.tellScreenshot` in the view.
  const captured = useEffectEvent(() => {
    toast.info(`@${peer.name} tried to take a screenshot`);
    haptic.warn();
  });
  useEffect(() => {
    call.begin({ ended: (reason, durationMs) => ended(reason, durationMs), captured: () => captured() });
    callControls.set({ toggleMute: call.toggleMute, hangup: call.hangup });
    // The shared controls go first, so that nobody reaches for the mute or hangup of a closed
    // call.
    return () => {
      callControls.set(null);
      call.close();
    };
  }, [call]);
  return <CallView call={call} {...{ role, video, peer, minimised, onMore, onSquad, onMinimise, onRestore }} />;
}

type CallViewProps = Omit<P2PCallProps, 'code' | 'onEnd'> & { call: Call };

function CallView({ call, role, video, peer, minimised, onMore, onSquad, onMinimise, onRestore }: CallViewProps) {
  const state = useStore(call.store);
  const { phase, muted, preview, remote, peerCameraOn, cameraOn, cameraBusy } = state;
  const [swapped, setSwapped] = useState(false);
  const [diagnosing, setDiagnosing] = useState(false);
  const [nudged, answerNudge] = useSquadNudge(state.phase.startedAt ?? null);

  const status = statusLine(phase, { signaled: state.signaled, video });
  const startedAt = phase.startedAt ?? null;
  useEffect(() => callUi.setLive({ startedAt, status, muted }), [startedAt, status, muted]);
  // Only the caller hears the ringback, and only while the call is outgoing and `audible` is set.
  // What `startRingback` returns becomes the effect's cleanup, run as soon as one of these
  // changes.
  const rings = role === 'caller' && phase.phase === 'outgoing' && state.audible;
  useEffect(() => (rings ? startRingback() : undefined), [rings]);
  useCallCaptureGuard(phase.phase !== 'ended', call.tellScreenshot);

  const audio = useAudioRoute(phase.phase !== 'ended', video || cameraOn);
  // The proximity sensor is wanted only while the phone is held to the ear: sound from the
  // earpiece and our camera off. The cleanup switches it off on unmount too.
  const atEar = audio.route === 'earpiece' && !cameraOn && phase.phase !== 'ended';
  useEffect(() => {
    setProximity(atEar);
    return () => setProximity(false);
  }, [atEar]);

  // A remote stream may carry sound alone, or video from a camera that was switched off. Null then
  // brings up the avatar, while the sound plays on from `remote`.
  const theirs = peerCameraOn && remote?.getVideoTracks().length ? remote : null;
  // The bars hide by themselves only over the other side's picture; with an avatar or in the small
  // window there is nothing to uncover.
  const bars = useAutoHide(theirs !== null && !minimised, HIDE_MS);
  // Swapping needs their picture. If it goes away, the avatar takes the stage and our preview the
  // small window; `swapped` is kept, so the chosen order returns with the picture.
  const [large, small] = swapped && theirs ? [preview, theirs] : [theirs, preview];
  /** Whoever taps a button still needs the others. */
  const keepBars = () => {
    // Returning false leaves the touch to the button beneath. Hidden bars aren't poked here, since
    // the stage's own press brings them back.
    if (bars.visible) bars.poke();
    return false;
  };
  // Only our own preview is mirrored, and only with the camera that faces the user; the other
  // side's picture keeps its direction.
  const picture = (stream: MediaStream, above: boolean) => (
    <CallVideo stream={stream} mirror={stream === preview && call.camera.facesUser()} above={above} style={StyleSheet.absoluteFill} />
  );
  // Somebody who turns the camera on looks at the screen, so sound moves from the earpiece to the
  // speaker first. Turning it off leaves the route alone.
  const toggleCamera = () => {
    if (!cameraOn && audio.route === 'earpiece') audio.setRoute('speaker');
    void call.camera.toggle();
  };

  // The sound sits outside the choice between small and full view, so it isn't remounted when the
  // call is minimised or restored.
  return (
    <>
      {remote && <CallSound stream={remote} />}
      {minimised ? (
        <MiniCall peer={peer} stream={theirs} {...{ startedAt, status, muted }} onMute={call.toggleMute} onEnd={call.hangup} onRestore={onRestore} />
      ) : (
        <View accessibilityViewIsModal aria-modal onStartShouldSetResponderCapture={keepBars} style={styles.screen}>
          <CallBackdrop />
          <Pressable
            accessible={!bars.visible}
            focusable={!bars.visible}
            role="button"
            aria-label="Show call controls"
            onPress={bars.toggle}
            style={[StyleSheet.absoluteFill, styles.stage]}
          >
            {large ? (
              picture(large, false)
            ) : (
              <AvatarStage name={peer.name} avatarUrl={peer.avatarUrl} pulsing={startedAt === null} sub={state.peerMuted ? `@${peer.name} is muted` : undefined} />
            )}
          </Pressable>
          {small && <DraggablePip onTap={() => setSwapped(!swapped)}>{picture(small, true)}</DraggablePip>}
          <TopInfo
            name={`@${peer.name}`}
            status={status}
            startedAt={startedAt}
            kind={video || preview || theirs ? 'Quipzy video call' : 'Quipzy voice call'}
            visible={bars.visible}
            onMinimise={onMinimise}
            onMore={() => onMore(call.hangup)}
            onDebug={() => setDiagnosing(true)}
          />
          {diagnosing ? (
            <Diagnostics call={call} onClose={() => setDiagnosing(false)} />
          ) : (
            <WeakLink text={state.weak ? 'Weak network. Your video is paused.' : ''} />
          )}
          {nudged && phase.phase !== 'ended' && <SquadNudge onSquad={() => onSquad(call.hangup)} onDismiss={answerNudge} />}
          <ControlBar
            visible={bars.visible}
            {...{ muted, cameraOn, cameraBusy, audio }}
            onMute={call.toggleMute}
            onCamera={toggleCamera}
            onFlip={preview ? () => void call.camera.flip() : undefined}
            onEnd={call.hangup}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, pointerEvents: 'auto' },
  stage: { alignItems: 'center', justifyContent: 'center' },
});
