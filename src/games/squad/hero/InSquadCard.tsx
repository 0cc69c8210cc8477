/*
 * Draws the large card for a player who is in a squad. `useSquadNow` turns the view into the
 * status line, its spoken form and the game to go to, if there is one. The upper part opens the
 * squad, and the buttons below lead to the game or to the squad.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { fitOne } from '@/ui/fitText';
import { C } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { AvatarStack } from '../AvatarStack';
import { openSquad, openSquadGame } from '../squadActions';
import type { SquadView } from '../squadView';
import { FROM, heroLook as styles, SQUAD_COLOURS, SQUAD_RING, TO } from './heroLook';
import { useSquadNow } from './useSquadNow';

export function InSquadCard({ view }: { view: SquadView }) {
  // `go` is null when there is no game to go to. The first button is then left out, and the second
  // turns from ghost to yellow to become the main one.
  const { line, spoken, go } = useSquadNow(view);
  // Changes only the words of the second button, which opens the squad either way: a running game
  // gives "Open squad", none or an ended one "Pick a game".
  const picks = !view.activity || view.activity.ended;
  return (
    <LinearGradient colors={SQUAD_COLOURS} start={FROM} end={TO} style={[styles.card, styles.inside]}>
      <PressScale aria-label={spoken} accessibilityHint="Opens the squad" feedback="tick" onPress={() => openSquad()} style={{ gap: 10 }}>
        <View style={styles.top}>
          <AvatarStack members={view.members} size={40} ring={SQUAD_RING} />
          <View style={[styles.tag, { backgroundColor: 'rgba(88,204,2,0.22)' }]}>
            <View style={[styles.dot, { backgroundColor: C.green }]} />
            <Text {...fitOne(0.7)} style={styles.tagText}>
              YOUR SQUAD
            </Text>
          </View>
        </View>
        <View>
          <Text {...fitOne(0.8)} style={styles.title}>
            {view.name}
          </Text>
          <Text {...fitOne(0.8)} style={styles.text}>
            {line}
          </Text>
        </View>
      </PressScale>
      <View style={styles.row}>
        {go && <Button3D label={`${go.label} ${go.emoji}`} accessibilityLabel={go.spoken} onPress={openSquadGame} style={styles.wide} />}
        <Button3D
          label={picks ? 'Pick a game' : 'Open squad'}
          tone={go ? 'ghost' : 'yellow'}
          accessibilityLabel={picks ? 'Pick a game for the squad' : 'Open squad'}
          onPress={() => openSquad()}
          style={styles.wide}
        />
      </View>
    </LinearGradient>
  );
}
