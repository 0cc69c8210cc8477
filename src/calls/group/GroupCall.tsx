/*
 * Runs a group call from mount to unmount and draws it in full or as a small window. GroupCall
 * creates the engine once, starts it in an effect and publishes its mute and hang-up through
 * callControls. GroupView reads the engine's store and passes the live state on to callUi. Both
 * sizes come from the same mounted component, so minimising doesn't end the call. Faces are
 * fetched apart from the engine and matched to the tiles by name.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from 'zustand';
import { useSession } from '@/core/session/SessionProvider';
import { toast } from '@/ui/layers/toast';
import { useAudioRoute } from '../audio/useAudioRoute';
import { CallsApi } from '../CallsApi';
import { callControls, callUi } from '../callStore';
import { CallBackdrop } from '../chrome/CallBackdrop';
import { ControlBar } from '../chrome/ControlBar';
import { SquadNudge, useSquadNudge } from '../chrome/SquadNudge';
import { TopInfo } from '../chrome/TopInfo';
import { WeakLink } from '../chrome/WeakLink';
import type { EndReason } from '../rules/callPhase';
import { MiniCall } from '../screen/MiniCall';
import { useCallCaptureGuard } from '../useCallCaptureGuard';
import { createGroupCall, type GroupCall as Call } from './groupEngine';
import { GroupTile } from './GroupTile';
import { tileLayout } from './tileLayout';

interface GroupCallProps {
  code: string;
  title: string;
  minimised: boolean;
  onEnd: (reason: EndReason, durationMs: number) => void;
  /** Gets what ends the call. */
  onSquad: (endCall: () => void) => void;
  onMinimise: () => void;
  onRestore: () => void;
}

/** The pictures of those in the call, by their names. */
function useFaces(code: string, call: Call): ReadonlyMap<string, string | null> {
  const [faces, setFaces] = useState<ReadonlyMap<string, string | null>>(new Map());
  // Some come uncalled, long after the start.
  const here = useStore(call.store, ({ tiles }) => tiles.map(({ name }) => name).join());
  useEffect(() => {
    // Cleared when the names change or the view goes, so a slow earlier answer can't overwrite a
    // newer one. A failed request keeps the faces already there.
    let latest = true;
    CallsApi.view(code).then(
      ({ members }) => latest && setFaces(new Map(members.map(({ name, avatarUrl }) => [name, avatarUrl]))),
      () => {},
    );
    return () => void (latest = false);
  }, [code, here]);
  return faces;
}

/** A call among friends, on the whole screen or in a corner of it. */
export function GroupCall({ code, onEnd, ...view }: GroupCallProps) {
  // The initialiser runs for the first render only, so a later change of `code` alone would not
  // make a new call; that takes a remount.
  const [call] = useState(() => createGroupCall(code));
  // Reads the newest onEnd when the call ends, without making it a dependency that would close and
  // restart the call on a new callback.
  const ended = useEffectEvent(onEnd);
  useEffect(() => {
    call.begin({ ended: (reason, durationMs) => ended(reason, durationMs), captured: () => toast.info('Someone tried to take a screenshot') });
    callControls.set({ toggleMute: call.toggleMute, hangup: call.hangup });
    // The controls are withdrawn before the call closes, so nobody can reach a closed call through
    // them.
    return () => {
      callControls.set(null);
      call.close();
    };
  }, [call]);
  return <GroupView call={call} faces={useFaces(code, call)} {...view} />;
}

/**
 * Used both in the reckoning of tile sizes and in the style of the grid; if the two differed, the
 * tiles might no longer fit their rows.
 */
const GAP = 8;
/** What the strip above and the buttons below take. */
const ABOVE = 84;
const BELOW = 140;

function GroupView({ call, faces, title, minimised, onSquad, onMinimise, onRestore }: Omit<GroupCallProps, 'code' | 'onEnd'> & { call: Call; faces: ReturnType<typeof useFaces> }) {
  const { status, tiles, preview, muted, cameraOn, cameraBusy, weak, startedAt } = useStore(call.store);
  const { me } = useSession();
  const insets = useSafeAreaInsets();
  // Zero until the stage has been laid out, and no tile is drawn before that.
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const [nudged, answerNudge] = useSquadNudge(startedAt);
  const audio = useAudioRoute(true, true);
  // Keeps what is shown outside this view in step, and runs in either size since it stands before
  // the early return.
  useEffect(() => callUi.setLive({ startedAt, status, muted }), [startedAt, status, muted]);
  useCallCaptureGuard(true, call.tellScreenshot);

  // The hooks above must stay above this return: their number and order may not change when the
  // call is minimised or restored.
  if (minimised) {
    // Speakers come first, then those without a picture drop out. With A silent on camera, B
    // speaking with the camera off and C speaking on camera, C is shown; if C falls silent, it is
    // A, as equals keep their order. The copy is needed because sort works in place and would
    // reorder the store's own array.
    const [seen] = [...tiles].sort((a, b) => +b.speaking - +a.speaking).filter(({ picture }) => picture);
    return (
      <MiniCall
        peer={{ id: null, name: title, avatarUrl: null }}
        title={title}
        stream={seen?.picture ?? null}
        {...{ startedAt, status, muted }}
        onMute={call.toggleMute}
        onEnd={call.hangup}
        onRestore={onRestore}
      />
    );
  }
  // One more than the tiles of the others, for one's own, which is drawn last from `preview`.
  const size = tileLayout(tiles.length + 1, room, GAP);
  return (
    <View accessibilityViewIsModal aria-modal style={styles.screen}>
      <CallBackdrop />
      <View style={[styles.stage, { paddingTop: insets.top + ABOVE, paddingBottom: insets.bottom + BELOW }]}>
        <View onLayout={({ nativeEvent: { layout } }) => setRoom({ width: layout.width, height: layout.height })} style={styles.tiles}>
          {room.width > 0 && (
            <>
              {tiles.map((tile) => (
                <GroupTile key={tile.id} {...tile} face={faces.get(tile.name)} size={size} />
              ))}
              <GroupTile me name={me?.username ?? 'you'} face={me?.avatar_url} picture={preview} muted={muted} size={size} />
            </>
          )}
        </View>
      </View>
      <TopInfo name={title} status={status} startedAt={startedAt} kind="Quipzy group video call" onMinimise={onMinimise} />
      <WeakLink text={weak ? 'Weak network. Your video is paused.' : ''} />
      {nudged && <SquadNudge onSquad={() => onSquad(call.hangup)} onDismiss={answerNudge} />}
      <ControlBar {...{ muted, cameraOn, cameraBusy, audio }} onMute={call.toggleMute} onCamera={() => void call.toggleCamera()} onEnd={call.hangup} />
    </View>
  );
}

/**
 * The top and bottom padding of the stage are set where it is drawn, since they depend on the
 * insets.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, pointerEvents: 'auto' },
  stage: { flex: 1, paddingHorizontal: 12 },
  tiles: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'center', justifyContent: 'center', gap: GAP },
});
