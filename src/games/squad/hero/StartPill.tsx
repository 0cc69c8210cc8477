/*
 * Draws the one-row offer for a player without a squad, with the same `useSquadStart` behind it as
 * the large card.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Text } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { FROM, heroLook as styles, START_COLOURS, TO } from './heroLook';
import { MiniFaces } from './SquadFaces';
import { useSquadStart } from './useSquadStart';

export function StartPill() {
  // The faces and title open the explainer, since a row has no space for the steps. `show('how')`
  // and `show('join')` only build handlers here, and `sheet` must stay in the tree for either to
  // appear.
  const { busy, start, show, sheet } = useSquadStart();
  return (
    <LinearGradient colors={START_COLOURS} start={FROM} end={TO} style={styles.pill}>
      <PressScale aria-label="Squad up. How squads work" feedback="tick" onPress={show('how')} style={styles.about}>
        <MiniFaces />
        <Text {...fitOne(0.7)} style={[styles.name, styles.short]}>
          Squad up
        </Text>
      </PressScale>
      <Button3D label="Join code" tone="ghost" size="sm" accessibilityLabel="Join a squad with a code" onPress={show('join')} />
      <Button3D label="Start" tone="yellow" size="sm" accessibilityLabel="Start a squad" loading={busy} onPress={start} />
      {sheet}
    </LinearGradient>
  );
}
