/*
 * Draws the large card for a player without a squad, with the pitch, the steps and the ways in.
 * What the buttons do, and the sheet they open, come from `useSquadStart`, so this component holds
 * no state of its own.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { StepStrip } from '../sheets/StepStrip';
import { useSquad } from '../squadStore';
import { FROM, heroLook as styles, START_COLOURS, TO } from './heroLook';
import { PlaceholderStack } from './SquadFaces';
import { useSquadStart } from './useSquadStart';

export function StartCard() {
  // Read from the store, so the steps vanish as soon as the intro counts as seen. "How squads
  // work" stays, as the way back to the explanation.
  const introSeen = useSquad((squad) => squad.introSeen);
  // `sheet` has to be rendered somewhere in the card, or `show` would have no visible effect.
  // While `busy`, the start button is disabled and changes its label, but its accessibility label
  // stays the same.
  const { busy, start, show, sheet } = useSquadStart();
  return (
    <LinearGradient colors={START_COLOURS} start={FROM} end={TO} style={styles.card}>
      <View style={styles.top}>
        <PlaceholderStack />
        <View style={styles.tag}>
          <View style={[styles.dot, { backgroundColor: '#FF4B4B' }]} />
          <Text {...fitOne(0.7)} style={styles.tagText}>
            PLAY WITH FRIENDS
          </Text>
        </View>
      </View>
      <View>
        <Text accessibilityRole="header" style={styles.title}>
          Squad up
        </Text>
        <Text style={styles.text}>Make a squad, invite friends, then hop between multiplayer games together.</Text>
      </View>
      {!introSeen && <StepStrip light />}
      <View style={styles.stack}>
        <Button3D label={busy ? 'Starting…' : 'Start a squad'} tone="yellow" accessibilityLabel="Start a squad" disabled={busy} onPress={start} />
        <Button3D label="Join with code" tone="ghost" accessibilityLabel="Join a squad with a code" onPress={show('join')} />
      </View>
      <PressScale aria-label="How squads work" feedback="tick" onPress={show('how')} style={styles.link}>
        <Text style={styles.linkText}>How squads work ›</Text>
      </PressScale>
      {sheet}
    </LinearGradient>
  );
}
