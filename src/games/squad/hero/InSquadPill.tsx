/*
 * Draws the squad as one row: faces, name and status on the left, which open the squad, and a
 * single button on the right. It shares `useSquadNow` with the large card, so both offer the same
 * game.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { fitLines, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { AvatarStack } from '../AvatarStack';
import { openSquad, openSquadGame } from '../squadActions';
import { dockLine, type SquadView } from '../squadView';
import { useCramped } from '../useCramped';
import { FROM, heroLook as styles, SQUAD_COLOURS, SQUAD_RING, TO } from './heroLook';
import { useSquadNow } from './useSquadNow';

export function InSquadPill({ view }: { view: SquadView }) {
  // With room for one button only, the game takes it when `go` is set, and "Open" otherwise.
  const { line, spoken, go } = useSquadNow(view);
  // When cramped, two faces at most are shown instead of four, the name may take two lines in
  // smaller type, and `dockLine` supplies the status. The spoken label keeps the full `line`.
  const cramped = useCramped();
  return (
    <LinearGradient colors={SQUAD_COLOURS} start={FROM} end={TO} style={[styles.pill, styles.inside]}>
      <PressScale aria-label={spoken} accessibilityHint="Opens the squad" feedback="tick" onPress={() => openSquad()} style={styles.about}>
        <AvatarStack members={view.members} size={28} max={cramped ? 2 : 4} ring={SQUAD_RING} />
        <View style={styles.words}>
          <Text {...fitLines(cramped ? 2 : 1)} style={[styles.name, cramped && styles.dense]}>
            {view.name}
          </Text>
          <Text {...fitOne(0.8)} style={styles.line}>
            {cramped ? dockLine(view, true) : line}
          </Text>
        </View>
      </PressScale>
      {go ? (
        <Button3D label={`${go.label} ${go.emoji}`} size="sm" accessibilityLabel={go.spoken} onPress={openSquadGame} />
      ) : (
        <Button3D label="Open" tone="yellow" size="sm" accessibilityLabel="Open squad" onPress={() => openSquad()} />
      )}
    </LinearGradient>
  );
}
