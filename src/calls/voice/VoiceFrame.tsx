/*
 * Holds what the voice screens share: getting in, and showing how that went. `useEntry` runs the
 * caller's `enter` and keeps a grant or a failure text under the room's id. `VoiceFrame` takes
 * that state, shows a bare `VoiceStage` while there is no entry, and then picks the stage that
 * fits the grant's provider.
 */
import { type ComponentProps, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { VoiceGrant } from '@/core/rest/apiChats';
import { failureText } from '@/core/failureText';
import { leaveScreen } from '@/games/rooms/exit/leaveScreen';
import { useLeaveGuard } from '@/games/rooms/exit/useLeaveGuard';
import { Aurora } from '@/games/shell/Aurora';
import { FocusScreen } from '@/ui/activity';
import { haptic } from '@/ui/touch/haptic';
import { LiveKitStage } from './LiveKitStage';
import { RealtimeKitStage } from './RealtimeKitStage';
import type { StagePerson } from './voiceRoom';
import { VoiceStage } from './VoiceStage';

interface Entry<Grant> {
  grant: Grant;
  mic: boolean;
}

/** Goes in once for each room, as soon as it may. */
export function useEntry<Grant>(id: string, ready: boolean, enter: () => Promise<Entry<Grant>>, fallback: string) {
  const [state, setState] = useState<{ id: string; entry?: Entry<Grant>; failure?: string } | null>(null);
  // As an effect event, `enter` needn't be a dependency. It is a new function on each render, and
  // would otherwise send one in again each time.
  const go = useEffectEvent(enter);
  useEffect(() => {
    if (!ready) return;
    let dropped = false;
    go().then(
      (entry) => {
        // The id changed or the screen went away while `enter` was running; a late result must not
        // overwrite the state of the room that followed.
        if (dropped) return;
        setState({ id, entry });
        haptic.success();
      },
      (error: unknown) => !dropped && setState({ id, failure: failureText(error, fallback) }),
    );
    return () => void (dropped = true);
  }, [id, ready, fallback]);
  // After a change of id the old state stays until the new attempt settles. Comparing the ids
  // hides it, so the former room's grant isn't used for the new one.
  return state?.id === id ? state : null;
}

interface VoiceFrameProps {
  title: string;
  entry?: Entry<VoiceGrant>;
  failure?: string;
  connecting: string;
  /** Who is shown until the room stands. */
  people: readonly StagePerson[];
  guard: { title: string; message: string };
  onAnswer?: ComponentProps<typeof VoiceStage>['onAnswer'];
}

const away = () => {
  haptic.thud();
  leaveScreen();
};

/** A voice room's screen, from the door to the goodbye. */
export function VoiceFrame({ title, entry, failure, connecting, people, guard, onAnswer }: VoiceFrameProps) {
  const { top, bottom } = useSafeAreaInsets();
  useLeaveGuard(entry !== undefined, { ...guard, cancelLabel: 'Stay', onLeave: haptic.thud });
  const stage = () => {
    if (!entry) {
      const status = failure ? 'Unavailable' : connecting;
      return <VoiceStage title={title} provider="voice" people={people} status={status} note={failure ?? connecting} muted onLeave={away} />;
    }
    const { grant, mic } = entry;
    if (grant.provider === 'livekit') return <LiveKitStage url={grant.url} token={grant.token} title={title} mic={mic} onLeave={away} onAnswer={onAnswer} />;
    // A meeting room gives no `hand` for its people, so there is nothing for `onAnswer` to answer
    // here.
    return <RealtimeKitStage authToken={grant.authToken} title={title} mic={mic} onLeave={away} />;
  };
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <Aurora palette="night" />
      <View style={[styles.room, { paddingTop: top, paddingBottom: bottom }]}>{stage()}</View>
    </FocusScreen>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: '#0B1418' }, room: { flex: 1 } });
