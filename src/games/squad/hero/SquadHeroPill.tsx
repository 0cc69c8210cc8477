/*
 * Draws a one-row pill that offers a squad to those without one and shows the state of the squad
 * to the others. The store decides which half is mounted: a view gives `InSquad`, a code without a
 * view gives nothing, and neither gives `Start`. `Start` keeps its own busy flag and open sheet,
 * while `InSquad` works everything out from the view on each render.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { MASCOT_STILL } from '@/art/mascot/MascotFace';
import { failureText } from '@/core/failureText';
import { useSession } from '@/core/session/SessionProvider';
import { Image } from '@/platform/image';
import { Button3D } from '@/ui/Button3D';
import { fitOne } from '@/ui/fitText';
import { toast } from '@/ui/layers/toastStore';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { AvatarStack } from '../AvatarStack';
import { JoinCodeSheet } from '../sheets/JoinCodeSheet';
import { SquadExplainer } from '../sheets/SquadExplainer';
import { openSquad, openSquadGame, startSquad } from '../squadActions';
import { useSquad } from '../squadStore';
import { barAction, heroLine, type SquadView } from '../squadView';
import { useRoomOnScreen } from '../useRoomOnScreen';

/** The squad on the Play tab: how to get one, or how it is doing. */
export function SquadHeroPill() {
  const code = useSquad((squad) => squad.code);
  const view = useSquad((squad) => squad.view);
  // The view is asked first. A code alone means that the squad is still being read, and offering
  // to start one then would be wrong.
  if (view) return <InSquad view={view} />;
  return code ? null : <Start />;
}

/**
 * Both the button and the explainer sheet begin a squad through the same `start`, so they share
 * its busy flag and its error message.
 */
function Start() {
  const [busy, setBusy] = useState(false);
  // One value for both sheets, so that they can't be open at the same time.
  const [open, setOpen] = useState<'join' | 'how' | null>(null);
  const start = async () => {
    // Guards the explainer too, whose `onStart` doesn't pass through the button with its loading
    // state.
    if (busy) return;
    haptic.thud();
    setBusy(true);
    try {
      // The squad's page opens only once this has succeeded. A failure skips to the catch and
      // shows a toast, with the fixed sentence as the fallback text.
      await startSquad();
      haptic.success();
      openSquad();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not start a squad'));
    }
    // Reached after success and failure alike, since the catch doesn't throw again. Without it the
    // button would go on loading after an error.
    setBusy(false);
  };
  // Returns a handler, so it can be called while rendering without opening anything.
  const show = (sheet: 'join' | 'how') => () => setOpen(sheet);
  return (
    <View style={styles.pill}>
      <PressScale aria-label="Squad up. How squads work" feedback="tick" onPress={show('how')} style={styles.about}>
        <View {...HIDDEN_ART}>
          <Image source={MASCOT_STILL['07-laughing']} contentFit="contain" cachePolicy="memory" transition={0} style={styles.face} />
        </View>
        <Text {...fitOne(0.7)} style={styles.name}>
          Squad up
        </Text>
      </PressScale>
      <Button3D label="Join code" tone="ghost" size="sm" accessibilityLabel="Join a squad with a code" onPress={show('join')} />
      <Button3D label="Start" tone="yellow" size="sm" accessibilityLabel="Start a squad" loading={busy} onPress={() => void start()} />
      {open === 'join' && <JoinCodeSheet onClose={() => setOpen(null)} />}
      {open === 'how' && <SquadExplainer onClose={() => setOpen(null)} onStart={() => void start()} />}
    </View>
  );
}

/**
 * Gets the view as a prop, so it needs no check for a missing squad.
 */
function InSquad({ view }: { view: SquadView }) {
  const { me } = useSession();
  const room = useRoomOnScreen()?.code ?? null;
  // Without a signed-in player there is no one to work out an action for, and the pill falls back
  // to "Open".
  const action = me ? barAction(view, me.id, room) : null;
  const { name, members, activity } = view;
  const line = heroLine(view);
  // A 'pick' action names no game to go to. The null check also lets TypeScript accept
  // `action.label` below.
  const goes = action !== null && action.kind !== 'pick';
  return (
    <View style={styles.pill}>
      <PressScale aria-label={`Your squad, ${name}. ${line}.`} accessibilityHint="Opens the squad" feedback="tick" onPress={() => openSquad()} style={styles.about}>
        <AvatarStack members={members} size={30} ring="#2B1747" />
        <View style={styles.words}>
          <Text {...fitOne(0.8)} style={styles.name}>
            {name}
          </Text>
          <Text {...fitOne(0.8)} style={styles.line}>
            {line}
          </Text>
        </View>
      </PressScale>
      {goes ? (
        <Button3D label={action.label} size="sm" accessibilityLabel={`${action.label} ${activity?.title ?? 'game'}`} onPress={openSquadGame} />
      ) : (
        <Button3D label="Open" tone="yellow" size="sm" accessibilityLabel="Open squad" onPress={() => openSquad()} />
      )}
    </View>
  );
}

/**
 * `minWidth: 0` with `flex: 1` lets the words shrink beside the buttons instead of pushing them
 * out of the row.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    paddingRight: 10,
    paddingVertical: 8,
    borderRadius: radius.lg,
    backgroundColor: '#2B1747',
  },
  about: { flex: 1, minWidth: 0, minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  face: { width: 32, height: 32 },
  words: { flex: 1, minWidth: 0 },
  name: { flexShrink: 1, fontFamily: F.display, fontSize: 17, lineHeight: 21, color: '#FFFFFF' },
  line: { fontFamily: F.semi, fontSize: 12, lineHeight: 16, color: 'rgba(255,255,255,0.72)' },
});
