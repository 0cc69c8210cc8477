/*
 * Keeps the call of the store running above the screens and lends it what it needs of the phone.
 * Without a session nothing is drawn; with one, `LiveCall` looks up the peer, holds audio and
 * wakefulness, keeps the notice and draws a group call or a call of two. The store says whether
 * the call has ended or is small, and the effects give back what they took.
 */
import { usePathname } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sameId } from '@/chat/messages/dmRules';
import { sameSession } from '@/core/session/epoch';
import { useMeLite } from '@/core/session/SessionProvider';
import { keepAwake, letSleep } from '@/platform/keepAwake';
import { setCallAudio } from '@/ui/sound/audioFocus';
import { CallsApi } from './CallsApi';
import { callControls, callUi, type CallSession, useCallStore } from './callStore';
import { setActiveCall } from './incomingCall';
import { ensureCallNotificationPermission, onOngoingCallAction, setCallWindow, startOngoingCall, stopOngoingCall, updateOngoingCall } from './ongoingCall';
import type { EndReason } from './rules/callPhase';
import { finishCall } from './screen/callEnd';
import { GroupCall } from './group/GroupCall';
import { openCallMenu } from './screen/callMenu';
import { minimiseCall, returnToCall } from './screen/callRoute';
import { moveToSquad } from './screen/moveToSquad';
import { type CallPeer, P2PCall } from './screen/P2PCall';

const AWAKE = 'call';

/** Keeps the open call alive above every screen. */
export function CallProvider() {
  const session = useCallStore((state) => state.session);
  // The key makes another code mount anew, so no peer or session check of the last call is carried
  // over.
  return session && <LiveCall key={session.code} session={session} />;
}

/** Who is on the other side, as the server knows them. */
function usePeer({ code, name, group }: CallSession): CallPeer {
  const ownId = useMeLite()?.id;
  const [peer, setPeer] = useState<CallPeer>({ id: null, name, avatarUrl: null });
  useEffect(() => {
    // Keeps a late answer from setting the peer after the unmount or for an earlier code.
    let dropped = false;
    CallsApi.view(code).then(
      ({ name: ofGroup, members }) => {
        // In a call of two, the other is the first member whose id isn't the user's own. If there
        // is none, or the request fails, the name from the session stays.
        const other = group ? { id: null, name: ofGroup, avatarUrl: null } : members.find(({ id }) => !sameId(id, ownId));
        if (group && ofGroup) callUi.named(code, ofGroup);
        // An empty name or a missing picture doesn't wipe out what is known: "asha" stays when the
        // server sends "".
        if (other && !dropped) setPeer((before) => ({ id: other.id, name: other.name || before.name, avatarUrl: other.avatarUrl ?? before.avatarUrl }));
      },
      () => {},
    );
    return () => void (dropped = true);
  }, [code, group, ownId]);
  return peer;
}

/** While the call runs it has the phone: its audio, its window, its screen. */
function useCallHolds(running: boolean): void {
  useEffect(() => {
    // The clean-up also runs when `running` turns false, so an ended call lets go of the phone
    // even while it is still drawn.
    if (!running) return;
    setCallAudio(true);
    setCallWindow(true);
    void keepAwake(AWAKE);
    return () => {
      setCallAudio(false);
      setCallWindow(false);
      void letSleep(AWAKE);
    };
  }, [running]);
}

/** The notice that stays while the user is elsewhere, and its buttons. */
function useOngoingNotice({ code, video }: CallSession, name: string, running: boolean): void {
  const muted = useCallStore((state) => state.live.muted);
  const connected = useCallStore((state) => state.live.startedAt !== null);
  useEffect(() => {
    ensureCallNotificationPermission();
    // The controls are looked up at the press, so one listener, set once, reaches the present
    // ones; without them a press does nothing. Whatever isn't 'mute' hangs up.
    const silence = onOngoingCallAction((action) => callControls.get()?.[action === 'mute' ? 'toggleMute' : 'hangup']());
    return () => {
      silence();
      stopOngoingCall();
    };
  }, []);
  // `muted` is read from the store and left out of the list, so muting doesn't start the notice
  // again but only updates it below. `connected` is listed to start it again once the call has its
  // start time.
  useEffect(() => {
    if (running) startOngoingCall({ name, code, video, muted: useCallStore.getState().live.muted });
    else stopOngoingCall();
  }, [name, code, video, running, connected]);
  useEffect(() => {
    if (running) updateOngoingCall({ muted });
  }, [running, muted]);
}

function LiveCall({ session }: { session: CallSession }) {
  const { code, role, video, group } = session;
  const ended = useCallStore((state) => state.ended);
  const minimised = useCallStore((state) => state.view === 'mini');
  const me = useMeLite();
  // Called once, on the first render; the check it returns is asked when the call ends, and if it
  // fails `finishCall` gets no `me`.
  const [stillSigned] = useState(sameSession);
  const peer = usePeer(session);
  useEffect(() => {
    setActiveCall(code);
    return () => setActiveCall(null);
  }, [code]);
  useCallHolds(!ended);
  useOngoingNotice(session, peer.name, !ended);
  const onItsScreen = usePathname().startsWith(`/call/${code}`);
  // Whichever way the user comes to the call's own address, the call leaves its small form.
  useEffect(() => {
    if (onItsScreen) callUi.restore();
  }, [onItsScreen]);

  const shared = {
    code,
    minimised,
    onEnd: (reason: EndReason, durationMs: number) => finishCall(session, { me: stillSigned() ? me : null, peerId: peer.id }, reason, durationMs),
    onSquad: (endCall: () => void) => void moveToSquad(code, endCall),
    onMinimise: minimiseCall,
    onRestore: returnToCall,
  };
  // 'box-none' lets touches beside the call's own views through to the screen below; after the
  // end, 'none' lets all of them through.
  return (
    <View pointerEvents={ended ? 'none' : 'box-none'} style={styles.layer}>
      {group ? (
        <GroupCall {...shared} title={peer.name} />
      ) : (
        <P2PCall {...shared} role={role} video={video} peer={peer} onMore={(endCall) => openCallMenu(peer, endCall)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ layer: StyleSheet.absoluteFill });
